import type { Asker } from '../../asker';
import { trainingOfAsker } from '../../traineeOfAsker';
import { exerciseNamed } from './namedExercise';

/** Of several rows, the one that they do, best with a weight. */
export const liftNamed = (asker: Asker) => {
  const { db, member, question } = asker;
  const { trainee } = trainingOfAsker(asker);
  const idsOf = (sets: { exerciseId: string }[]) => new Set(sets.map(({ exerciseId }) => exerciseId));
  const lifted = idsOf(db.workoutSets.heaviest(member().id));
  const named = exerciseNamed(question.stems, trainee, lifted)?.exercise;
  if (!named || lifted.has(named.id)) return named;
  return exerciseNamed(question.stems, trainee, idsOf(db.workoutSets.workSince(member().id, '')))?.exercise;
};
