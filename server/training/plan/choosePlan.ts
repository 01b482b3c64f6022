import type { GOAL_OPTIONS } from '../../../src/lib/account/assessmentOptions';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import { PROGRAMS, programById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import { hasLittleToLose, weighsNoMoreThanWanted } from '../../health/bodyMassIndex';
import { USUAL_DAYS } from '../../health/dailyTargets';
import { hasNoneToLose, mustGoEasy, type Trainee } from '../workout/trainee';
import { spreadDays } from './planWeek';
import { GENTLE_PROGRAM, isToLoseWeight, limitOf, maySuit, nameOf } from './programLimits';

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

/**
 * Nobody is helped to lose weight who has none to lose. Whoever still grows is helped to move more, and whoever has come to the
 * weight that they aim for, or has hardly any to lose, to stay as they are.
 */
const wishesOf = (trainee: Trainee) => {
  const { goals } = trainee;
  if (hasNoneToLose(trainee)) return goals.filter((goal) => goal !== 'Lose Weight');
  if (!weighsNoMoreThanWanted(trainee) && !hasLittleToLose(trainee)) return goals;
  return [...new Set(goals.map((goal) => (goal === 'Lose Weight' ? 'Stay Active' : goal)))];
};

export const goalsServed = (programId: string, trainee: Trainee) => {
  const wishes = wishesOf(trainee);
  if (isToLoseWeight(programId) && !wishes.includes('Lose Weight')) return [];
  return wishes.filter((goal) => SERVED_BY[goal]?.[nameOf(programId)]);
};

/** The goal that was chosen first counts most, the second half as much, and so on. */
const pointsOf = (programId: string, trainee: Trainee) => {
  const wishes = wishesOf(trainee);
  const forGoals = goalsServed(programId, trainee).reduce(
    (sum, goal) => sum + SERVED_BY[goal]![nameOf(programId)]! / (wishes.indexOf(goal) + 1),
    0,
  );
  // Decides only between programmes that serve the goals alike.
  return forGoals && forGoals + (programById.get(programId)?.level === trainee.level ? 0.1 : 0);
};

export const trainingDaysFor = (program: CatalogueProgram, trainee: Trainee): Weekday[] | null => {
  const { daysPerWeek, preferredDays, level } = trainee;
  const ownDays = (program.days ?? []).filter((day) => typeof day === 'string');
  if (!preferredDays.length && !ownDays.length) return null;
  const wanted = daysPerWeek ?? USUAL_DAYS[level ?? 'beginner'];
  const count = Math.min(wanted, program.workouts.length);
  return spreadDays(count, preferredDays.length ? preferredDays : ownDays);
};

const servingBest = (trainee: Trainee) =>
  PROGRAMS.filter(({ id }) => pointsOf(id, trainee) > 0).sort(
    (a, b) => pointsOf(b.id, trainee) - pointsOf(a.id, trainee),
  );

/** What would serve the member's goals better, where they could change what keeps them from it. */
export const passedOver = ({ id }: CatalogueProgram, trainee: Trainee) => {
  const [program] = servingBest(trainee);
  const because = program && program.id !== id && limitOf(program.id, trainee)?.because;
  return because ? { program, because } : null;
};

export type Choice = { program: CatalogueProgram; trainingDays: Weekday[] | null };

/** The programme that serves a member best, on the days they can train; null when none is left for them. */
export const choosePlan = (trainee: Trainee, out: string[] = []): Choice | null => {
  const gentle = programById.get(GENTLE_PROGRAM)!;
  const program = [...servingBest(trainee), gentle].find(
    (each) => !out.includes(each.id) && maySuit(each, trainee),
  );
  return program ? { program, trainingDays: trainingDaysFor(program, trainee) } : null;
};

/** What can follow the finished ones. Whoever may train harder isn't sent back to a gentle start. */
export const nextProgram = (trainee: Trainee, finished: string[]) =>
  choosePlan(trainee, mustGoEasy(trainee) ? finished : [...finished, GENTLE_PROGRAM])?.program ?? null;
