import type { NextWorkout } from '../../../src/api/training/plans';
import type { WorkoutDetail } from '../../../src/api/training/workouts';
import { weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../src/lib/dates/weekdays';
import type { CatalogueProgram } from '../../content/programs/program';
import type { ProgramCourse } from './programCourse';

/** What a member does next in the programme of their plan. */
export const nextWorkout = (
  program: CatalogueProgram,
  course: ProgramCourse,
  today: string,
  workoutOf: (id: string) => WorkoutDetail | undefined,
): Omit<NextWorkout, 'plan'> => {
  const shown = (workoutId?: string | null) => {
    const workout = workoutId && workoutOf(workoutId);
    if (!workout) return null;
    const { id, name, durationMinutes, intensity } = workout;
    return { id, name, durationMinutes, intensity };
  };

  const byWeekday = course.days.some(({ weekday }) => weekday);
  const todayKey = WEEKDAY_KEYS[weekdayIndex(today)]!;
  const days = course.days.map(({ doneAt, ...day }) => ({
    ...day,
    durationMinutes: shown(day.workoutId)?.durationMinutes ?? null,
    done: doneAt !== null,
    isToday: byWeekday && day.weekday === todayKey,
  }));
  const undone = days.filter(({ kind, done }) => kind === 'workout' && !done);
  const ofToday = days.find(({ isToday }) => isToday);
  const next = undone.find((day) => day === ofToday) ?? undone[0];
  const programComplete = course.finishedAt !== null;
  return {
    workout: shown(next?.workoutId),
    week: course.hasWeeks
      ? {
          weekNumber: course.weekNumber,
          totalWeeks: program.durationWeeks,
          finished: programComplete,
          byWeekday,
          today: todayKey,
          todayIsRest: ofToday?.kind === 'rest',
          todayDone: ofToday?.done ?? false,
          days,
        }
      : null,
    programComplete,
  };
};
