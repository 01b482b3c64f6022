import { QueryClient } from '@tanstack/react-query';
import { type DueDose, MEDICATIONS_KEY, type Medication } from '../../api/reminders/medications';
import { addDays } from '../../lib/dates/calendarDates';
import { localDateString } from '../../lib/dates/localDate';
import { createSeededRandom } from '../../lib/seededRandom';
import { resetAppState, setAppPhase } from '../../platform/appState.fake';
import { planned, resetNotifications } from '../../platform/notifications.fake';
import { clockText } from '../reminders/alerts/alert';
import { alertQueue } from '../reminders/alerts/alertQueue';
import { keepAlertsInStep } from '../reminders/alerts/keepAlertsInStep';
import { logDoseWithReminder } from '../reminders/alerts/logDoseWithReminder';
import { scheduleWeekday } from '../reminders/dates/reminderDates';
import { startServerInMemory } from './serverInMemory';

const STEPS = 400;
/** To try others: SEEDS=4,5,6 npx jest ringingDoses */
const SEEDS = (process.env.SEEDS ?? '1,2').split(',').map(Number);

const TIMES = ['06:00', '08:00', '09:00', '13:30', '20:00', '21:00', '23:30'];
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
const MINUTE_MS = 60_000;

const minuteOf = (at: Date) => `${localDateString(at)}T${clockText(at.getHours(), at.getMinutes())}`;

/** For which doses the phone rings between two moments. Snoozes come when they have been asked for. */
const ringsBetween = (from: Date, to: Date) =>
  [...planned.values()]
    .filter(({ data }) => data?.kind === 'medication')
    .flatMap(({ data, at, weekly }) => {
      const moments = at
        ? [at]
        : [from, to]
            .filter((day, place) => place === 0 || localDateString(day) !== localDateString(from))
            .filter((day) => [undefined, scheduleWeekday(localDateString(day))].includes(weekly!.weekday))
            .map((day) => new Date(new Date(day).setHours(weekly!.hour, weekly!.minute, 0, 0)));
      return moments
        .filter((moment) => moment > from && moment <= to)
        .map((moment) => `${data!.medicationId} ${minuteOf(moment)}`);
    });

/** A member with two phones, of which this one rings. Gives where that and what the server has open were not the same. */
const live = async (seed: number) => {
  const { below, happens, pick } = createSeededRandom(seed);
  let now = new Date();
  const server = await startServerInMemory(now);
  const { ask } = server;
  const cache = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  await alertQueue.memberReady('asha');
  const settle = async (wait = 0) => {
    await jest.advanceTimersByTimeAsync(wait);
    for (let turn = 0; turn < 40; turn += 1) {
      await new Promise((resolve) => setImmediate(resolve));
      await jest.advanceTimersByTimeAsync(5);
    }
  };
  const stop = keepAlertsInStep(cache);
  await settle(2500);

  const medicines = async () => (await ask<{ items: Medication[] }>('GET /medications')).items;
  const dosesOn = async (date: string) => {
    const path = `/medications/due?date=${date}&tzOffsetMinutes=${now.getTimezoneOffset()}`;
    const { items } = await ask<{ items: DueDose[] }>(`GET ${path}`);
    return items.filter(({ status }) => status !== 'taken' && status !== 'skipped');
  };
  const schedule = () => {
    const repeatMode = pick(['daily', 'daily', 'selected', 'once'] as const);
    const startDate = addDays(localDateString(now), pick([0, 0, 0, 1, 3]));
    return {
      scheduleTimes: [pick(TIMES), pick(TIMES)],
      repeatMode,
      daysOfWeek: repeatMode === 'selected' ? [below(7), below(7)] : EVERY_DAY,
      startDate,
      endDate: repeatMode === 'once' ? startDate : happens(0.3) ? addDays(startDate, below(10)) : null,
    };
  };
  const change = async () => {
    const known = await medicines();
    if (known.length < 8) {
      const alerts = {
        pushEnabled: true,
        soundEnabled: true,
        vibrationEnabled: false,
        detailedPreview: false,
      };
      const details = { name: 'Metformin', dosage: '', form: null, notes: null, mealTiming: null };
      await ask('POST /medications', { ...details, ...alerts, ...schedule(), isActive: true });
      return;
    }
    const { id, isActive } = pick(known);
    if (happens(0.4)) await ask(`DELETE /medications/${id}`);
    else await ask(`PATCH /medications/${id}`, happens(0.3) ? { isActive: !isActive } : schedule());
  };
  const mark = async (isHere: boolean) => {
    const near = (await dosesOn(localDateString(now))).filter(
      ({ scheduledFor }) => Date.parse(scheduledFor) - now.getTime() < 120 * MINUTE_MS,
    );
    if (!near.length) return;
    const { medicationId, scheduledFor } = pick(near);
    const status = pick(['taken', 'skipped'] as const);
    if (isHere) await Promise.all([logDoseWithReminder(medicationId, scheduledFor, status), settle()]);
    else await ask(`POST /medications/${medicationId}/doses`, { scheduledFor, status });
  };

  const faults: string[] = [];
  let [isInStep, count] = [true, 0];
  for (let step = 0; step < STEPS; step += 1) {
    const isHere = happens(0.6);
    if (happens(0.3)) await change();
    if (happens(0.6)) await mark(isHere);
    if (isHere) {
      void cache.invalidateQueries({ queryKey: MEDICATIONS_KEY });
      await settle();
    } else isInStep = false;
    if (happens(0.5)) {
      for (const phase of ['background', 'active'] as const) setAppPhase(phase);
      await settle();
      isInStep = true;
    }

    const next = new Date(now.getTime() + (10 + below(160)) * MINUTE_MS);
    if (isInStep) {
      const dates = new Set([now, next].map((at) => localDateString(at)));
      const open = (await Promise.all([...dates].map(dosesOn)))
        .flat()
        .filter(({ scheduledFor }) => new Date(scheduledFor) > now && new Date(scheduledFor) <= next)
        .map(({ medicationId, scheduledFor }) => `${medicationId} ${scheduledFor.slice(0, 16)}`);
      const rings = ringsBetween(now, next);
      count += rings.length;
      faults.push(...open.filter((dose) => !rings.includes(dose)).map((dose) => `silent: ${dose}`));
      faults.push(...rings.filter((dose) => !open.includes(dose)).map((dose) => `rings: ${dose}`));
    }
    now = next;
    for (const [id, { at }] of planned) if (at && at <= now) planned.delete(id);
    jest.setSystemTime(now);
    server.setNow(now);
  }
  stop();
  await server.stop();
  cache.clear();
  return { faults, count };
};

beforeEach(() => {
  jest.useFakeTimers({
    doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'],
    now: new Date(2026, 3, 2, 7),
  });
});
afterEach(() => {
  resetNotifications();
  resetAppState();
  jest.useRealTimers();
});

jest.setTimeout(120_000);

test.each<number>(SEEDS)(
  'a phone rings for every dose that is open and for no other, also after changes on another one (life %i)',
  async (seed) => {
    const { faults, count } = await live(seed);
    expect(faults).toEqual([]);
    expect(count).toBeGreaterThan(20);
  },
);
