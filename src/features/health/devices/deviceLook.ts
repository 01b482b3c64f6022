import type { DeviceKind, DeviceStatus } from '../../../api/health/devices';
import type { TextKey } from '../../../i18n/translate';
import { type HealthProvider, PROVIDER_LABEL } from '../../../lib/health/healthProviders';
import type { IconName } from '../../../ui/Icon';
import type { ColorRoles } from '../../../ui/theme/theme';

/** Wherever a device's state is told, in words of the place. */
export const STATUS_COLOR = {
  paired: 'successText',
  syncing: 'accentText',
  error: 'dangerText',
  disconnected: 'textMuted',
} as const satisfies Record<DeviceStatus, keyof ColorRoles>;

export const KIND_ICON: Record<DeviceKind, IconName> = {
  watch: 'watch',
  band: 'smartphone',
  ring: 'activity',
  scale: 'scale',
  other: 'cloud',
};

export const KIND_KEYS: Record<DeviceKind, TextKey> = {
  watch: 'ui.recover.connectedDevices.kindSmartwatch',
  band: 'ui.recover.connectedDevices.kindFitnessBand',
  ring: 'ui.recover.connectedDevices.kindSmartRing',
  scale: 'ui.recover.connectedDevices.kindSmartScale',
  other: 'ui.recover.connectedDevices.kindDevice',
};

/** The server may know sources that this version of the app doesn't. */
export const providerName = (provider: HealthProvider): string => PROVIDER_LABEL[provider] ?? provider;
