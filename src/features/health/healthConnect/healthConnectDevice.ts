import type { Device, NewDevice } from '../../../api/health/devices';
import { isFilledByPhones, PHONES_DEVICE } from '../../../lib/health/healthProviders';

/** Under which everything that comes from Health Connect is kept. */
export const HEALTH_CONNECT_DEVICE = {
  ...PHONES_DEVICE,
  kind: 'other',
} as const satisfies NewDevice;

export const findHealthConnectDevice = (devices: readonly Device[]) => devices.find(isFilledByPhones);
