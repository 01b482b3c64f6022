import type { GuidedRoutine } from './guidedRoutine';
import { GUIDED_ROUTINES } from './guidedRoutines';
import { YOGA_PROGRAM_ROUTINES } from './yogaPrograms';

export const getRoutine = (id: string): GuidedRoutine | undefined =>
  [...GUIDED_ROUTINES, ...YOGA_PROGRAM_ROUTINES].find((routine) => routine.id === id);
