import { addDays, diffDays, weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../src/lib/dates/weekdays';
import type { CatalogueProgram } from '../../content/programs/program';
import type { MemberProgram } from '../../store/training';
import { type PlannedDay, plannedWeek, programWeek } from './planWeek';

const DAYS = WEEKDAY_KEYS.length;

type Following = Pick<MemberProgram, 'startedOn' | 'trainingDays'> &
  Partial<Pick<MemberProgram, 'laterDays'>>;
/** A completed workout, with the member's date on which it began. */
export type Completion = { workoutId: string; completedAt: string; date: string };
export type CourseDay = PlannedDay & { doneAt: string | null };

/** Whoever names no days any more keeps the last ones, unless the programme has some of its own: without any, its weeks were gone. */
const daysInWeek = (program: CatalogueProgram, { trainingDays, laterDays }: Following, week: number) => {
  const changed = laterDays?.findLast((days) => days.fromWeek <= week && (days.trainingDays || program.days));
  return (changed ?? { trainingDays }).trainingDays;
};

/** Without days of its own, a programme is one long week in which each workout is done once. */
const plannedWeeks = (program: CatalogueProgram, following: Following) => {
  const first = weekdayIndex(following.startedOn);
  let before = 0;
  const weeks = Array.from({ length: program.durationWeeks }, (_, index) => {
    const days = plannedWeek(program, daysInWeek(program, following, index + 1), before, WEEKDAY_KEYS[first]);
    before += days?.filter(({ kind }) => kind === 'workout').length ?? 0;
    return days?.some(({ weekday }) => weekday) ? [...days.slice(first), ...days.slice(0, first)] : days;
  });
  if (weeks.every((week) => week !== null)) return { hasWeeks: true, weeks };
  const inTurn = program.workouts.map(
    ({ id, name, note }): PlannedDay => ({ weekday: null, kind: 'workout', name, note, workoutId: id }),
  );
  return { hasWeeks: false, weeks: [inTurn] };
};

/**
 * How far a member is in a programme. A planned workout counts once, in the programme week in which it was done; that
 * week may begin on any weekday, and the last one doesn't end. `completions` come oldest first.
 */
export const programCourse = (
  program: CatalogueProgram,
  following: Following,
  today: string,
  completions: Completion[],
) => {
  const { hasWeeks, weeks } = plannedWeeks(program, following);
  const begins = (index: number) => addDays(following.startedOn, index * DAYS);
  const course = weeks.map((days, index) => {
    const isLast = index === weeks.length - 1;
    const done = completions.filter(
      ({ date }) => date >= begins(index) && (isLast || date < begins(index + 1)),
    );
    return days.map(
      (day): CourseDay => ({
        ...day,
        doneAt: done.find(({ workoutId }) => workoutId === day.workoutId)?.completedAt ?? null,
      }),
    );
  });
  const workoutsOf = (days: CourseDay[]) => days.filter(({ kind }) => kind === 'workout');
  const doneIn = (days: CourseDay[]) => days.flatMap(({ doneAt }) => doneAt ?? []);

  const weekNumber = programWeek(following.startedOn, today, program.durationWeeks);
  const lastWeek = workoutsOf(course.at(-1)!);
  const isFinished = lastWeek.length > 0 && lastWeek.every(({ doneAt }) => doneAt);
  const done = doneIn(course.flat());
  return {
    hasWeeks,
    weekNumber,
    weekBegan: begins(weekNumber - 1),
    /** From the day on which the week begins. */
    days: course[hasWeeks ? weekNumber - 1 : 0]!,
    /** Those that are over. */
    pastWeeks: hasWeeks
      ? course.slice(0, Math.max(0, Math.floor(diffDays(today, following.startedOn) / DAYS)))
      : [],
    /** Of the week after it; none after the last. */
    nextDays: course[weekNumber] ?? [],
    totalWorkouts: workoutsOf(course.flat()).length,
    completedWorkouts: done.length,
    lastDoneAt: done.toSorted().at(-1) ?? null,
    /** When the last workout of the last week was done, whatever was missed before. */
    finishedAt: isFinished ? doneIn(lastWeek).toSorted().at(-1)! : null,
  };
};

export type ProgramCourse = ReturnType<typeof programCourse>;
