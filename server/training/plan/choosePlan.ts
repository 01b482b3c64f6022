import type { GOAL_OPTIONS } from '../../../src/lib/account/assessmentOptions';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import { PROGRAMS, programById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Trainee } from '../workout/trainee';
import { spreadDays } from './planWeek';
import { GENTLE_PROGRAM, limitOf, maySuit, nameOf } from './programLimits';

/** How far the programmes take a member towards a goal; 3 is what one was made for. */
const SERVED_BY: Record<string, Record<string, number>> = {
  'Lose Weight': {
    'fat-loss-reset': 3,
    'active-50': 2,
    endurance: 2,
    'muscle-strength': 1,
    'strength-basics': 1,
    'womens-wellness': 1,
  },
  'Build Muscle': {
    'muscle-strength': 3,
    'strength-basics': 3,
    'active-50': 1,
    'athletic-performance': 1,
    'womens-wellness': 1,
  },
  'Improve Endurance': { endurance: 3, 'active-50': 1, 'athletic-performance': 1, 'fat-loss-reset': 1 },
  'Stay Active': {
    'active-50': 4,
    'womens-wellness': 3,
    'strength-basics': 2,
    endurance: 1,
    'fat-loss-reset': 1,
  },
  'Increase Flexibility': { 'calm-mobile': 3, 'active-50': 2, 'womens-wellness': 1 },
  'Better Sleep': { 'calm-mobile': 3, 'womens-wellness': 2, 'active-50': 1 },
  'Reduce Stress': { 'calm-mobile': 3, 'womens-wellness': 2, 'active-50': 1 },
  'Sports Performance': {
    'athletic-performance': 3,
    endurance: 1,
    'muscle-strength': 1,
    'strength-basics': 1,
  },
} satisfies Record<(typeof GOAL_OPTIONS)[number], Record<string, number>>;

/** The goal that was chosen first counts most, the second half as much, and so on. */
const pointsOf = (programId: string, { goals, level, isTooLight }: Trainee) => {
  const forGoals = goals
    .filter((goal) => goal !== 'Lose Weight' || !isTooLight)
    .reduce((sum, goal, index) => sum + (SERVED_BY[goal]?.[nameOf(programId)] ?? 0) / (index + 1), 0);
  // Decides only between programmes that serve the goals alike.
  return forGoals && forGoals + (programById.get(programId)?.level === level ? 0.1 : 0);
};

export const goalsServed = (programId: string, trainee: Trainee) =>
  trainee.goals.filter((goal) => pointsOf(programId, { ...trainee, goals: [goal] }) > 0);

const USUAL_DAYS = { beginner: 3, intermediate: 4, advanced: 5 };

export const trainingDaysFor = (program: CatalogueProgram, trainee: Trainee): Weekday[] | null => {
  const { daysPerWeek, preferredDays, level } = trainee;
  const ownDays = (program.days ?? []).filter((day) => typeof day === 'string');
  if (!preferredDays.length && !ownDays.length) return null;
  const wanted = daysPerWeek ?? (preferredDays.length || USUAL_DAYS[level ?? 'beginner']);
  const count = Math.min(wanted, program.workouts.length);
  return spreadDays(count, preferredDays.length ? preferredDays : ownDays);
};

export type Choice = {
  program: CatalogueProgram;
  trainingDays: Weekday[] | null;
  /** What would have served the goals better, and why it is out of the question. */
  passedOver: { program: CatalogueProgram; because: string } | null;
};

/**
 * The programme that serves a member best, on the days they can train; null when none is left for them. What follows
 * another one is chosen without those that are `out` of the question, such as the finished ones.
 */
export const choosePlan = (trainee: Trainee, out: string[] = []): Choice | null => {
  const served = PROGRAMS.filter(({ id }) => pointsOf(id, trainee) > 0).sort(
    (a, b) => pointsOf(b.id, trainee) - pointsOf(a.id, trainee),
  );
  const gentle = programById.get(GENTLE_PROGRAM)!;
  const program = [...served, gentle].find((each) => !out.includes(each.id) && maySuit(each, trainee));
  if (!program) return null;
  const [best] = served;
  const because = best && best !== program && limitOf(best.id, trainee)?.because;
  return {
    program,
    trainingDays: trainingDaysFor(program, trainee),
    passedOver: because ? { program: best, because } : null,
  };
};
