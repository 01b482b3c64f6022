import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { Readiness, RecoveryEntry, RecoveryHistory } from '../src/api/recovery';
import { area } from './frame/area';
import { calendarDate } from './frame/schemas';
import { daysBefore } from './health/daysBefore';
import { readinessOf } from './health/readiness';

const AVERAGED_DAYS = 7;
const SHOWN_DAYS = 30;
/** What is usual for a member changes with the season and with their training. */
const COMPARED_DAYS = 28;

const between = (min: number, max: number, message: string) =>
  v.nullish(v.pipe(v.number(), v.minValue(min, message), v.maxValue(max, message)));
const fromOneToFive = (name: string) => between(1, 5, `${name} goes from 1 to 5.`);
const moment = v.nullish(v.pipe(v.string(), v.isoTimestamp()));

const entry = v.object({
  date: calendarDate,
  restingHeartRate: between(20, 250, 'Enter a resting heart rate between 20 and 250 bpm.'),
  sleepHours: between(0, 24, 'A day has 24 hours at most.'),
  hrvMs: between(1, 500, 'Enter an HRV between 1 and 500 ms.'),
  soreness: fromOneToFive('Soreness'),
  energyLevel: fromOneToFive('Energy'),
  notes: v.nullish(v.string()),
  sleepStart: moment,
  sleepEnd: moment,
}) satisfies v.GenericSchema<unknown, RecoveryEntry>;

export const recovery = area('/recovery', ({ get, put, notBuilt, member, today, db, clock }) => {
  get('/readiness', (): Readiness => {
    const memberId = member().id;
    const date = today(member());
    const log = db.recoveryLogs.find({ memberId, date });
    if (!log) return { score: null, band: null, source: null };
    const earlier = db.recoveryLogs.between(memberId, daysBefore(date, COMPARED_DAYS), daysBefore(date, 1));
    return { ...readinessOf(log, earlier), source: { kind: 'manual', name: null, at: log.loggedAt } };
  });

  get('/', (): RecoveryHistory => {
    const date = today(member());
    const logs = db.recoveryLogs
      .between(member().id, daysBefore(date, SHOWN_DAYS - 1), date)
      .map(({ memberId, loggedAt, ...shown }) => shown);
    const since = daysBefore(date, AVERAGED_DAYS - 1);
    const mean = (
      field: 'restingHeartRate' | 'sleepHours' | 'hrvMs' | 'soreness' | 'energyLevel',
    ): number | null => {
      const values = logs.flatMap((log) => (log.date >= since && log[field] !== null ? [log[field]] : []));
      if (!values.length) return null;
      return Math.round((values.reduce((sum, value) => sum + value, 0) / values.length) * 10) / 10;
    };
    return {
      rangeDays: AVERAGED_DAYS,
      averages: {
        restingHeartRate: mean('restingHeartRate'),
        sleepHours: mean('sleepHours'),
        hrvMs: mean('hrvMs'),
        soreness: mean('soreness'),
        energyLevel: mean('energyLevel'),
      },
      logs,
    };
  });

  /** The form is empty after each save: who adds how they feel in the evening must not lose last night's sleep. */
  put('/', { body: entry }, ({ body }) => {
    const own = { memberId: member().id, date: body.date };
    const loggedAt = clock.now().toISOString();
    if (db.recoveryLogs.find(own)) db.recoveryLogs.update(own, { ...body, loggedAt });
    else db.recoveryLogs.insert({ id: randomUUID(), memberId: own.memberId, loggedAt, ...body });
  });

  notBuilt('GET', '/summary');
  notBuilt('GET', '/trends');
});
