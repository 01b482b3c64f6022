import type { GOAL_OPTIONS } from '../../../../src/lib/account/assessmentOptions';
import { choosePlan } from '../../../training/plan/choosePlan';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import { goesOnUnseen } from '../../../training/plan/programLimits';
import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { WEIGHT_UNSEEN } from '../food/tooLittleKnown';
import { coachManages, firstSentenceOf, NO_PLAN } from './plan';

/** What members want of a program, with the goal that it is made for. */
const WISHES: [goal: (typeof GOAL_OPTIONS)[number], isNamed: ReturnType<typeof createPhraseMatcher>][] = [
  [
    'Improve Endurance',
    createPhraseMatcher({
      english:
        'run, running, marathon, 5k, 10k, km, endurance, stamina, cycling, trek, trekking, hike, hiking',
      hindi: 'daud',
    }),
  ],
  [
    'Lose Weight',
    createPhraseMatcher({ english: 'lose, loss, fat, slim, belly', hindi: 'patla, wajan kam' }),
  ],
  [
    'Build Muscle',
    createPhraseMatcher({ english: 'muscle, strength, strong, bulk', hindi: 'taakat, body bana' }),
  ],
  [
    'Increase Flexibility',
    createPhraseMatcher({ english: 'flexible, flexibility, yoga, mobility, stretch' }),
  ],
  ['Reduce Stress', createPhraseMatcher({ english: 'stress, calm, relax' })],
  ['Sports Performance', createPhraseMatcher({ english: 'football, cricket, sport, badminton, tennis' })],
];

const isNext = createPhraseMatcher({ english: 'after, next, other, another', hindi: 'baad, agla' });

/** By what the question names, else by the member's own goals. */
export const whichProgram: AnswerHandler = (asker) => {
  const { trainee } = trainingOfAsker(asker);
  const named = WISHES.filter(([, isNamed]) => isNamed(asker.question)).map(([goal]) => goal);
  const next = nextOfPlan(asker);
  const current = next?.program.id ?? '';
  const isOver = next?.programComplete || isNext(asker.question);
  if (!named.length && !isOver && goesOnUnseen(current, trainee)) {
    const program = fact('program', 'Your program', next!.program.name);
    return joinSayings(say`You have begun ${program}, and may go on with it.`, WEIGHT_UNSEEN);
  }
  const choice = choosePlan(named.length ? { ...trainee, goals: named } : trainee, isOver ? [current] : []);
  if (!choice) return NO_PLAN;
  const { id, name, description } = choice.program;
  const program = fact('program', 'Program for that', name);
  if (id === current) return say`${program} suits that best, and you are following it already.`;
  return joinSayings(
    say`${program} suits that. ${plainSaying(firstSentenceOf(description))} You find it under Workouts, in Programs.`,
    coachManages(asker),
  );
};
