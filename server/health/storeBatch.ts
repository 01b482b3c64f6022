import type * as v from 'valibot';
import type { Db } from '../store/database';
import type { StoredDevice, StoredSample } from '../store/devices';
import { type deviceBatch, type SyncedWorkout, valuesToStore } from './deviceBatch';

type Batch = v.InferOutput<typeof deviceBatch>;

/** Gives the number of values. */
const storeSample = (db: Db, device: StoredDevice, sample: Batch['samples'][number], receivedAt: string) => {
  const values = valuesToStore(sample, device.permissions);
  const count = Object.values(values).filter((value) => value !== null).length;
  if (!count) return 0;
  const day = { memberId: device.memberId, deviceId: device.id, date: sample.date };
  if (db.deviceSamples.find(day)) db.deviceSamples.update(day, { ...values, receivedAt });
  else db.deviceSamples.insert({ ...day, ...values, receivedAt } as StoredSample);
  return count;
};

const millisecondsBetween = (start: string, end: string) => Date.parse(end) - Date.parse(start);

/**
 * Where two apps recorded one workout, the phone sends one of them. Around the midnight at which a window begins it
 * sees only the later recording, and the earlier one is here already.
 */
const isKnownByAnotherStart = (db: Db, deviceId: string, { start, end, activity }: SyncedWorkout) =>
  db.deviceWorkouts.during(deviceId, activity, start, end).some(({ startedAt, endedAt }) => {
    if (startedAt === start) return false;
    const shared = millisecondsBetween(startedAt > start ? startedAt : start, endedAt < end ? endedAt : end);
    const shorter = Math.min(millisecondsBetween(start, end), millisecondsBetween(startedAt, endedAt));
    return shared > shorter / 2;
  });

/**
 * All phones of a member send to one device, and each knows only the workouts in its own Health Connect: what another
 * phone sent isn't gone because this one never had it.
 */
const storeWorkouts = (
  db: Db,
  { id: deviceId, memberId, permissions }: StoredDevice,
  batch: Batch,
  sentBy: string,
) => {
  // Without leave to see any, an empty window doesn't mean that there were none.
  if (!permissions.includes('workouts')) return 0;
  const { samples, workoutsWindow } = batch;
  if (workoutsWindow) {
    db.deviceWorkouts.removeBetween(deviceId, sentBy, workoutsWindow.start, workoutsWindow.end);
  }
  const workouts = samples.flatMap((sample) => sample.workouts ?? []);
  const unknown = workouts.filter((workout) => !isKnownByAnotherStart(db, deviceId, workout));
  for (const { start: startedAt, end: endedAt, ...workout } of unknown) {
    db.deviceWorkouts.remove({ memberId, deviceId, startedAt, activity: workout.activity });
    db.deviceWorkouts.insert({ memberId, deviceId, startedAt, endedAt, sentBy, ...workout });
  }
  return unknown.length;
};

/** Takes in what a device sent through the phone of a sign-in, or why it had nothing to send. */
export const storeBatch = (db: Db, device: StoredDevice, batch: Batch, sentBy: string, at: string) =>
  db.transaction(() => {
    const own = { memberId: device.memberId, id: device.id };
    const run = { startedAt: at, finishedAt: at };
    const { error: lastError, batteryPct } = batch;
    if (lastError) {
      const latestRun = { ...run, status: 'error', recordsIngested: 0 } as const;
      // A sync that the member ended by disconnecting is no fault to mend.
      const status = device.status === 'disconnected' ? device.status : 'error';
      db.devices.update(own, { status, lastError, latestRun });
      return;
    }
    const values = batch.samples.map((sample) => storeSample(db, device, sample, at));
    const recordsIngested = values.reduce(
      (sum, count) => sum + count,
      storeWorkouts(db, device, batch, sentBy),
    );
    const latestRun = { ...run, status: 'success', recordsIngested } as const;
    db.devices.update(own, { status: 'paired', lastSyncAt: at, lastError: null, batteryPct, latestRun });
  });
