import { mayTrainHarder } from '../../../training/workout/trainee';
import { type AnswerHandler, unitsOf } from '../../asker';
import { fact, joinSayings, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { progressSafely } from './exercises';
import { afterBreak, lastLifted } from './lastLifted';
import { meantExercise } from './meantExercise';
import { exerciseNamed } from './namedExercise';
import { coachManages, nextWorkout, workoutToday } from './plan';

/** What to begin with in the next workout: as much as last time, where no coach has set and no long break asks for anything else. */
export const weightsToday: AnswerHandler = (asker) => {
  const { trainee } = trainingOfAsker(asker);
  if (exerciseNamed(asker.question.stems, trainee)) return progressSafely(asker);
  const rows = nextWorkout(asker)?.exercises ?? [];
  const { weightText } = unitsOf(asker);
  const [asLastTime, anew]: [string[], string[]] = [[], []];
  for (const { exercise, targetWeightKg } of rows) {
    const last = targetWeightKg
      ? { weightKg: targetWeightKg, isBeforeBreak: false }
      : lastLifted(asker, exercise.id);
    if (last?.isBeforeBreak) anew.push(`${exercise.name} ${weightText(afterBreak(last.weightKg))}`);
    else if (last) asLastTime.push(`${exercise.name} ${weightText(last.weightKg)}`);
  }
  if (!asLastTime.length && !anew.length) {
    return joinSayings(
      mayTrainHarder(trainee)
        ? say`Take a weight with which the last two repetitions are hard, but clean. Log it, and I can tell you the next time.`
        : say`Take so little that every set feels comfortable. Log it, and I can tell you the next time.`,
      workoutToday(asker),
    );
  }
  return joinSayings(
    asLastTime.length > 0 &&
      say`Begin as last time: ${fact('next_weights', 'For the next workout', asLastTime.join(', '))}.`,
    anew.length > 0 &&
      say`After your long break, begin with about half of what you took before it: ${fact('next_weights_anew', 'After your long break', anew.join(', '))}.`,
    mayTrainHarder(trainee)
      ? say`Where every set feels easy, take the smallest step up.`
      : say`Keep it comfortable, and take less if a set feels hard.`,
    coachManages(asker),
  );
};

/** What beginners are told, but not for an exercise in which the member has lifted before. */
export const orAsLastTime =
  (known: AnswerHandler): AnswerHandler =>
  (asker) => {
    const { exercise, isNamed } = meantExercise(asker);
    return isNamed && exercise && lastLifted(asker, exercise.id) ? progressSafely(asker) : known(asker);
  };
