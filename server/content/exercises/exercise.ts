import type { Difficulty } from '../../../src/api/training/exercises';
import type { INJURIES } from '../../../src/lib/account/assessmentOptions';

export type MuscleGroup =
  | 'Chest'
  | 'Back'
  | 'Shoulders'
  | 'Biceps'
  | 'Triceps'
  | 'Quads'
  | 'Hamstrings'
  | 'Glutes'
  | 'Calves'
  | 'Core'
  | 'Cardio'
  | 'Mobility';

/** From the heaviest to the lightest: the nearest one stands in best for another. */
export const EQUIPMENT = [
  'Barbell',
  'Dumbbell',
  'Kettlebell',
  'Machine',
  'Cable',
  'Band',
  'Bodyweight',
] as const;

/**
 * What an exercise asks of a part of the body that may be injured. Wrists: weight held in the hands or leaned on
 * them. Shoulders: pressing, raising, hanging. Core/Back: bending or twisting under load. Knees: bending under
 * load, landing. Ankles: pushing off, landing, deep bending. Head: jolts, straining, the head held low.
 * Hips: deep bending, or any under load; landing. Heart: getting out of breath, or straining hard.
 */
export type Strain = (typeof INJURIES)[number] | 'Hips' | 'Heart';

type Details = {
  name: string;
  equipment: (typeof EQUIPMENT)[number];
  difficulty: Difficulty;
  /** Exercises of one muscle group with the same movement stand in for each other first. */
  movement: string;
  strains: Strain[];
  /**
   * Short sentences: during the set, the app shows the first six one at a time, on two lines. Some 50 letters fit, and with
   * larger text 40, which is what a warning may have.
   */
  instructions: string[];
  /** Uses a bench, a rack or a bar overhead as well, which homes seldom have. */
  needsGym?: true;
  /** Done for a time; all others are counted. */
  isTimed?: true;
  /** Stays in one position, so that one picture shows it. */
  isHeld?: true;
  /** The target holds for each side. */
  isPerSide?: true;
};

export type CatalogueExercise = Details & { id: string; muscleGroup: MuscleGroup };

export const defineExercises = <Id extends string>(
  muscleGroup: MuscleGroup,
  exercises: Record<Id, Details>,
) =>
  Object.fromEntries(
    Object.entries<Details>(exercises).map(([id, details]) => [id, { id, muscleGroup, ...details }]),
  ) as Record<Id, CatalogueExercise>;
