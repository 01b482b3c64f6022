import type { TextKey } from '../i18n/translate';
import type { MainTabRoutes } from '../navigation/routes';
import type { IconName } from '../ui/Icon';

export const TAB_LABEL_KEYS = {
  Today: 'nav.today',
  Train: 'nav.train',
  Fuel: 'nav.fuel',
  Recover: 'nav.recover',
  More: 'nav.more',
} satisfies Record<keyof MainTabRoutes, TextKey>;

export const TAB_ICONS = {
  Today: 'home',
  Train: 'dumbbell',
  Fuel: 'utensils',
  Recover: 'heart-pulse',
  More: 'menu',
} satisfies Record<keyof MainTabRoutes, IconName>;
