import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { DueDose, Medication, MedicationAdherence } from '../../src/api/reminders/medications';
import { addDays } from '../../src/lib/dates/calendarDates';
import { createSeededRandom } from '../../src/lib/seededRandom';
import { dateAtOffset } from '../frame/clock';
import { startTestServer } from '../testServer';

const FIRST_DAY = '2026-03-02';
const DAYS = 60;
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
const TIMES = ['00:00', '00:30', '06:45', '08:00', '13:30', '20:00', '23:59'];
/** UTC minus local time, in India, Nepal, London, New York and Tokyo. */
const PLACES = [-330, -345, 0, 300, -540];

/**
 * A member's 60 days with two medicines, at random: new times, pauses, ends, flights, changes of the clocks, and doses
 * that are marked, marked again or cleared. `marks` is what the member has said and not taken back.
 */
const live = async (seed: number, check: (life: Life) => Promise<void>) => {
  const random = createSeededRandom(seed);
  const { signUp, pass, now } = startTestServer();
  const { ask: send } = await signUp();

  let offset = -330;
  const today = () => dateAtOffset(now(), offset);
  const due = async (date: string) =>
    (await send<{ items: DueDose[] }>('GET', `/medications/due?date=${date}&tzOffsetMinutes=${offset}`))
      .items;
  const adherence = (medicine: string) =>
    send<MedicationAdherence>('GET', `/medications/${medicine}/adherence?tzOffsetMinutes=${offset}`);
  const marks = new Map<string, string>();

  const schedule = () => {
    const isLimited = random.happens(0.2);
    const repeatMode = random.pick(['daily', 'daily', 'selected', 'once']);
    const startDate = addDays(today(), random.pick([-40, 0, 0, 1]));
    return {
      scheduleTimes: TIMES.filter(() => random.happens(0.4)).concat('12:00'),
      repeatMode,
      daysOfWeek: repeatMode === 'selected' ? [random.pick(EVERY_DAY), random.pick(EVERY_DAY)] : EVERY_DAY,
      startDate,
      endDate: isLimited ? addDays(today(), 6) : null,
    };
  };
  const medicines: string[] = [];
  for (const name of ['Metformin', 'Telmisartan']) {
    const { id: medicine } = await send<Medication>('POST', '/medications', {
      ...schedule(),
      name,
      dosage: '',
      form: null,
      notes: null,
      isActive: true,
      mealTiming: null,
      pushEnabled: true,
      soundEnabled: true,
      vibrationEnabled: false,
      detailedPreview: false,
    });
    medicines.push(medicine);
  }

  const markOne = async () => {
    const doses = await due(addDays(today(), random.pick([0, 0, 0, -1, -5])));
    if (!doses.length) return;
    const { medicationId, scheduledFor, status: before } = random.pick(doses);
    const path = `/medications/${medicationId}/doses`;
    const dose = `${medicationId} ${scheduledFor.slice(0, 16)}`;
    const status = random.pick(['taken', 'taken', 'taken', 'skipped', 'snoozed', 'clear'] as const);
    if (status === 'snoozed' && (before === 'taken' || before === 'skipped')) return;
    marks.delete(dose);
    if (status === 'clear') {
      await send('DELETE', `${path}?scheduledFor=${encodeURIComponent(scheduledFor)}`);
      return;
    }
    const snoozedUntil = status === 'snoozed' ? new Date(now().getTime() + 600_000).toISOString() : undefined;
    await send('POST', path, { scheduledFor, status, snoozedUntil });
    if (status !== 'snoozed') marks.set(dose, status);
  };
  const change = (changes: object) => send('PATCH', `/medications/${random.pick(medicines)}`, changes);

  for (let day = 0; day < DAYS; day++) {
    for (let hours = 0; hours < 24; hours += 6) {
      pass(6 * 60);
      await markOne();
      if (random.happens(0.05)) await change(schedule());
      if (random.happens(0.05)) await change({ isActive: random.happens(0.6) });
      if (random.happens(0.03)) offset = random.pick(PLACES);
      if (random.happens(0.03)) offset += random.pick([-60, 60]);
    }
    if (day % 20 === 19) await check({ medicines, marks, today: today(), due, adherence });
  }
};

type Life = {
  medicines: string[];
  marks: Map<string, string>;
  today: string;
  due: (date: string) => Promise<DueDose[]>;
  adherence: (medicine: string) => Promise<MedicationAdherence>;
};

const checkLists = async ({ medicines, marks, today, due, adherence }: Life) => {
  const lists = new Map<string, DueDose[]>();
  for (let date = addDays(FIRST_DAY, -7); date <= addDays(today, 2); date = addDays(date, 1)) {
    lists.set(date, await due(date));
  }
  const shown = [...lists].flatMap(([date, doses]) =>
    doses.map(({ medicationId, scheduledFor, status, loggedAt }) => {
      assert.equal(scheduledFor.slice(0, 10), date);
      return { dose: `${medicationId} ${scheduledFor.slice(0, 16)}`, status, loggedAt };
    }),
  );
  assert.equal(new Set(shown.map(({ dose }) => dose)).size, shown.length, 'a dose comes twice');
  // Without a moment it was closed with the one that was moved there.
  const marked = shown.filter(({ status, loggedAt }) => loggedAt && status !== 'snoozed');
  assert.deepEqual(
    marked.map(({ dose, status }) => `${dose} ${status}`).sort(),
    [...marks].map((mark) => mark.join(' ')).sort(),
  );

  const month = Array.from({ length: 30 }, (_, daysAgo) => lists.get(addDays(today, -daysAgo)) ?? []).flat();
  for (const medicine of medicines) {
    const count = (status: DueDose['status']) =>
      month.filter(
        (dose) =>
          dose.medicationId === medicine &&
          dose.status === status &&
          (status !== 'skipped' || dose.loggedAt !== null),
      ).length;
    assert.deepEqual(await adherence(medicine), {
      days: 30,
      taken: count('taken'),
      skipped: count('skipped'),
      missed: count('missed'),
    });
  }
};

for (const seed of [1, 2, 3, 4, 5, 6, 7, 8]) {
  test(`each mark stays on its day, no dose comes twice, and the last 30 days add up (life ${seed})`, () =>
    live(seed, checkLists));
}
