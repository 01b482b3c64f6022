import type { NextWorkout, WeekPlan } from '../../../api/training/plans';
import type { Program } from '../../../api/training/programs';
import { weekFromSchedule } from '../week/weekFromSchedule';

/** The week as the member's plan sees it, or the programme's first one; null for a programme without days. */
export const programWeek = (program: Program, next?: NextWorkout | null): WeekPlan | null => {
  if (!program.schedule?.length) return null;
  if (next?.week && next.plan.programId === program.id) return next.week;
  return weekFromSchedule(program.schedule, program.workouts, program.durationWeeks);
};
