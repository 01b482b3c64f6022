import type { NextWorkout } from '../../src/api/plans';
import type { WorkoutDetail } from '../../src/api/workouts';
import { WEEKDAY_KEYS } from '../../src/lib/weekdays';
import type { CatalogueProgram } from '../content/programs/program';
import type { StoredPlan } from '../store/training';
import { plannedWeek, programWeek } from './planWeek';

const MILLISECONDS_PER_DAY = 86_400_000;

type RunningPlan = Pick<StoredPlan, 'startedOn' | 'trainingDays'>;

const weekdayIndex = (date: string) => (new Date(date).getUTCDay() + 6) % WEEKDAY_KEYS.length;

/**
 * The date since which completed workouts count: the first of the programme week, which may begin on any weekday, or
 * of the plan where the programme has no week.
 */
export const countingSince = (
  program: CatalogueProgram,
  { startedOn, trainingDays }: RunningPlan,
  today: string,
) => {
  if (!plannedWeek(program, trainingDays, 1)) return startedOn;
  const weeks = programWeek(startedOn, today, program.durationWeeks) - 1;
  const begin = Date.parse(startedOn) + weeks * WEEKDAY_KEYS.length * MILLISECONDS_PER_DAY;
  return new Date(begin).toISOString().slice(0, 10);
};

/** What a member does next, from the ids of the workouts that they have completed since `countingSince`. */
export const nextWorkout = (
  program: CatalogueProgram,
  { startedOn, trainingDays }: RunningPlan,
  today: string,
  completed: string[],
  workoutOf: (id: string) => WorkoutDetail | undefined,
): Omit<NextWorkout, 'plan'> => {
  const shown = (workoutId?: string | null) => {
    const workout = workoutId && workoutOf(workoutId);
    if (!workout) return null;
    const { id, name, durationMinutes, intensity } = workout;
    return { id, name, durationMinutes, intensity };
  };

  const weekNumber = programWeek(startedOn, today, program.durationWeeks);
  const firstIndex = weekdayIndex(startedOn);
  const planned = plannedWeek(program, trainingDays, weekNumber, WEEKDAY_KEYS[firstIndex]);
  if (!planned) {
    const next = program.workouts.find(({ id }) => !completed.includes(id));
    const programComplete = !next && program.workouts.length > 0;
    return { workout: shown(next?.id), week: null, programComplete };
  }

  const byWeekday = planned.some(({ weekday }) => weekday);
  const todayIndex = weekdayIndex(today);
  const days = planned.map((day, index) => ({
    ...day,
    durationMinutes: shown(day.workoutId)?.durationMinutes ?? null,
    done: day.workoutId !== null && completed.includes(day.workoutId),
    isToday: byWeekday && index === todayIndex,
  }));
  const first = byWeekday ? firstIndex : 0;
  const undone = [...days.slice(first), ...days.slice(0, first)].filter(
    ({ kind, done }) => kind === 'workout' && !done,
  );
  const programComplete = !undone.length && weekNumber === program.durationWeeks;
  const ofToday = days.find(({ isToday }) => isToday);
  const next = undone.find((day) => day === ofToday) ?? undone[0];
  return {
    workout: shown(next?.workoutId),
    week: {
      weekNumber,
      totalWeeks: program.durationWeeks,
      finished: programComplete,
      byWeekday,
      today: WEEKDAY_KEYS[todayIndex]!,
      todayIsRest: ofToday?.kind === 'rest',
      todayDone: ofToday?.done ?? false,
      days,
    },
    programComplete,
  };
};
