import type { DeviceSyncStatus } from '../../../../api/health/deviceSync';
import { DAY_MS } from '../../../../lib/dates/calendarDates';

/** How many of a hundred devices have synced successfully within a day. */
export const syncHealthShare = (devices: readonly DeviceSyncStatus[], now: Date) => {
  if (!devices.length) return 0;
  const synced = devices.filter(
    ({ device: { lastSyncAt }, latestRun }) =>
      latestRun?.status === 'success' && lastSyncAt && now.getTime() - Date.parse(lastSyncAt) < DAY_MS,
  );
  return Math.round((synced.length / devices.length) * 100);
};

export const lastSyncOf = (devices: readonly DeviceSyncStatus[]) =>
  devices
    .flatMap(({ device }) => device.lastSyncAt ?? [])
    .sort()
    .at(-1);
