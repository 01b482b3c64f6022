import { mayTrainHarder } from '../../../training/workout/trainee';
import { type Answer, unitsOf } from '../../asker';
import { fact, say, together } from '../../say';
import { trainingWhoAsks } from '../../traineeWhoAsks';
import { progressSafely } from './exercises';
import { exerciseNamed } from './namedExercise';
import { coachManages, nextWorkout, workoutToday } from './plan';

/** What to begin with in the next workout: as much as last time, where the coach has set nothing else. */
export const weightsToday: Answer = (asker) => {
  const { db, member, question } = asker;
  const { trainee } = trainingWhoAsks(asker);
  if (exerciseNamed(question.stems, trainee)) return progressSafely(asker);
  const rows = nextWorkout(asker)?.exercises ?? [];
  const { weightText } = unitsOf(asker);
  const known = rows.flatMap(({ exercise, targetWeightKg }) => {
    const weight = targetWeightKg ?? db.workoutSets.lastWeight(member().id, exercise.id)?.weightKg;
    return weight ? `${exercise.name} ${weightText(weight)}` : [];
  });
  if (!known.length) {
    return together(
      mayTrainHarder(trainee)
        ? say`Take a weight with which the last two repetitions are hard, but clean. Log it, and I can tell you the next time.`
        : say`Take so little that every set feels comfortable. Log it, and I can tell you the next time.`,
      workoutToday(asker),
    );
  }
  return together(
    say`Begin as last time: ${fact('next_weights', 'For the next workout', known.join(', '))}.`,
    mayTrainHarder(trainee)
      ? say`Where every set feels easy, take the smallest step up.`
      : say`Keep it comfortable, and take less if a set feels hard.`,
    coachManages(asker),
  );
};
