import type { QueryClient } from '@tanstack/react-query';
import { fetchDevices } from '../../../../api/health/devices';
import { clock } from '../../../../platform/clock';
import { keyValueStore } from '../../../../platform/keyValueStore';
import { getGrantedHealthConnectRecords } from '../access';
import { findHealthConnectDevice } from '../healthConnectDevice';
import { syncHealthConnect } from '../syncHealthConnect';
import { refreshAfterHealthSync } from './refreshAfterHealthSync';

export const AUTO_SYNC_EVERY_MS = 900_000;
const LAST_KEY = 'quvera.healthConnect.lastAutoSync';

/** A last time that lies ahead means that the phone's clock was set back. */
export const autoSyncDue = (last: number | null, now: number, every = AUTO_SYNC_EVERY_MS) =>
  !last || !Number.isFinite(last) || now - last >= every || last > now;

const lastAutoSync = async () => {
  try {
    return Number(await keyValueStore.get(LAST_KEY));
  } catch {
    return null;
  }
};

/** When the run under way began. On a dead connection it may never end, which must not hold up all later ones. */
let runningSince: number | null = null;

/** Brings in what is new, for a member who has connected once. Nobody asked for it, so nobody hears of a failure. */
export const autoSync = async (cache: QueryClient) => {
  const now = clock.now().getTime();
  if (!autoSyncDue(runningSince, now)) return;
  runningSince = now;
  try {
    if (!autoSyncDue(await lastAutoSync(), now)) return;
    if (!(await getGrantedHealthConnectRecords()).length) return;
    if (!findHealthConnectDevice(await fetchDevices())) return;
    // Before the sync: one that fails isn't tried again at every return to the app.
    await keyValueStore.set(LAST_KEY, String(now)).catch(() => undefined);
    await syncHealthConnect();
    await refreshAfterHealthSync(cache);
  } catch {
  } finally {
    if (runningSince === now) runningSince = null;
  }
};
