import type { DueDose, Medication } from '../../../api/reminders/medications';
import { addDays, weekdayIndex } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { createSeededRandom } from '../../../lib/seededRandom';
import { type Alert, clockText } from './alert';
import { medicineAlerts } from './medicineAlerts';

const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
const TWICE = {
  id: 'pills',
  scheduleTimes: ['08:00', '20:00'],
  daysOfWeek: EVERY_DAY,
  startDate: '2026-05-01',
  endDate: null,
  isActive: true,
  repeatMode: 'daily',
} as Medication;

const taken = (at: string, zone = '+05:30') =>
  ({ medicationId: 'pills', scheduledFor: `${at}:00${zone}`, status: 'taken' }) as DueDose;

/** A Monday. */
const at = (time: string, date = '2026-06-01') => new Date(`${date}T${time}:00`);

/** When a phone rings that is told once and then left alone, such as "2026-06-01 08:00". */
const ringsOf = (alerts: Alert[], now: Date, days: number) => {
  const dates = Array.from({ length: days }, (_, later) => addDays(localDateString(now), later));
  return alerts
    .flatMap(({ when }) => {
      if (when instanceof Date) {
        return `${localDateString(when)} ${clockText(when.getHours(), when.getMinutes())}`;
      }
      return dates
        .filter((date) => (weekdayIndex(date) + 1) % 7 === when.weekday)
        .map((date) => `${date} ${clockText(when.hour, when.minute)}`);
    })
    .filter((ring) => ring > `${localDateString(now)} ${clockText(now.getHours(), now.getMinutes())}`)
    .filter((ring) => dates.includes(ring.slice(0, 10)))
    .sort();
};

const rings = (now: Date, done: DueDose[], days: number, changes: Partial<Medication> = {}) =>
  ringsOf(medicineAlerts([{ ...TWICE, ...changes }], now, done), now, days);

const HALF_A_YEAR = 180;
const MORNING = taken('2026-06-01T08:00');
const EVENING = taken('2026-06-01T20:00');

type Case = { dose: string; now: Date; done: DueDose[]; silent: string[]; medicine?: Partial<Medication> };

test.each<Case>([
  { dose: 'taken early', now: at('07:40'), done: [MORNING], silent: ['2026-06-01 08:00'] },
  {
    dose: 'taken early, as is the other of the day',
    now: at('07:40'),
    done: [MORNING, EVENING],
    silent: ['2026-06-01 08:00', '2026-06-01 20:00'],
  },
  { dose: 'taken in time', now: at('08:10'), done: [MORNING], silent: [] },
  {
    dose: 'taken before a flight',
    now: at('15:00'),
    done: [taken('2026-06-01T20:00', '+09:00')],
    silent: ['2026-06-01 20:00'],
  },
  { dose: 'of yesterday', now: at('00:01', '2026-06-02'), done: [MORNING, EVENING], silent: [] },
  {
    dose: 'taken just before midnight',
    now: at('23:58'),
    done: [taken('2026-06-01T23:59')],
    silent: ['2026-06-01 23:59'],
    medicine: { scheduleTimes: ['00:01', '23:59'] },
  },
  {
    dose: 'of another medicine',
    now: at('07:40'),
    done: [{ ...MORNING, medicationId: 'drops' }],
    silent: [],
  },
  {
    dose: 'of some weekdays',
    now: at('07:40'),
    done: [MORNING],
    silent: ['2026-06-01 08:00'],
    medicine: { daysOfWeek: [1, 4] },
  },
  {
    dose: 'of a few days',
    now: at('07:40'),
    done: [MORNING],
    silent: ['2026-06-01 08:00'],
    medicine: { endDate: '2026-06-09' },
  },
  {
    dose: 'of a single day',
    now: at('07:40'),
    done: [MORNING],
    silent: ['2026-06-01 08:00'],
    medicine: { repeatMode: 'once', startDate: '2026-06-01' },
  },
])(
  'a dose $dose loses no alert but its own, though nobody opens the app for half a year',
  ({ now, done, silent, medicine }) => {
    const all = rings(now, [], HALF_A_YEAR, medicine);
    expect(all).toEqual(expect.arrayContaining(silent));
    expect(rings(now, done, HALF_A_YEAR, medicine)).toEqual(all.filter((ring) => !silent.includes(ring)));
  },
);

test.each<[string, Date, Partial<Medication>]>([
  ['that begins tomorrow, told in the evening', at('21:00'), { startDate: '2026-06-02' }],
  ['that begins tomorrow, told in the morning', at('07:40'), { startDate: '2026-06-02' }],
  ['that begins in three days', at('12:00'), { startDate: '2026-06-04' }],
  ['that begins in a month', at('12:00'), { startDate: '2026-07-01', scheduleTimes: ['08:00'] }],
  ['of fifteen days', at('12:00'), { endDate: '2026-06-15' }],
  ['of thirty days from tomorrow', at('12:00'), { startDate: '2026-06-02', endDate: '2026-07-01' }],
  ['of some weekdays and months', at('12:00'), { daysOfWeek: [1, 4], endDate: '2026-10-31' }],
])(
  'a medicine %s rings on each of its days and no other, though nobody opens the app again',
  (_name, now, medicine) => {
    const { startDate = '', endDate = '9999', daysOfWeek = EVERY_DAY } = medicine;
    const all = rings(now, [], HALF_A_YEAR, {
      daysOfWeek,
      scheduleTimes: medicine.scheduleTimes ?? TWICE.scheduleTimes,
    });
    expect(rings(now, [], HALF_A_YEAR, medicine)).toEqual(
      all.filter((ring) => ring >= startDate && ring.slice(0, 10) <= endDate!),
    );
  },
);

test('where a phone has no room for all, every medicine still rings in the next days', () => {
  const dates = { startDate: '2026-06-02', endDate: '2026-06-14' };
  const courses = Array.from({ length: 25 }, (_, index) => ({ ...TWICE, ...dates, id: `course-${index}` }));
  const kept = medicineAlerts(courses, at('21:00')).slice(0, 500);
  expect(new Set(kept.map(({ data }) => data?.medicationId)).size).toBe(25);
});

test('of several long courses none falls silent for two months, and hardly one rings when it must not', () => {
  const { below, happens, pick } = createSeededRandom(1);
  const now = at('12:00');
  let [doses, tooMany, silent] = [0, 0, 0];
  for (let life = 0; life < 40; life += 1) {
    const courses = Array.from({ length: 3 + below(4) }, (_, index) => {
      const startDate = addDays('2026-06-01', happens(1 / 3) ? below(11) : 0);
      const scheduleTimes = ['08:00', '14:00', '20:00'].slice(below(3));
      const daysOfWeek = pick([EVERY_DAY, EVERY_DAY, [1, 3, 5]]);
      const endDate = addDays(startDate, 20 + below(80));
      return { ...TWICE, id: `course-${index}`, startDate, endDate, scheduleTimes, daysOfWeek };
    });
    const alerts = medicineAlerts(courses, now);
    for (const course of courses) {
      const wanted = rings(now, [], 60, course);
      const own = alerts.filter(({ data }) => data?.medicationId === course.id);
      const heard = ringsOf(own, now, 60);
      silent += wanted.filter((ring) => !heard.includes(ring)).length;
      doses += wanted.length;
      tooMany += heard.length - wanted.length;
    }
  }
  expect(silent).toBe(0);
  expect(tooMany / doses).toBeLessThan(0.02);
});
