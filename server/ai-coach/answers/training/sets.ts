import { addDays } from '../../../../src/lib/dates/calendarDates';
import type { MuscleGroup } from '../../../content/exercises/exercise';
import { englishDate } from '../../../frame/englishDate';
import { formatCount } from '../../../progress/insights/insight';
import { exercisesOf } from '../../../training/workout/substitutes';
import type { AnswerHandler } from '../../asker';
import { createPhraseMatcher, parseQuestion } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { isMost } from '../time/askedOf';
import { dayInWords, weekdayName } from '../time/dayInWords';
import { sumOf, timeFact } from '../time/quantity';
import { tellOverTime } from '../time/tellOverTime';
import { daysIn, pastWeek, timeRangeNamed } from '../time/timeRangeNamed';
import { exerciseFact } from './meantExercise';
import { muscleNamed, muscleNameOf } from './muscles';
import { workOf } from './trainingFigures';

/** For figures of which the question was already read. */
const NO_QUESTION = parseQuestion('', '');

const asksForWeight = createPhraseMatcher({
  english: 'volume, weight, kg, kilo, lifted, lift, tonnage',
  hindi: 'wajan, vajan, uthaya',
});
const asksForDay = createPhraseMatcher({ english: 'day', hindi: 'din' });

const asksWhichDays = createPhraseMatcher({ english: 'which days, what days', hindi: 'kaunse din, kis din' });
/** More would be a calendar. */
const MOST_DAYS = 10;
const A_WEEK = 7;

/** How much was done, for some muscles or for all, and the day with most of it. */
export const bestTrainingDay: AnswerHandler = (asker) => {
  const { question, member, today } = asker;
  const muscle = muscleNamed(asker);
  const figure = asksForWeight(question) ? 'volumeKg' : 'sets';
  const work = workOf(asker, figure, muscle?.group);
  const range = timeRangeNamed(asker) ?? pastWeek(today(member()));
  const days = work.between(range.first, range.last);
  if (days.length && days.length <= MOST_DAYS && asksWhichDays(question) && !isMost(question)) {
    const nameOf = daysIn(range) <= A_WEEK ? weekdayName : englishDate;
    const names = days.map(({ date }) => nameOf(date));
    return say`You trained on these days: ${fact('trained_days', `Days ${range.called}`, names.join(', '))}.`;
  }
  const best = days.toSorted((one, other) => other.value - one.value)[0];
  if (!best) return joinSayings(say`You haven't logged any of that ${timeFact(range)}.`, work.source);
  return joinSayings(
    asksForDay(question) &&
      say`You did most ${fact('best_day', 'Best day', `${dayInWords(asker, best.date)}: ${work.text(best.value)}`)}.`,
    !!muscle && say`For your ${plainSaying(muscle.name)}:`,
    tellOverTime({ ...asker, question: NO_QUESTION }, work, range),
  );
};

const LARGE_MUSCLES: MuscleGroup[] = ['Chest', 'Back', 'Shoulders', 'Quads', 'Hamstrings', 'Glutes', 'Core'];
const FOUR_WEEKS = 28;

/** Which muscles had the fewest sets in four weeks, with an exercise for them. */
export const muscleBalance: AnswerHandler = (asker) => {
  const { member, today } = asker;
  const since = addDays(today(member()), 1 - FOUR_WEEKS);
  const counts = LARGE_MUSCLES.map((muscleGroup) => ({
    muscleGroup,
    name: muscleNameOf(muscleGroup),
    sets: sumOf(workOf(asker, 'sets', muscleGroup).between(since, today(member()))),
  })).toSorted((one, other) => one.sets - other.sets);
  const [least, most] = [counts[0]!, counts.at(-1)!];
  if (!most.sets) return say`I can't tell: you have logged no sets in the past four weeks.`;
  const [exercise] = exercisesOf(least.muscleGroup, trainingOfAsker(asker).trainee);
  return joinSayings(
    say`Your ${plainSaying(least.name)} had the least in the past four weeks: ${fact('muscle_sets', `Sets: ${least.name}`, formatCount(least.sets, 'set'))}, while your ${plainSaying(most.name)} had ${fact('muscle_sets', `Sets: ${most.name}`, formatCount(most.sets, 'set'))}.`,
    exercise && say`To make up for it, add the ${exerciseFact(exercise)}.`,
  );
};

/** What is right for a muscle in a week, beside what they do. */
export const setsPerWeek: AnswerHandler = (asker) => {
  const muscle = muscleNamed(asker);
  const { first, last } = pastWeek(asker.today(asker.member()));
  const done = sumOf(workOf(asker, 'sets', muscle?.group).between(first, last));
  const called = muscle ? `for your ${muscle.name}` : 'for all muscles together';
  return joinSayings(
    say`Ten to twenty hard sets a week are right for each muscle, and for beginners five to ten.`,
    done > 0 &&
      say`In the past week you did ${fact('muscle_sets', 'Sets in the past week', formatCount(done, 'set'))} ${plainSaying(called)}.`,
  );
};
