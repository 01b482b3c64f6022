import { type DeviceSyncBatch, syncDevice } from '../../../api/health/deviceSync';
import { type Device, fetchDevices, pairDevice } from '../../../api/health/devices';
import { fetchHealthConnections } from '../../../api/health/healthConnections';
import { translate } from '../../../i18n/translate';
import { diffDays } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { clock } from '../../../platform/clock';
import { getGrantedHealthConnectRecords, noPermissions, stillConnected } from './access';
import { connectedMember, lastSync, thisPhone } from './connectedMember';
import { buildSyncSamples } from './fold/buildSyncSamples';
import { findHealthConnectDevice, HEALTH_CONNECT_DEVICE } from './healthConnectDevice';
import { readHealthConnectDays } from './reading/readHealthConnectDays';
import { lastDays } from './reading/syncDays';
import { recordConsent } from './recordConsent';

export const FIRST_SYNC_DAYS = 30;
export const REPEAT_SYNC_DAYS = 7;

export const ensureHealthConnectDevice = async () => {
  const known = findHealthConnectDevice(await fetchDevices());
  if (known) return known;
  // Where the list took long, another member may have signed in: the new device would be theirs.
  await stillConnected();
  return pairDevice(HEALTH_CONNECT_DEVICE);
};

/** From the day of this phone's last sync: whoever was away for three weeks misses none of them. */
export const daysToRead = (lastSyncAt: string | null, now = clock.now()) => {
  if (!lastSyncAt) return FIRST_SYNC_DAYS;
  const days = diffDays(localDateString(now), localDateString(lastSyncAt)) + 1;
  return Math.min(FIRST_SYNC_DAYS, Math.max(REPEAT_SYNC_DAYS, days));
};

const readBatch = async (dayCount: number): Promise<DeviceSyncBatch> => {
  const granted = await getGrantedHealthConnectRecords();
  if (!granted.length) throw noPermissions();
  const days = lastDays(dayCount);
  const read = await readHealthConnectDays(days, granted);
  const samples = await buildSyncSamples(
    days.map(({ date }) => date),
    read,
  );
  await stillConnected();
  return {
    samples,
    ...(read.exercise && { workoutsWindow: { start: days[0]!.start, end: days.at(-1)!.end } }),
  };
};

/** Tells the server why nothing came, so that the device's card can say it. */
const report = async (device: Device, failure: unknown) => {
  const message =
    (failure instanceof Error && failure.message) || translate('ui.lib.healthConnect.readFailed');
  try {
    await syncDevice(device.id, { samples: [], error: message.slice(0, MAX_TEXT_LENGTH.syncError) });
  } catch {}
};

/** Nothing goes up without a consent that the member can find and end. */
const heedConsent = async () => {
  if (!(await connectedMember.isSignedIn())) return;
  const consents = await fetchHealthConnections();
  const consent = consents.find(({ provider }) => provider === HEALTH_CONNECT_DEVICE.provider);
  // It is the member's, not the phone's: who disconnects on one phone means all of them.
  if (consent?.status === 'revoked') {
    await connectedMember.disconnect();
    throw noPermissions();
  }
  if (consent) return;
  // Who connects without a network has told only the phone.
  const granted = await getGrantedHealthConnectRecords().catch(() => []);
  if (granted.length) await recordConsent(granted);
};

/** Sends what the phone holds of the last days. The server takes the same day any number of times. */
export const syncHealthConnect = async ({ days }: { days?: number } = {}) => {
  const began = clock.now();
  const memberId = connectedMember.signedIn();
  await heedConsent();
  const device = await ensureHealthConnectDevice();
  let batch: DeviceSyncBatch;
  try {
    // The device may have been filled by hand, or by another phone, which doesn't have what this one holds.
    const lastSyncAt = device.lastSyncAt && (await lastSync.time());
    batch = await readBatch(days ?? daysToRead(lastSyncAt));
  } catch (error) {
    await report(device, error);
    throw error;
  }
  const result = await syncDevice(device.id, { ...batch, phone: await thisPhone() });
  if (memberId) await lastSync.keep(memberId, began).catch(() => undefined);
  return { result, days: batch.samples.length };
};
