import { addMinutes } from '../../../frame/clock';
import { workoutsDone } from '../../../training/workoutsDone';
import type { Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact } from '../../say';

const isMonth = createPhraseMatcher({ english: 'month', hindi: 'mahina, mahine' });
const A_DAY = 24 * 60;

const inWords = (count: number) => (count === 1 ? '1 workout' : `${count} workouts`);

/** The workouts that were done in it, or in the month that a question names, and in the one before. */
export const pastWorkouts = ({ db, clock, member, question }: Asker) => {
  const [span, days] = isMonth(question) ? (['month', 30] as const) : (['week', 7] as const);
  const doneIn = (spans: number) => {
    const since = addMinutes(clock.now(), -A_DAY * days * spans).toISOString();
    return workoutsDone(db, member().id, since).length;
  };
  const count = doneIn(1);
  return {
    span,
    count,
    workouts: fact('workouts_past', `Done in the past ${span}`, inWords(count)),
    before: fact('workouts_before', `Done in the ${span} before`, inWords(doneIn(2) - count)),
  };
};
