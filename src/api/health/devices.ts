import { queryOptions } from '@tanstack/react-query';
import type { HealthProvider } from '../../lib/health/healthProviders';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type DeviceKind = 'watch' | 'band' | 'ring' | 'scale' | 'other';
export type DeviceStatus = 'paired' | 'syncing' | 'error' | 'disconnected';
export type DevicePermission = 'steps' | 'heart_rate' | 'sleep' | 'spo2' | 'stress' | 'workouts';

export type Device = {
  id: string;
  name: string;
  kind: DeviceKind;
  provider: HealthProvider;
  status: DeviceStatus;
  batteryPct: number | null;
  /** Null before the first sync. */
  lastSyncAt: string | null;
  /** Why the last sync failed. */
  lastError: string | null;
  permissions: DevicePermission[];
};

export type NewDevice = Pick<Device, 'provider' | 'kind' | 'name'> & { permissions?: DevicePermission[] };

export const fetchDevices = async () => (await apiClient.get<{ items: Device[] }>('/devices')).data.items;

export const pairDevice = async (device: NewDevice) =>
  (await apiClient.post<Device>('/devices', device)).data;

/** The whole new list. */
export const updateDevicePermissions = async (deviceId: string, permissions: DevicePermission[]) => {
  await apiClient.patch(path`/devices/${deviceId}`, { permissions });
};

export const removeDevice = async (deviceId: string) => {
  await apiClient.deleteOnce(path`/devices/${deviceId}`);
};

/** The list's own key; the views of what was synced begin with it. */
export const DEVICES_KEY = ['devices'] as const;

export const devicesQuery = () => queryOptions({ queryKey: DEVICES_KEY, queryFn: fetchDevices });
