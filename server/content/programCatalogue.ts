import { active50 } from './programs/active50';
import { athleticPerformance } from './programs/athleticPerformance';
import { calmMobile } from './programs/calmMobile';
import { eatWell } from './programs/eatWell';
import { endurance } from './programs/endurance';
import { fatLossReset } from './programs/fatLossReset';
import { gentleStart } from './programs/gentleStart';
import { muscleStrength } from './programs/muscleStrength';
import type { CatalogueProgram } from './programs/program';
import { strengthBasics } from './programs/strengthBasics';
import { womensWellness } from './programs/womensWellness';

/** Members' plans and sessions refer to the ids of programmes and workouts: none may leave. */
export const PROGRAMS: CatalogueProgram[] = [
  fatLossReset,
  muscleStrength,
  active50,
  womensWellness,
  strengthBasics,
  endurance,
  athleticPerformance,
  calmMobile,
  gentleStart,
  eatWell,
];

export const programById = new Map(PROGRAMS.map((program) => [program.id, program]));

export const workoutById = new Map(
  PROGRAMS.flatMap((program) => program.workouts.map((workout) => [workout.id, { program, workout }])),
);
