import { workoutById } from '../content/programCatalogue';
import type { CatalogueProgram } from '../content/programs/program';
import type { Tools } from '../frame/area';
import { fitWorkout } from './fitWorkout';
import { programWeek } from './planWeek';
import { traineeOf } from './trainee';

/** The catalogue as the member who asks trains with it. */
export const memberTraining = ({ db, member, today }: Pick<Tools, 'db' | 'member' | 'today'>) => {
  const { id: memberId } = member();
  const date = today(member());
  const trainee = traineeOf(db, memberId, date);
  const plan = db.plans.find({ memberId, status: 'generated' });

  /** Of a programme that the member doesn't follow: the first. */
  const weekOf = ({ id, durationWeeks }: CatalogueProgram) =>
    plan?.programId === id ? programWeek(plan.startedOn, date, durationWeeks) : 1;

  return {
    trainee,
    workout: (workoutId: string) => {
      const found = workoutById.get(workoutId);
      return found && fitWorkout(found.workout, found.program, trainee, weekOf(found.program));
    },
  };
};
