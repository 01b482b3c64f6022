import type { MuscleGroup } from '../../../content/exercises/exercise';
import { exercisesOf } from '../../../training/workout/substitutes';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher, stemsOf } from '../../question';
import { fact, joinSayings, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { traineeWithNamed } from './equipmentNamed';
import { movesFor } from './moves';
import { partMeant } from './partsOfTheBody';
import { exercisesListed, ifComplaint, notYetNamedOf, stretches } from './stretches';

/** As members call them. The more exact one stands first: triceps are arms as well. */
const MUSCLES: [MuscleGroup, english: string, hindi?: string][] = [
  ['Mobility', 'stretch, static stretch, mobility, flexible, flexibility, yoga, stiff, tight, balance'],
  ['Chest', 'chest, pec', 'seena, seene, chhati, chati'],
  ['Triceps', 'tricep'],
  ['Biceps', 'bicep, arm', 'baazu, bazu, dole, dolle'],
  ['Shoulders', 'shoulder, delt, deltoid', 'kandha, kandhe'],
  ['Back', 'back, posture', 'peeth, kamar'],
  ['Hamstrings', 'hamstring'],
  ['Glutes', 'glute, butt, hip, booty', 'kulhe'],
  ['Calves', 'calf, calves', 'pindli'],
  ['Quads', 'quad, leg, thigh, lower body', 'jaangh, pairon, taang, taangon'],
  ['Core', 'core, abs, belly, stomach, tummy, paunch, waist, oblique, six pack', 'pet'],
  ['Cardio', 'cardio, run, jog, stamina, endurance', 'daud, daudna'],
];

/** In a sentence; the others are called as the exercise library calls them. */
const SPOKEN: Partial<Record<MuscleGroup, string>> = { Quads: 'legs', Cardio: 'stamina' };

export const muscleNameOf = (group: MuscleGroup) => SPOKEN[group] ?? group.toLowerCase();

const muscles = MUSCLES.map(([group, english, hindi]) => ({
  group,
  name: muscleNameOf(group),
  isNamed: createPhraseMatcher({ english, hindi }),
}));

/** By their stems, "lats" and "late" are the same. */
const LATS = /\blats?\b/;

export const muscleNamed = ({ question }: Asker) =>
  muscles.find(({ isNamed, group }) => isNamed(question) || (group === 'Back' && LATS.test(question.spelt)));

const isOfBothArms = createPhraseMatcher({ english: 'arm, arms', hindi: 'baazu, bazu, dole, dolle' });
const isOfBiceps = createPhraseMatcher({ english: 'bicep' });

const isBottle = createPhraseMatcher({ english: 'bottle' });

/** Arms are mostly triceps, though members first think of the front. */
const exercisesOfMuscle = (group: MuscleGroup, asker: Asker) => {
  const trainee = traineeWithNamed(asker);
  const exercises = exercisesOf(group, trainee);
  if (group !== 'Biceps' || !isOfBothArms(asker.question) || isOfBiceps(asker.question)) return exercises;
  const ofTheBack = exercisesOf('Triceps', trainee);
  return exercises.flatMap((exercise, index) => [exercise, ...ofTheBack.slice(index, index + 1)]);
};

/** Those with the equipment in question, if there are some. */
const exercisesFor = (group: MuscleGroup, asker: Asker) => {
  const exercises = exercisesOfMuscle(group, asker);
  const stems = [...asker.question.stems, ...(isBottle(asker.question) ? stemsOf('dumbbell') : [])];
  const withIt = exercises.filter(({ equipment }) => stemsOf(equipment).some((stem) => stems.includes(stem)));
  return withIt.length > 1 ? withIt : exercises;
};

const isBelly = createPhraseMatcher({ english: 'belly, stomach, tummy, paunch, waist', hindi: 'pet, tond' });

export const wantsStrength = createPhraseMatcher({
  english: 'strengthen, strong, stronger, strength, weak, drill, power, build',
  hindi: 'mazboot, majboot, kamzor',
});

/** Some that this member can do, with their equipment and whatever hurts them. "Another one" is for the same muscles. */
export const muscleExercise: AnswerHandler = (asker) => {
  const isStrength = wantsStrength(asker.question);
  const named = isStrength
    ? muscles.find(({ isNamed, group }) => group !== 'Mobility' && isNamed(asker.question))
    : muscleNamed(asker);
  const part = partMeant(asker);
  if (named?.group === 'Mobility') return stretches(asker);
  const spokenOf = asker.earlier.findLast(({ kind }) => kind === 'muscle_group')?.value;
  const muscle = named ?? muscles.find(({ name }) => name === spokenOf);
  if (!muscle && !part?.strengthen) return undefined;
  const called = muscle?.group === 'Biceps' && isOfBothArms(asker.question) ? 'arms' : muscle?.name;
  const group = fact('muscle_group', 'Muscle group', part?.strengthen ? part.called : called!);
  const choices: { name: string; how?: string }[] = part?.strengthen
    ? movesFor(part.strengthen, trainingOfAsker(asker).trainee)
    : exercisesFor(muscle!.group, asker);
  const found = notYetNamedOf(choices, asker);
  if (!found.length) {
    return say`For your ${group} I know no exercise that suits your equipment and what you told us about yourself. A physiotherapist can show you one.`;
  }
  return joinSayings(
    say`For your ${group}, try ${exercisesListed(found)}.`,
    say`Do two or three sets of each, two or three times a week, and stop a set when your form slips.`,
    !part?.strengthen && say`Ask me for one by its name, and I tell you how it is done.`,
    isBelly(asker.question) &&
      say`They make your belly firm. Its fat goes with daily walks and a little less food, not with one exercise.`,
    isBottle(asker.question) && say`Full bottles are as good as light dumbbells.`,
    ifComplaint(asker),
  );
};
