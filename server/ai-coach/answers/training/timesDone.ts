import { exerciseById } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../../content/exercises/exercise';
import { formatCount } from '../../../progress/insights/insight';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, plainSaying, say } from '../../say';
import { type Quantity, timeFact, within } from '../time/quantity';
import { tellOverTime } from '../time/tellOverTime';
import { isIn, pastDays, timeRangeNamed } from '../time/timeRangeNamed';
import { liftNamed } from './liftNamed';
import { muscleNamed, muscleNameOf } from './muscles';
import { bestTrainingDay } from './sets';

/** Every working set of finished workouts, with its day. */
export const setsDone = ({ db, member }: Asker) => {
  const sessions = db.workoutSessions.completedSince(member().id, '');
  const dates = new Map(sessions.map(({ id, startedOn }) => [id, startedOn]));
  return db.workoutSets
    .timedOfSessions(JSON.stringify([...dates.keys()]))
    .filter(({ isWarmup }) => !isWarmup)
    .map(({ sessionId, ...set }) => ({ ...set, date: dates.get(sessionId)! }));
};

const SOURCE = say`Log your sets while you train, under Workouts.`;
const A_MINUTE = 60;
export const heldText = (seconds: number) => {
  const [minutes, rest] = [Math.floor(seconds / A_MINUTE), seconds % A_MINUTE];
  return [minutes && formatCount(minutes, 'minute'), (rest || !minutes) && formatCount(rest, 'second')]
    .filter(Boolean)
    .join(' ');
};

/** Of each day that had it, its sets together: for what is held for a time, their times. */
const byDay = (
  asker: Asker,
  { id, isTimed }: CatalogueExercise,
  together: (one: number, other: number) => number,
) => {
  const days = new Map<string, number>();
  for (const { date, exerciseId, reps, durationSeconds } of setsDone(asker)) {
    const done = isTimed ? durationSeconds : reps;
    if (exerciseId === id && done) days.set(date, together(days.get(date) ?? 0, done));
  }
  return within([...days].map(([date, value]) => ({ date, value })));
};

const amountText =
  ({ isTimed }: CatalogueExercise) =>
  (done: number) =>
    isTimed ? heldText(Math.round(done)) : formatCount(Math.round(done), 'repetition');

const doneOf = (asker: Asker, exercise: CatalogueExercise): Quantity => ({
  kind: 'repetitions',
  name: exercise.name,
  did: `Of the ${exercise.name}, you did`,
  sort: 'done',
  one: 'workout',
  many: 'workouts',
  text: amountText(exercise),
  between: byDay(asker, exercise, (one, other) => one + other),
  source: SOURCE,
});

/** The best set of each day, of what is done without a weight. */
export const bestSetOf = (asker: Asker, exercise: CatalogueExercise): Quantity => ({
  kind: 'strength',
  name: exercise.name,
  did: `Of the ${exercise.name}, you did`,
  sort: 'measured',
  text: amountText(exercise),
  between: byDay(asker, exercise, Math.max),
  source: SOURCE,
});

const FOUR_WEEKS = 28;

const asksWhich = createPhraseMatcher({ english: 'which, what', hindi: 'kaunsi, kaunsa, konsi, konsa' });

/** How often an exercise was done, or which one was done most and which least. */
export const timesDone: AnswerHandler = (asker) => {
  const exercise = liftNamed(asker);
  if (exercise) return tellOverTime(asker, doneOf(asker, exercise));
  const group = muscleNamed(asker)?.group;
  if (group && !asksWhich(asker.question)) return bestTrainingDay(asker);
  const today = asker.today(asker.member());
  const range = timeRangeNamed(asker) ?? pastDays(today, FOUR_WEEKS, 'in the past four weeks', '');
  const counts = new Map<string, number>();
  for (const { date, exerciseId } of setsDone(asker)) {
    const { name, muscleGroup } = exerciseById.get(exerciseId) ?? {};
    const isAsked = !group || muscleGroup === group;
    if (name && isAsked && isIn(range, date)) counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  const sorted = [...counts].toSorted(([, one], [, other]) => other - one);
  const [most, least] = [sorted[0], sorted.at(-1)];
  if (!most || !least) {
    const forWhat = group ? `sets for your ${muscleNameOf(group)}` : 'sets of yours';
    return say`I know of no ${plainSaying(forWhat)} ${timeFact(range)}.`;
  }
  const value = (label: string, [name, count]: typeof most) =>
    fact('times_done', label, `${name}, ${formatCount(count, 'set')}`);
  return say`The most ${timeFact(range)} was ${value('The most', most)}, and the least ${value('The least', least)}. In all, you did ${fact('exercises_done', 'Different exercises', formatCount(sorted.length, 'exercise'))}.`;
};
