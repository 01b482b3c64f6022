import type { WorkoutDetail } from '../../../src/api/training/workouts';
import { workoutById } from '../../content/programCatalogue';
import type { CatalogueProgram } from '../../content/programs/program';
import type { Tools } from '../../frame/area';
import { fitWorkout } from '../workout/fitWorkout';
import { routineWorkout } from '../workout/routineWorkout';
import { type Trainee, traineeOf } from '../workout/trainee';
import { loadWeek } from './planWeek';

export const isChangedByCoach = ({ exercises }: WorkoutDetail) =>
  exercises.some(({ setByCoach }) => setByCoach);

/**
 * The catalogue as the member who asks trains with it, and the workouts of their own routines. `forOnce`: what is different today,
 * such as less time.
 */
export const memberTraining = (
  { db, member, today }: Pick<Tools, 'db' | 'member' | 'today'>,
  forOnce: Partial<Trainee> = {},
) => {
  const { id: memberId } = member();
  const date = today(member());
  const trainee = { ...traineeOf(db, memberId, date), ...forOnce };
  const plan = db.plans.find({ memberId, status: 'generated' });
  const followed = db.memberPrograms.list({ memberId }).filter(({ isListed }) => isListed);
  const coachChanges = db.coachChanges.list({ memberId });
  const trainedOn = db.workoutSessions.completedDates(memberId).map((workout) => workout.date);
  const outdoorsOn = db.activities.dates(memberId).map((outing) => outing.date);

  /** Whoever doesn't follow a programme would begin it today. */
  const loadOf = (program: CatalogueProgram) => {
    const startedOn = followed.find(({ programId }) => programId === program.id)?.startedOn;
    // Whoever runs or rides stays as fit as such a programme asks, though not as strong as others do.
    const trainedForIt = program.type === 'endurance' ? [...trainedOn, ...outdoorsOn] : trainedOn;
    return loadWeek(program, startedOn ?? date, trainedForIt, date);
  };

  /** A plan stays as hard as it began: "easy" after a workout is for the next one. */
  const levelIn = ({ id }: CatalogueProgram) =>
    forOnce.level ?? (plan?.programId === id ? plan.level : trainee.level);

  return {
    trainee,
    /** Easier than its week would be. */
    isEasedAfterBreak: (program: CatalogueProgram) => loadOf(program).isEasedAfterBreak,
    workout: (workoutId: string) => {
      const found = workoutById.get(workoutId);
      if (!found) {
        const routine = db.routines.find({ memberId, id: workoutId });
        return routine && routineWorkout(routine);
      }
      const { workout, program } = found;
      const fitted = { ...trainee, level: levelIn(program) };
      return fitWorkout(workout, program, fitted, loadOf(program).week, coachChanges);
    },
  };
};
