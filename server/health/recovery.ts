import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type {
  Readiness,
  RecoveryEntry,
  RecoveryHistory,
  RecoverySummary,
  RecoveryTrends,
} from '../../src/api/health/recovery';
import { addDays } from '../../src/lib/dates/calendarDates';
import { SLEEP_NEED_HOURS } from '../../src/lib/health/sleepNeed';
import { stressWord } from '../../src/lib/health/stressWord';
import { meanOf } from '../../src/lib/meanOf';
import { area } from '../frame/area';
import { invalidFields } from '../frame/httpErrors';
import { type BodyOf, calendarDate, moment, numberFrom, queryInteger, text } from '../frame/schemas';
import type { StoredDevice } from '../store/devices';
import { mayUseHealth, sinceWithdrawn } from './healthConsent';
import { correctedBy, type HealthDay, healthDays, UNKNOWN_READINESS, withHoursSlept } from './healthDays';
import { weekInsight } from './weekInsight';

const AVERAGED_DAYS = 7;
const SHOWN_DAYS = 30;

/** Nobody lies in bed for longer. One step on from 11 PM, the app's wheel stands at 12 PM, which is noon. */
const LONGEST_NIGHT_MS = 16 * 60 * 60_000;

const between = (min: number, max: number, message: string) => v.nullish(numberFrom(min, max, message));
const fromOneToFive = (name: string) => between(1, 5, `${name} goes from 1 to 5.`);

const entry = v.object({
  date: calendarDate,
  restingHeartRate: between(20, 250, 'Enter a resting heart rate between 20 and 250 bpm.'),
  sleepHours: between(0, 24, 'A day has 24 hours at most.'),
  hrvMs: between(1, 500, 'Enter an HRV between 1 and 500 ms.'),
  soreness: fromOneToFive('Soreness'),
  energyLevel: fromOneToFive('Energy'),
  notes: v.nullish(text(4000, 'Notes can have 4,000 characters at most.')),
  sleepStart: v.nullish(moment),
  sleepEnd: v.nullish(moment),
}) satisfies BodyOf<RecoveryEntry>;

/** A device that never sent anything is better than none, and than one that was disconnected. */
const lastHeardFrom = (devices: StoredDevice[]): RecoverySummary['device'] => {
  const heardAt = ({ latestRun }: StoredDevice) => latestRun?.finishedAt ?? '';
  const connected = devices.filter(({ status }) => status !== 'disconnected');
  const [first, ...others] = connected.length ? connected : devices;
  if (!first) return null;
  const { name, provider, status, lastSyncAt } = others.reduce(
    (latest, device) => (heardAt(device) > heardAt(latest) ? device : latest),
    first,
  );
  return { name, provider, status, lastSyncAt };
};

const trendItem = ({ readiness, source, soreness, energyLevel, ...figures }: HealthDay) => ({
  ...figures,
  recoveryScore: readiness.score ?? null,
});

export const recovery = area('/recovery', ({ get, put, member, today, db, clock }) => {
  get('/readiness', (): Readiness => {
    if (!mayUseHealth(db, member().id)) {
      return {
        ...UNKNOWN_READINESS,
        reason: sinceWithdrawn('your recovery is no longer scored'),
        consentWithdrawn: true,
        source: null,
      };
    }
    const [day] = healthDays(db, member().id, today(member()), 1);
    return day ? { ...day.readiness, source: day.source } : { ...UNKNOWN_READINESS, source: null };
  });

  get('/', (): RecoveryHistory => {
    const date = today(member());
    const logs = db.recoveryLogs
      .between(member().id, addDays(date, 1 - SHOWN_DAYS), date)
      .map(({ memberId, loggedAt, sorenessAt, energyAt, ...log }) => ({
        ...log,
        sleepHours: withHoursSlept(log).sleepHours,
      }));
    const since = addDays(date, 1 - AVERAGED_DAYS);
    const mean = (
      field: 'restingHeartRate' | 'sleepHours' | 'hrvMs' | 'soreness' | 'energyLevel',
    ): number | null => {
      const values = logs.flatMap((log) => (log.date >= since && log[field] !== null ? [log[field]] : []));
      if (!values.length) return null;
      return Math.round(meanOf(values) * 10) / 10;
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
    const { sleepStart, sleepEnd } = body;
    if (sleepStart && sleepEnd && Date.parse(sleepEnd) - Date.parse(sleepStart) > LONGEST_NIGHT_MS) {
      const message = 'These times are more than 16 hours apart. Please check AM and PM of both.';
      throw invalidFields({ sleepStart: [message] });
    }
    const own = { memberId: member().id, date: body.date };
    const loggedAt = clock.now().toISOString();
    const times = {
      loggedAt,
      ...(body.soreness != null && { sorenessAt: loggedAt }),
      ...(body.energyLevel != null && { energyAt: loggedAt }),
    };
    const known = db.recoveryLogs.find(own);
    if (known) db.recoveryLogs.update(own, { ...body, ...correctedBy(body, known), ...times });
    else db.recoveryLogs.insert({ id: randomUUID(), memberId: own.memberId, ...times, ...body });
  });

  get('/summary', (): RecoverySummary => {
    const date = today(member());
    const days = healthDays(db, member().id, date, 14);
    const newest = days.at(-1);
    const stressScore = newest?.date === date ? newest.stressScore : null;
    const text = mayUseHealth(db, member().id) ? weekInsight(days, date) : null;
    return {
      device: lastHeardFrom(db.devices.list({ memberId: member().id, isRemoved: false })),
      stress: stressScore === null ? null : { level: stressWord(stressScore) },
      insight: text === null ? null : { text },
    };
  });

  get('/trends', { query: v.object({ days: v.optional(queryInteger(1, 366), '14') }) }, ({ query }) => {
    const items = healthDays(db, member().id, today(member()), query.days).map(trendItem);
    return {
      items: items.filter(({ date, ...figures }) => Object.values(figures).some((figure) => figure !== null)),
      sleepNeedHours: SLEEP_NEED_HOURS,
    } satisfies RecoveryTrends;
  });
});
