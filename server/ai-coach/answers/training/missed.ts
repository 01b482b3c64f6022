import { addDays } from '../../../../src/lib/dates/calendarDates';
import { followedPrograms } from '../../../training/plan/followedPrograms';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { dayInWords } from '../time/dayInWords';
import { tellOverTime } from '../time/tellOverTime';
import { isIn, timeRangeNamed } from '../time/timeRangeNamed';
import { NO_PLAN, workoutToday } from './plan';
import { workoutsOf } from './trainingFigures';

const A_WEEK = 7;
const MOST_NAMED = 3;

/** The workouts whose day is over, each with that day. Where days are only numbered, with the last one of their week. */
const duePast = (asker: Asker) => {
  const today = asker.today(asker.member());
  const followed = followedPrograms(asker).ofPlan();
  if (!followed?.course.hasWeeks) return undefined;
  const { startedOn, course } = followed;
  const weeks = [...course.pastWeeks, ...(course.finishedAt ? [] : [course.days])].slice(
    0,
    followed.program.durationWeeks,
  );
  return weeks.flatMap((days, week) =>
    days.flatMap((day, index) => {
      const date = addDays(startedOn, week * A_WEEK + (day.weekday ? index : A_WEEK - 1));
      return day.kind === 'workout' && date < today ? { ...day, date } : [];
    }),
  );
};

const asksWhich = createPhraseMatcher({
  english: 'how many, how much, how often, which, did i, have i, list, show',
  hindi: 'kitne, kitni, kaunse, kaunsa',
});

/** How much of the plan was left out, without a word of blame. */
export const missedWorkouts: AnswerHandler = (asker) => {
  if (!asksWhich(asker.question)) {
    return joinSayings(
      say`That is no harm. Simply go on with the next workout, and don't make up for what you missed.`,
      workoutToday(asker),
    );
  }
  const due = duePast(asker);
  if (!due) {
    return followedPrograms(asker).ofPlan()
      ? joinSayings(say`Your program has no fixed days, so you can't miss any.`, workoutToday(asker))
      : NO_PLAN;
  }
  const range = timeRangeNamed(asker);
  const asked = due.filter(({ date }) => !range || isIn(range, date));
  const missed = asked.filter(({ doneAt }) => !doneAt);
  const when = range ? fact('time', 'Time in question', range.called) : plainSaying('in this program');
  if (!asked.length) {
    return range
      ? joinSayings(
          say`Your present program had no workout ${when}, so none of it is missing.`,
          tellOverTime(asker, workoutsOf(asker)),
        )
      : joinSayings(say`None: your program has only begun.`, workoutToday(asker));
  }
  const count = fact('missed', 'Missed', `${missed.length} of ${asked.length} planned workouts`);
  const latest = missed.slice(-MOST_NAMED).map(({ name, date }) => `${name} ${dayInWords(asker, date)}`);
  return joinSayings(
    missed.length
      ? say`You missed ${count} ${when}.`
      : say`None: you did all of your planned workouts ${when}.`,
    missed.length > 0 && say`The latest: ${fact('missed_latest', 'The latest', latest.join(', '))}.`,
    missed.length > 0 && say`That is no harm: simply go on.`,
    workoutToday(asker),
  );
};
