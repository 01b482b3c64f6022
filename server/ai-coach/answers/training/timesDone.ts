import { exerciseById } from '../../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../../content/exercises/exercise';
import { counted } from '../../../progress/insights/insight';
import type { Answer, Asker } from '../../asker';
import { fact, say } from '../../say';
import { overTime } from '../time/overTime';
import { type Quantity, timeFact, within } from '../time/quantity';
import { isIn, pastDays, stretchMeant } from '../time/stretchMeant';
import { liftNamed } from './liftNamed';

/** Every working set of finished workouts, with its day. */
export const setsDone = ({ db, member }: Asker) => {
  const sessions = db.workoutSessions.completedSince(member().id, '');
  const dates = new Map(sessions.map(({ id, startedOn }) => [id, startedOn]));
  return db.workoutSets
    .ofSessions(JSON.stringify([...dates.keys()]))
    .filter(({ isWarmup }) => !isWarmup)
    .map(({ sessionId, exerciseId, reps }) => ({ date: dates.get(sessionId)!, exerciseId, reps }));
};

/** What is held for a time has no repetitions. */
const repetitionsOf = (asker: Asker, { id, name, isTimed }: CatalogueExercise): Quantity => {
  const days = new Map<string, number>();
  for (const { date, exerciseId, reps } of setsDone(asker)) {
    if (exerciseId === id) days.set(date, (days.get(date) ?? 0) + (isTimed ? 1 : reps));
  }
  return {
    kind: 'repetitions',
    name,
    did: `Of the ${name}, you did`,
    sort: 'done',
    one: 'workout',
    many: 'workouts',
    text: (count) => counted(Math.round(count), isTimed ? 'set' : 'repetition'),
    between: within([...days].map(([date, value]) => ({ date, value }))),
    source: say`Log your sets while you train, under Workouts.`,
  };
};

const FOUR_WEEKS = 28;

/** How often an exercise was done, or which one was done most and which least. */
export const timesDone: Answer = (asker) => {
  const exercise = liftNamed(asker);
  if (exercise) return overTime(asker, repetitionsOf(asker, exercise));
  const today = asker.today(asker.member());
  const stretch = stretchMeant(asker) ?? pastDays(today, FOUR_WEEKS, 'in the past four weeks', '');
  const counts = new Map<string, number>();
  for (const { date, exerciseId } of setsDone(asker)) {
    const name = exerciseById.get(exerciseId)?.name;
    if (name && isIn(stretch, date)) counts.set(name, (counts.get(name) ?? 0) + 1);
  }
  const sorted = [...counts].toSorted(([, one], [, other]) => other - one);
  const [most, least] = [sorted[0], sorted.at(-1)];
  if (!most || !least) return say`I know of no sets of yours ${timeFact(stretch)}.`;
  const value = (label: string, [name, count]: typeof most) =>
    fact('times_done', label, `${name}, ${counted(count, 'set')}`);
  return say`The most ${timeFact(stretch)} was ${value('The most', most)}, and the least ${value('The least', least)}. In all, you did ${fact('exercises_done', 'Different exercises', counted(sorted.length, 'exercise'))}.`;
};
