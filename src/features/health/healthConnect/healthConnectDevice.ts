import type { Device, NewDevice } from '../../../api/health/devices';
import { PROVIDER_LABEL } from '../../../lib/healthProviders';

/** Under which everything that comes from Health Connect is kept. */
export const HEALTH_CONNECT_DEVICE = {
  provider: 'health_connect',
  name: PROVIDER_LABEL.health_connect,
  kind: 'other',
} as const satisfies NewDevice;

export const findHealthConnectDevice = (devices: readonly Device[]) =>
  devices.find(
    ({ provider, name }) =>
      provider === HEALTH_CONNECT_DEVICE.provider && name === HEALTH_CONNECT_DEVICE.name,
  );
