import { type TextKey, translate } from '../../i18n/translate';
import { rootNavigation } from '../../navigation/rootNavigation';
import type { TabName } from '../../navigation/tabRoutes';
import type { IconName } from '../../ui/Icon';

export const TAB_LABEL_KEYS = {
  Today: 'nav.today',
  Train: 'nav.train',
  Fuel: 'nav.fuel',
  Recover: 'nav.recover',
  More: 'nav.more',
} satisfies Record<TabName, TextKey>;

export const TAB_ICONS = {
  Today: 'home',
  Train: 'dumbbell',
  Fuel: 'utensils',
  Recover: 'heart-pulse',
  More: 'menu',
} satisfies Record<TabName, IconName>;

/** Of the tab bar, above its bottom padding. */
export const TAB_BAR_CONTENT_HEIGHT = 70;

export const tabBarBottomPadding = (safeAreaInset: number) => Math.max(safeAreaInset, 10);

/** The label of the tab on screen; none outside the tabs. */
export const openTabLabel = () => {
  const state = rootNavigation.getRootState();
  const name = state?.routes[state.index]?.name;
  const key = name && new Map<string, TextKey>(Object.entries(TAB_LABEL_KEYS)).get(name);
  return key && translate(key);
};
