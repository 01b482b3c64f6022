import type { Difficulty } from '../../../src/api/training/exercises';
import { TRAINING_LEVELS } from '../../../src/lib/account/assessmentOptions';
import { EXERCISES } from '../../content/exerciseCatalogue';
import { type CatalogueExercise, EQUIPMENT, type MuscleGroup } from '../../content/exercises/exercise';
import { hasEquipmentFor } from './equipment';
import { needsEasyVariants, safeLevel, strainsToAvoid, type Trainee } from './trainee';
import { isLight } from './workoutParts';

const rank = (level: Difficulty) => TRAINING_LEVELS.indexOf(level);

/** Whether it loads nothing that must be spared. */
export const isSafe = (exercise: Pick<CatalogueExercise, 'strains'>, trainee: Trainee) =>
  !strainsToAvoid(trainee).some((strain) => exercise.strains.includes(strain));

export const suitsTrainee = (exercise: CatalogueExercise, trainee: Trainee) =>
  hasEquipmentFor(exercise, trainee.equipment) && isSafe(exercise, trainee);

/** All of a muscle group that a member can do, those at their level first. Who hasn't told what they have may have nothing. */
export const exercisesOf = (muscleGroup: MuscleGroup, trainee: Trainee) => {
  const hardest = rank(safeLevel(trainee) ?? 'beginner');
  const equipped = { ...trainee, equipment: trainee.equipment ?? ['bodyweight' as const] };
  return EXERCISES.filter(
    (exercise) =>
      exercise.muscleGroup === muscleGroup &&
      rank(exercise.difficulty) <= hardest &&
      suitsTrainee(exercise, equipped),
  ).sort((one, other) => rank(other.difficulty) - rank(one.difficulty));
};

/** The same movement counts most, for the trained only where weights stay weights; then similar equipment, then the level. */
const difference = (exercise: CatalogueExercise, other: CatalogueExercise, level: Difficulty) => {
  const byMovement = exercise.movement === other.movement ? 0 : 100;
  const byWeight = level !== 'beginner' && !isLight(exercise) && isLight(other) ? 80 : 0;
  const byEquipment = Math.abs(EQUIPMENT.indexOf(exercise.equipment) - EQUIPMENT.indexOf(other.equipment));
  const byLevel = Math.abs(rank(other.difficulty) - rank(level));
  return byMovement + byWeight + byEquipment * 10 + byLevel;
};

const others = (exercise: CatalogueExercise, trainee: Trainee) => {
  // Weights adapt to the member. An easy ride must not become a run.
  const level = exercise.isTimed ? exercise.difficulty : (trainee.level ?? exercise.difficulty);
  const differenceTo = (other: CatalogueExercise) => difference(exercise, other, level);
  return EXERCISES.filter(
    ({ id, muscleGroup }) => id !== exercise.id && muscleGroup === exercise.muscleGroup,
  ).sort((a, b) => differenceTo(a) - differenceTo(b));
};

/** What can stand in for an exercise, the best first; never too hard for the member. */
export const substitutesFor = (exercise: CatalogueExercise, trainee: Trainee) => {
  const hardest = rank(trainee.level ?? exercise.difficulty);
  return others(exercise, trainee).filter(
    (other) => rank(other.difficulty) <= hardest && suitsTrainee(other, trainee),
  );
};

/**
 * What suits the member's level better: something easier for what is too hard, and a harder variant of the same movement for
 * what is too easy, unless weights or time make it harder anyway.
 */
export const variantsAtLevel = (exercise: CatalogueExercise, trainee: Trainee) => {
  const own = rank(exercise.difficulty);
  const wanted = rank(trainee.level ?? exercise.difficulty);
  if (own > wanted) return substitutesFor(exercise, trainee);
  if (own === wanted || exercise.equipment !== 'Bodyweight' || exercise.isTimed) return [];
  return substitutesFor(exercise, trainee).filter(
    ({ movement, equipment, difficulty }) =>
      movement === exercise.movement && equipment === exercise.equipment && rank(difficulty) > own,
  );
};

/** What can be kept up for as long as a run. */
const LASTING = ['steady', 'easy steps'];

/** For members who choose themselves, from what they have the equipment for: without what may hurt them, or lasts too short. */
export const alternativesFor = (exercise: CatalogueExercise, trainee: Trainee) => {
  const mayBeHard = !needsEasyVariants(trainee);
  return others(exercise, { ...trainee, level: safeLevel(trainee) }).filter(
    (other) =>
      suitsTrainee(other, trainee) &&
      (mayBeHard || other.difficulty === 'beginner') &&
      (exercise.movement !== 'steady' || LASTING.includes(other.movement)),
  );
};
