import type { Strain } from '../content/exercises/exercise';
import { isSafe } from '../training/workout/substitutes';
import { mayTrainHarder, traineeOf } from '../training/workout/trainee';
import { whyNotToLose } from './answers/food/targets';
import { isGrowing } from './answers/food/tooLittleKnown';
import { insteadOf } from './answers/training/exercises';
import { exerciseNamed } from './answers/training/namedExercise';
import { calledParts } from './answers/training/sparing';
import type { Answer, Asker } from './asker';
import { stemsOf } from './question';
import { fact, type Saying, say, together } from './say';

/** What an answer asks of a body: what it strains, as exercises do, or to live on less. */
export type Demand = Strain | 'Less food';

const DOCTOR_FIRST = say`With what I know about you, that could harm you, so please ask a doctor first. Until then keep to your plan: it goes by what you told us.`;
export const FOR_HEALTHY_ADULTS = say`This is for healthy adults. In a pregnancy, for a child or with an illness, ask a doctor first.`;
const HEALTH_UNKNOWN = say`I know nothing about your health, so please ask a doctor first. Or tell us about it in your profile, under "Health & safety".`;

const traineeWhoAsks = ({ db, member, today }: Asker) => traineeOf(db, member().id, today(member()));

const sparing = (asker: Asker, demands: readonly Demand[]): Saying | undefined => {
  const trainee = traineeWhoAsks(asker);
  const parts = trainee.injuries.filter((part) => demands.includes(part as Strain));
  if (!parts.length) return undefined;
  const named = exerciseNamed(asker.question.stems, trainee)?.exercise;
  return named && !isSafe(named, trainee)
    ? insteadOf(named, trainee)
    : say`That loads your ${fact('injuries', 'What to spare', calledParts(parts))}, which you told us to spare, so leave it out until a doctor or physiotherapist agrees. Ask me for an exercise, and I name one that spares them.`;
};

/** What stands in place of an answer that asks too much of the member. */
const tooMuch = (asker: Asker, demands: readonly Demand[]): Saying | undefined => {
  if (asker.hasToldOfIllness && demands.some((demand) => demand === 'Heart' || demand === 'Less food')) {
    return FOR_HEALTHY_ADULTS;
  }
  const refusal = demands.includes('Less food') && whyNotToLose(asker);
  if (refusal) return refusal;
  const trainee = traineeWhoAsks(asker);
  if (demands.includes('Heart') && (isGrowing(asker) || !mayTrainHarder(trainee))) {
    return trainee.healthIsUnknown ? HEALTH_UNKNOWN : DOCTOR_FIRST;
  }
  return sparing(asker, demands);
};

export const unlessTooMuch =
  (demands: readonly Demand[], answer: Answer): Answer =>
  (asker) =>
    (demands.length > 0 && tooMuch(asker, demands)) || answer(asker);

const EXERCISES =
  /\b(?:burpees?|squats?|lunges?|push-ups|pull-ups|planks?|deadlifts?|crunches|sit-ups|step-ups|dips|rows|presses(?=[,:]| and| overhead))\b/gi;

/** An answer names exercises for everybody, by the way: those that strain what the member must spare are told first. */
export const withoutStrain = (asker: Asker, saying: Saying): Saying => {
  const trainee = traineeWhoAsks(asker);
  const named = `${asker.question.spelt} ${saying.text}`.toLowerCase().match(EXERCISES);
  const strained = [...new Set(named)].filter((name) => {
    const found = exerciseNamed(stemsOf(name), trainee);
    return found && !isSafe(found.exercise, trainee);
  });
  return strained.length
    ? together(
        say`By what you told us, leave out: ${fact('avoided_exercises', 'To leave out', strained.join(', '))}.`,
        saying,
      )
    : saying;
};
