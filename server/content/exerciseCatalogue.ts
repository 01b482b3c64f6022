import { biceps, triceps } from './exercises/arms';
import { back } from './exercises/back';
import { calves } from './exercises/calves';
import { cardio } from './exercises/cardio';
import { chest } from './exercises/chest';
import { core } from './exercises/core';
import type { CatalogueExercise } from './exercises/exercise';
import { glutes } from './exercises/glutes';
import { hamstrings } from './exercises/hamstrings';
import { mobility } from './exercises/mobility';
import { quads } from './exercises/quads';
import { shoulders } from './exercises/shoulders';
import { stretches } from './exercises/stretches';

const byId = {
  ...chest,
  ...back,
  ...shoulders,
  ...biceps,
  ...triceps,
  ...quads,
  ...hamstrings,
  ...glutes,
  ...calves,
  ...core,
  ...cardio,
  ...mobility,
  ...stretches,
};

/** Members' sets refer to these ids: an exercise may change, but never leave or take another's id. */
export type ExerciseId = keyof typeof byId;

export const EXERCISES: CatalogueExercise[] = Object.values(byId);

export const exerciseById = new Map<string, CatalogueExercise>(Object.entries(byId));
