import type { LongTermTrendMonth } from '../../../src/api/progress/healthspan';
import { monthAfter, monthOf } from '../../../src/lib/dates/months';
import { meanOf } from '../../../src/lib/meanOf';
import { roundToTenths } from '../../../src/lib/roundToTenths';
import { memberCalendar } from '../../frame/memberCalendar';
import { latestNight } from '../../health/healthDays';
import { byDate, highestWith, latestWith } from '../../health/sources';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import type { DaySource } from '../../store/healthDays';
import { readingsOf } from './readings';

type Figure = Exclude<keyof LongTermTrendMonth, 'month'>;
type OnDate = [date: string, value: number | null | undefined];

/** As they are shown. */
const ROUNDED: Record<Figure, (mean: number) => number> = {
  weightKg: roundToTenths,
  waistCm: roundToTenths,
  restingHr: Math.round,
  hrvMs: Math.round,
  sleepHours: roundToTenths,
  steps: Math.round,
  systolic: Math.round,
  diastolic: Math.round,
  vo2max: roundToTenths,
};

const byMonth = (values: Iterable<OnDate>) => {
  const months = new Map<string, number[]>();
  for (const [date, value] of values) {
    if (value == null) continue;
    const known = months.get(monthOf(date));
    if (known) known.push(value);
    else months.set(monthOf(date), [value]);
  }
  return months;
};

/** What the member has typed holds on its date, the last of several. On other dates the scale counts. */
const bodyFigures = (db: Db, member: Member, onScale: OnDate[]) => {
  const { dateAt } = memberCalendar(member);
  const weights = new Map(onScale);
  const waists = new Map<string, number>();
  for (const { loggedAt, weightKg, waistCm } of db.measurements.newestFirst(member.id).reverse()) {
    if (weightKg !== null) weights.set(dateAt(loggedAt), weightKg);
    if (waistCm !== null) waists.set(dateAt(loggedAt), waistCm);
  }
  return { weights, waists };
};

/** The means of so many months up to the present one, oldest first. */
export const monthlyFigures = (
  db: Db,
  member: Member,
  today: string,
  count: number,
): LongTermTrendMonth[] => {
  const months = Array.from({ length: count }, (_, place) => monthAfter(monthOf(today), place + 1 - count));
  const days = [...byDate(db.daySources(member.id, `${months[0]}-01`, today))];
  const ofDays = (pick: (sources: DaySource[]) => number | null | undefined) =>
    days.map(([date, sources]): OnDate => [date, pick(sources)]);
  const { weights, waists } = bodyFigures(
    db,
    member,
    ofDays((sources) => latestWith(sources, 'weightKg')?.weightKg),
  );
  const pressures = readingsOf(db, member, 'blood_pressure');

  const values: Record<Figure, Iterable<OnDate>> = {
    weightKg: weights,
    waistCm: waists,
    restingHr: ofDays((sources) => latestWith(sources, 'restingHeartRate')?.restingHeartRate),
    hrvMs: ofDays((sources) => latestWith(sources, 'hrvMs')?.hrvMs),
    sleepHours: ofDays((sources) => latestNight(sources)?.sleepHours),
    // Nobody takes none: such a day was spent without the device.
    steps: ofDays((sources) => highestWith(sources, 'steps')?.steps || null),
    systolic: pressures.map(({ date, systolic }) => [date, systolic]),
    diastolic: pressures.map(({ date, diastolic }) => [date, diastolic]),
    vo2max: readingsOf(db, member, 'vo2max').map(({ date, vo2max }) => [date, vo2max]),
  };
  const figures = (Object.keys(values) as Figure[]).map((name) => ({ name, known: byMonth(values[name]) }));
  return months.map((month) => {
    const item: LongTermTrendMonth = { month };
    for (const { name, known } of figures) {
      const ofMonth = known.get(month);
      item[name] = ofMonth ? ROUNDED[name](meanOf(ofMonth)) : null;
    }
    return item;
  });
};
