import type { NextWorkout, WeekPlan } from '../../../api/training/plans';
import type { Program } from '../../../api/training/programs';
import { weekFromSchedule } from '../week/weekFromSchedule';

/**
 * The week as the member's plan sees it, or the first one of a programme that it doesn't follow. Null for a programme without
 * days, and as long as nobody knows the plan.
 */
export const programWeek = (program: Program, next: NextWorkout | null | undefined): WeekPlan | null => {
  if (!program.schedule?.length || next === undefined) return null;
  if (next?.week && next.plan.programId === program.id) return next.week;
  return weekFromSchedule(program.schedule, program.workouts, program.durationWeeks);
};
