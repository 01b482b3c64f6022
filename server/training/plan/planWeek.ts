import type { WeekPlanDay } from '../../../src/api/training/plans';
import { diffDays } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS, type Weekday } from '../../../src/lib/dates/weekdays';
import { cameBackOn } from '../../../src/lib/training/longBreak';
import type { CatalogueProgram, WeekStep } from '../../content/programs/program';

const DAYS = WEEKDAY_KEYS.length;

/** Small when the days lie far apart: the sum of the squared distances from one to the next. */
const crowding = (days: number[]) =>
  days.reduce((sum, day, index) => {
    const next = days[index + 1] ?? days[0]! + DAYS;
    return sum + (next - day) ** 2;
  }, 0);

/** So many days of the week, as many of the preferred ones as there are, with the most rest between them. */
export const spreadDays = (count: number, preferred: Weekday[]): Weekday[] => {
  const choices = Array.from({ length: 2 ** DAYS }, (_, bits) =>
    WEEKDAY_KEYS.map((_day, index) => index).filter((index) => bits & (1 << index)),
  ).filter((days) => days.length === count);
  const cost = (days: number[]) =>
    crowding(days) + 100 * days.filter((day) => !preferred.includes(WEEKDAY_KEYS[day]!)).length;
  const best = choices.reduce((least, days) => (cost(days) < cost(least) ? days : least));
  return best.map((day) => WEEKDAY_KEYS[day]!);
};

/** From 1, counted from the date on which the programme was started; its last week doesn't end. */
export const programWeek = (startedOn: string, today: string, durationWeeks: number) => {
  const week = Math.floor(diffDays(today, startedOn) / DAYS) + 1;
  return Math.min(Math.max(week, 1), durationWeeks);
};

/** One to recover in. The careful first ones are none. */
export const isLighterWeek = ({ from, sets }: WeekStep) => from > 1 && sets < 0;

/**
 * The week of a programme that tells how hard its workouts are now. Whoever comes back after a long break begins as carefully as at
 * the start; only the lighter weeks stay where they are. `trainedOn`: the dates of all workouts.
 */
export const loadWeek = (
  { weeks, durationWeeks }: Pick<CatalogueProgram, 'weeks' | 'durationWeeks'>,
  startedOn: string,
  trainedOn: string[],
  today: string,
) => {
  const stepSince = (date: string, steps: WeekStep[]) =>
    steps.findLast(({ from }) => from <= programWeek(date, today, durationWeeks))?.from ?? 1;
  const planned = stepSince(startedOn, weeks);
  const returnedOn = cameBackOn(startedOn, trainedOn, today);
  const isLighter = weeks.some((step) => step.from === planned && isLighterWeek(step));
  if (!returnedOn || isLighter) return { week: planned, isEasedAfterBreak: false };
  const harder = weeks.filter((step) => !isLighterWeek(step));
  const week = stepSince(returnedOn, harder);
  // Whoever has never trained comes back from nothing.
  const hadTrained = trainedOn.some((date) => date < returnedOn);
  return { week, isEasedAfterBreak: week < planned && hadTrained };
};

export type PlannedDay = Pick<WeekPlanDay, 'weekday' | 'kind' | 'name' | 'note' | 'workoutId'>;

const neededWorkouts = ({ workouts }: CatalogueProgram) => workouts.filter(({ isOptional }) => !isOptional);

/** Those of a week. Fewer days than workouts take turns through them, week after week. */
const workoutsOf = (program: CatalogueProgram, count: number, before: number) => {
  const needed = neededWorkouts(program);
  const turns = count > needed.length ? program.workouts : needed;
  const first = count === turns.length ? 0 : before;
  return Array.from({ length: count }, (_, index) => turns[(first + index) % turns.length]!);
};

/** In the order in which a week that begins on `first` reaches them. */
const reachedFrom = (first: Weekday, days: Weekday[]) => {
  const before = days.filter((day) => WEEKDAY_KEYS.indexOf(day) < WEEKDAY_KEYS.indexOf(first));
  return [...days.filter((day) => !before.includes(day)), ...before];
};

/**
 * `before`: how many workouts the weeks before it have.
 *
 * All days of a programme's week, rest days too: on the given weekdays, else on those or the numbered days of the
 * programme itself. Null where it has neither: there the next workout is done whenever it suits.
 */
export const plannedWeek = (
  program: CatalogueProgram,
  trainingDays: Weekday[] | null,
  before = 0,
  firstDay: Weekday = 'mon',
): PlannedDay[] | null => {
  // Counted from Monday, turns would bring the same workout twice in a row to those who began on another day.
  const takesTurns = trainingDays && trainingDays.length < neededWorkouts(program).length;
  const days: (Weekday | number)[] | null = takesTurns
    ? reachedFrom(firstDay, trainingDays)
    : (trainingDays ?? program.days);
  if (!days) return null;
  const workouts = workoutsOf(program, days.length, before);
  return WEEKDAY_KEYS.map((key, index) => {
    const weekday = typeof days[0] === 'number' ? null : key;
    const workout = workouts[days.indexOf(weekday ?? index + 1)];
    return workout
      ? { weekday, kind: 'workout', name: workout.name, note: workout.note, workoutId: workout.id }
      : { weekday, kind: 'rest', name: '', note: null, workoutId: null };
  });
};
