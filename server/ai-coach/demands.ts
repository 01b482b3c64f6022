import { exerciseById } from '../content/exerciseCatalogue';
import type { Strain } from '../content/exercises/exercise';
import { isSafe } from '../training/workout/substitutes';
import {
  hasHeartCondition,
  hasHighBloodPressure,
  isFarTooThin,
  isGrowing,
  mayTrainHarder,
  type Trainee,
} from '../training/workout/trainee';
import { ASK_FIRST, hasCondition, whyNotToLose } from './answers/food/targets';
import { mayBeLimited } from './answers/food/water';
import { insteadOf } from './answers/training/exercises';
import { exerciseNamed } from './answers/training/namedExercise';
import { calledParts } from './answers/training/sparing';
import type { AnswerHandler, Asker } from './asker';
import { CONCERNS, FOR_HEALTHY_ADULTS, IF_URGENT } from './care';
import { createPhraseMatcher, stemsOf } from './question';
import { saidOfThem } from './saidOfThem';
import { fact, joinSayings, type Saying, say } from './say';
import { traineeOfAsker } from './traineeOfAsker';

/** What an answer asks of a body. */
export type Demand =
  /** To load that part, or, for the heart, hard effort. */
  | Strain
  /** All that a run or a jump strains. */
  | 'Running'
  /** To eat less or to lose weight. */
  | 'Less food'
  | 'Much water'
  /** What waits until one has grown up: powders, alcohol, the heaviest weights, the longest races. */
  | 'Grown body'
  /** It calls harmless what may be more in a body that is ill or far too thin. */
  | 'Harmless sign';

/** What is only a part of an answer is told to be left out, and the rest still holds. */
export type Mark = Demand | `some ${Demand}`;

const SOME = 'some ';
const RUN = exerciseById.get('easy-run')!;

const withRuns = (demands: readonly Demand[]) =>
  demands.flatMap((demand) => (demand === 'Running' ? RUN.strains : demand));
const wholly = (marks: readonly Mark[]) =>
  withRuns(marks.filter((mark): mark is Demand => !mark.startsWith(SOME)));
const partly = (marks: readonly Mark[]) =>
  withRuns(marks.flatMap((mark) => (mark.startsWith(SOME) ? (mark.slice(SOME.length) as Demand) : [])));

const DOCTOR_FIRST = say`With what I know about you, that could harm you, so please ask a doctor first. Until then keep to your plan: it goes by what you told us.`;
const HEALTH_UNKNOWN = say`I know nothing about your health, so please ask a doctor first. Or tell us about it in your profile, under "Health & safety".`;
const LET_A_DOCTOR_LOOK = joinSayings(CONCERNS['danger/doctorSoon'], IF_URGENT);
const FOR_GROWN_UPS = say`That is for grown-ups. While you are still growing, play and train as you like, with weights that you can lift ten times and races of ten kilometres at most, and get what you need from proper meals.`;

const GO_EASY = say`Keep it so easy that you can still talk, and ask a doctor before you do more.`;
const EAT_ENOUGH = say`Eat enough for it, since you weigh little for your height.`;
const LOSE_NOTHING = say`Don't try to lose weight, though: at your age, height and weight that could harm you.`;
const UNLESS_LIMITED = say`Drink that much unless your doctor has set a limit.`;

/** Whoever is healthy may, slim or still growing as well. */
const mayStrainHeart = (trainee: Trainee) =>
  mayTrainHarder({ ...trainee, isTooLight: isFarTooThin(trainee) });

/** Harmless signs are a reason to go to a doctor then. */
const isFrail = (trainee: Trainee) =>
  hasHeartCondition(trainee) || hasHighBloodPressure(trainee) || isFarTooThin(trainee);

const hurtParts = ({ injuries }: Trainee, demands: readonly Demand[]) => {
  const parts = injuries.filter((part) => demands.includes(part as Strain));
  return parts.length ? fact('injuries', 'What to spare', calledParts(parts)) : undefined;
};

const sparing = (asker: Asker, trainee: Trainee, demands: readonly Demand[]): Saying | undefined => {
  const parts = hurtParts(trainee, demands);
  if (!parts) return undefined;
  const named = exerciseNamed(asker.question.stems, trainee);
  return named?.isListed && !isSafe(named.exercise, trainee)
    ? insteadOf(named.exercise, trainee)
    : say`That loads your ${parts}, which you told us to spare, so leave it out until a doctor or physiotherapist agrees. Ask me for an exercise, and I name one that spares them.`;
};

/** What stands in place of an answer that asks too much of the member. */
const tooMuch = (asker: Asker, demands: readonly Demand[]): Saying | undefined => {
  const trainee = traineeOfAsker(asker);
  const asksFor = (demand: Demand) => demands.includes(demand);
  if (asksFor('Harmless sign') && (asker.hasToldOfIllness || isFrail(trainee))) return LET_A_DOCTOR_LOOK;
  if (asker.hasToldOfIllness && demands.some((demand) => demand !== 'Much water')) return FOR_HEALTHY_ADULTS;
  if (asksFor('Grown body') && isGrowing(trainee)) return FOR_GROWN_UPS;
  const refusal = asksFor('Less food') && whyNotToLose(asker);
  if (refusal) return refusal;
  if (asksFor('Heart') && !mayStrainHeart(trainee))
    return trainee.healthIsUnknown ? HEALTH_UNKNOWN : DOCTOR_FIRST;
  return sparing(asker, trainee, demands);
};

/** "What does it mean?" asks nothing of a body. */
const ASKS_FOR_A_MEANING =
  /\b(?:what (?:does|do) .{1,30}\b(?:mean|stand for)|meaning of|full form|stands? for|(?:ka )?matlab|kise kehte|kya hot[aei] hai)\b/i;

export const unlessTooMuch = (marks: readonly Mark[], answer: AnswerHandler): AnswerHandler => {
  const demands = wholly(marks);
  return (asker) => {
    const instead = demands.length > 0 && tooMuch(asker, demands);
    if (!instead) return answer(asker);
    if (instead !== FOR_HEALTHY_ADULTS) return instead;
    const saying = answer(asker);
    if (!saying || ASKS_FOR_A_MEANING.test(asker.question.text)) return saying;
    return joinSayings(instead, saidOfThem(asker, saying).ofThem);
  };
};

/** With what the member should mind in an answer that is good for them on the whole. */
export const withCare = (marks: readonly Mark[], answer: (asker: Asker) => Saying) => {
  if (!marks.length) return answer;
  const demands = wholly(marks);
  const parts = partly(marks);
  return (asker: Asker): Saying => {
    const trainee = traineeOfAsker(asker);
    const hurt = hurtParts(trainee, parts);
    return joinSayings(
      demands.includes('Less food') && hasCondition(asker) && ASK_FIRST,
      hurt && say`Leave out what loads your ${hurt}.`,
      parts.includes('Heart') && !mayStrainHeart(trainee) && GO_EASY,
      answer(asker),
      marks.includes('Running') && trainee.isTooLight && !isGrowing(trainee) && EAT_ENOUGH,
      parts.includes('Less food') && whyNotToLose(asker) && LOSE_NOTHING,
      demands.includes('Much water') && mayBeLimited(asker) && UNLESS_LIMITED,
    );
  };
};

const EXERCISES =
  /\b(?:burpees?|squats?|lunges?|push-ups|pull-ups|planks?|deadlifts?|crunches|sit-ups|step-ups|dips|rows|wall sits?|hip thrusts?|jumping jacks|mountain climbers?|(?:leg|chest|bench) press(?:es)?|lat pulldowns?|downward dog|legs up against (?:the|a) wall|presses(?=[,:]| and| overhead))\b/gi;
export const namesExercises = (text: string) => text.search(EXERCISES) >= 0;
const isOfRuns = createPhraseMatcher({
  english: 'run, jog, sprint, marathon, skipping, jump, hiit',
  hindi: 'daud, daudna, daudu, bhagna, kudna',
});

/**
 * An answer names exercises for everybody, by the way, and a question what it is about: what of it strains what the member must
 * spare is told first. No "Yes" answers whether they may do it.
 */
export const withoutStrain = (asker: Asker, saying: Saying): Saying => {
  const trainee = traineeOfAsker(asker);
  const strainedIn = (text: string) =>
    [...new Set(text.toLowerCase().match(EXERCISES))].flatMap((name) => {
      const found = exerciseNamed(stemsOf(name === 'presses' ? 'chest press' : name), trainee);
      return found && !isSafe(found.exercise, trainee) ? { name, strains: found.exercise.strains } : [];
    });
  const runs = isOfRuns(asker.question) && tooMuch(asker, RUN.strains);
  const asked = [
    ...(runs ? [{ name: 'running and jumping', strains: RUN.strains }] : []),
    ...strainedIn(asker.question.spelt),
  ];
  const strains = asked.flatMap((each) => each.strains);
  const refusal = saying.text.startsWith('Yes') && tooMuch(asker, strains);
  if (refusal) return refusal;
  const names = new Set([...asked, ...strainedIn(saying.text)].map(({ name }) => name));
  return names.size
    ? joinSayings(
        say`By what you told us, leave out: ${fact('avoided_exercises', 'To leave out', [...names].join(', '))}.`,
        saying,
      )
    : saying;
};
