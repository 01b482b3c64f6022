import type { TextKey } from '../../../i18n/translate';
import type { IconName } from '../../../ui/Icon';
import type { ColorRoles } from '../../../ui/theme/theme';

type StatusLook = { label: TextKey; color: keyof ColorRoles; icon: IconName };

const LOOKS: Record<string, StatusLook> = {
  active: { label: 'ui.progress.whyThisChanged.statusActive', color: 'aiText', icon: 'sparkles' },
  accepted: { label: 'ui.progress.whyThisChanged.statusAccepted', color: 'successText', icon: 'check' },
  modified: { label: 'ui.progress.whyThisChanged.statusModified', color: 'accentText', icon: 'target' },
  declined: { label: 'ui.progress.whyThisChanged.statusDeclined', color: 'textSecondary', icon: 'minus' },
  no_change: { label: 'ui.progress.whyThisChanged.statusNoChange', color: 'successText', icon: 'check' },
  superseded: {
    label: 'ui.progress.whyThisChanged.statusSuperseded',
    color: 'textMuted',
    icon: 'refresh-cw',
  },
};

/** Servers may know a status that this app doesn't: it then stands as it is. */
export const statusLook = (status: string) => LOOKS[status];
