import type { CatalogueExercise, MuscleGroup } from '../../../content/exercises/exercise';
import { exercisesOf } from '../../../training/workout/substitutes';
import { type Answer, type Asker, notYetNamed } from '../../asker';
import { stemsOf, whetherItSays } from '../../question';
import { fact, plain, say } from '../../say';
import { traineeWithNamed } from './equipmentNamed';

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
  ['Core', 'core, abs, belly, stomach, tummy, six pack', 'pet'],
  ['Cardio', 'cardio, run, jog, stamina, endurance', 'daud, daudna'],
];

/** In a sentence; the others are called as the exercise library calls them. */
const SPOKEN: Partial<Record<MuscleGroup, string>> = { Quads: 'legs', Cardio: 'stamina' };

export const muscleNameOf = ({ muscleGroup }: Pick<CatalogueExercise, 'muscleGroup'>) =>
  SPOKEN[muscleGroup] ?? muscleGroup.toLowerCase();

const muscles = MUSCLES.map(([group, english, hindi]) => ({
  group,
  name: muscleNameOf({ muscleGroup: group }),
  isNamed: whetherItSays({ english, hindi }),
}));

/** By their stems, "lats" and "late" are the same. */
const LATS = /\blats?\b/;

export const muscleNamed = ({ question }: Asker) =>
  muscles.find(({ isNamed, group }) => isNamed(question) || (group === 'Back' && LATS.test(question.spelt)));

/** Of several stretches, the one for what is stiff; of several exercises, one with the equipment in question. */
const exercisesFor = (group: MuscleGroup, asker: Asker) => {
  const stems = asker.question.stems.filter((stem) => stem !== 'stretch');
  const overlap = ({ name, equipment, movement }: CatalogueExercise) =>
    stemsOf(`${name} ${equipment} ${movement}`).filter((stem) => stems.includes(stem)).length;
  return exercisesOf(group, traineeWithNamed(asker)).toSorted((one, other) => overlap(other) - overlap(one));
};

/** One that this member can do, with their equipment and whatever hurts them. "Another one" is for the same muscles. */
export const muscleExercise: Answer = (asker) => {
  const spokenOf = asker.earlier.findLast(({ kind }) => kind === 'muscle_group')?.value;
  const muscle = muscleNamed(asker) ?? muscles.find(({ name }) => name === spokenOf);
  if (!muscle) return undefined;
  const group = fact('muscle_group', 'Muscle group', muscle.name);
  const found = notYetNamed(exercisesFor(muscle.group, asker), asker);
  if (!found) {
    return say`For your ${group} I know no exercise that suits your equipment and what you told us about yourself. A physiotherapist can show you one.`;
  }
  return say`For your ${group}, try the ${fact('exercise', 'Exercise', found.name)}. ${plain(found.instructions.join(' '))}`;
};
