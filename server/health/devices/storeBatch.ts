import type * as v from 'valibot';
import { addDays, DAY_MS } from '../../../src/lib/dates/calendarDates';
import { isFilledByPhones } from '../../../src/lib/health/healthProviders';
import type { Db } from '../../store/database';
import type { StoredDevice, StoredSample } from '../../store/devices';
import { type deviceBatch, type SyncedWorkout, valuesBeside, valuesToStore } from './deviceBatch';

type Batch = v.InferOutput<typeof deviceBatch>;

/** Phones read 90 days back. Without an end to its days, one device could fill the disk. */
const OLDEST_DAYS = 2 * 365;
const MOST_WORKOUTS_A_DAY = 100;

type Arrival = {
  at: string;
  today: string;
  /**
   * The phone, or its sign-in if it has no name. All phones of a member send what they read to one device. Null for what was
   * typed, which no phone takes back as its own.
   */
  sentBy: string | null;
  dateAt: (moment: string) => string;
};

/** Gives the number of values. */
const storeSample = (db: Db, device: StoredDevice, sample: Batch['samples'][number], arrival: Arrival) => {
  const values = valuesToStore(sample, device.permissions);
  const count = Object.values(values).filter((value) => value !== null).length;
  if (!count) return 0;
  const day = { memberId: device.memberId, deviceId: device.id, date: sample.date };
  const from = { receivedAt: arrival.at, sentBy: isFilledByPhones(device) ? arrival.sentBy : null };
  const known = db.deviceSamples.find(day);
  if (!known) {
    db.deviceSamples.insert({ ...day, ...values, ...from } as StoredSample);
  } else if (known.sentBy === from.sentBy || !arrival.sentBy) {
    db.deviceSamples.update(day, { ...values, ...from });
  } else {
    db.deviceSamples.update(day, { ...valuesBeside(known, values), ...from, sentBy: null });
  }
  return count;
};

const dayBefore = (moment: string) => new Date(Date.parse(moment) - DAY_MS).toISOString();

const millisecondsBetween = (start: string, end: string) => Date.parse(end) - Date.parse(start);

/**
 * Where two apps recorded one workout, the phone sends one of them. Around the midnight at which a window begins it
 * sees only the later recording, and the earlier one is here already.
 */
const isKnownByAnotherStart = (db: Db, deviceId: string, { start, end, activity }: SyncedWorkout) =>
  db.deviceWorkouts
    .during(deviceId, activity, dayBefore(start), start, end)
    .some(({ startedAt, endedAt }) => {
      if (startedAt === start) return false;
      const shared = millisecondsBetween(
        startedAt > start ? startedAt : start,
        endedAt < end ? endedAt : end,
      );
      const shorter = Math.min(millisecondsBetween(start, end), millisecondsBetween(startedAt, endedAt));
      return shared > shorter / 2;
    });

/** Nobody does as many within a day, and to hold thousands against each other would keep everybody waiting. */
const isOneTooMany = (db: Db, deviceId: string, { start, end }: SyncedWorkout) =>
  Boolean(db.deviceWorkouts.moreThan(deviceId, dayBefore(start), end, MOST_WORKOUTS_A_DAY));

/** Each phone knows only its own: what another one sent isn't gone because this one never had it. */
const storeWorkouts = (db: Db, device: StoredDevice, batch: Batch, { sentBy, dateAt }: Arrival) => {
  const { id: deviceId, memberId, permissions } = device;
  // Without leave to see any, an empty window doesn't mean that there were none.
  if (!permissions.includes('workouts')) return 0;
  const { samples, workoutsWindow } = batch;
  const removed = workoutsWindow
    ? db.deviceWorkouts.removeBetween(deviceId, sentBy, workoutsWindow.start, workoutsWindow.end)
    : [];
  const workouts = samples.flatMap((sample) => sample.workouts ?? []);
  const unknown = workouts.filter(
    (workout) => !isOneTooMany(db, deviceId, workout) && !isKnownByAnotherStart(db, deviceId, workout),
  );
  for (const { start: startedAt, end: endedAt, ...workout } of unknown) {
    db.deviceWorkouts.remove({ memberId, deviceId, startedAt, activity: workout.activity });
    db.deviceWorkouts.insert({ memberId, deviceId, startedAt, endedAt, sentBy, ...workout });
  }
  // The minutes of a day come from its workouts, and go with the last of them.
  const left = new Set(workouts.map(({ start }) => dateAt(start)));
  for (const date of new Set(removed.map(({ startedAt }) => dateAt(startedAt)))) {
    if (!left.has(date)) {
      db.deviceSamples.update({ memberId, deviceId, date, sentBy }, { activeMinutes: null });
    }
  }
  return unknown.length;
};

/** Where the phone is, it may be tomorrow already. */
const storable = (samples: Batch['samples'], { today, dateAt }: Arrival) => {
  const [first, last] = [addDays(today, -OLDEST_DAYS), addDays(today, 1)];
  const isStorable = (date: string) => date >= first && date <= last;
  return samples
    .filter(({ date }) => isStorable(date))
    .map(({ workouts, ...day }) => ({
      ...day,
      workouts: workouts?.filter(({ start }) => isStorable(dateAt(start))),
    }));
};

/** Takes in what a device sent, or why it had nothing to send. */
export const storeBatch = (db: Db, device: StoredDevice, sent: Batch, arrival: Arrival) =>
  db.transaction(() => {
    const { at } = arrival;
    const batch = { ...sent, samples: storable(sent.samples, arrival) };
    const own = { memberId: device.memberId, id: device.id };
    const run = { startedAt: at, finishedAt: at };
    // Only connecting ends it: an upload may have been on its way, and typed values say nothing about the connection.
    const statusAfter = (status: StoredDevice['status']) =>
      device.status === 'disconnected' ? device.status : status;
    const { error: lastError, batteryPct } = batch;
    if (lastError) {
      const latestRun = { ...run, status: 'error', recordsIngested: 0 } as const;
      db.devices.update(own, { status: statusAfter('error'), lastError, latestRun });
      return;
    }
    const values = batch.samples.map((sample) => storeSample(db, device, sample, arrival));
    const recordsIngested = values.reduce(
      (sum, count) => sum + count,
      storeWorkouts(db, device, batch, arrival),
    );
    const latestRun = { ...run, status: 'success', recordsIngested } as const;
    db.devices.update(own, {
      status: statusAfter('paired'),
      lastSyncAt: at,
      lastError: null,
      batteryPct,
      latestRun,
    });
  });
