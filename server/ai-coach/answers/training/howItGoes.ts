import { addDays } from '../../../../src/lib/dates/calendarDates';
import { SLEEP_NEED_HOURS } from '../../../../src/lib/health/sleepNeed';
import { memberCalendar } from '../../../frame/memberCalendar';
import { mayUseHealth } from '../../../health/healthConsent';
import { DAILY_STEPS } from '../../../health/healthMetrics';
import { targetsOf } from '../../../nutrition/targets';
import { formatCount } from '../../../progress/insights/insight';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { type Fact, fact, joinSayings, listSayings, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { BODY_FIGURES } from '../body/bodyFigures';
import { plainFigureNamed } from '../body/ownFigure';
import { nutrientEaten } from '../food/foodFigures';
import { asksForPeriod } from '../time/askedOf';
import type { Quantity } from '../time/quantity';
import { besideBefore, tellOverTime } from '../time/tellOverTime';
import {
  daysIn,
  isOneDay,
  pastDays,
  pastWeek,
  sinceJoining,
  type TimeRange,
  timeRangeNamed,
} from '../time/timeRangeNamed';
import { asksForRest, lastWorkout, restTaken } from './lastWorkout';
import { workoutToday } from './plan';
import { asksForLeft, planWeek } from './planWeek';
import { strengthProgress } from './records';
import { workoutsOf } from './trainingFigures';

const A_WEEK = 7;
const A_MONTH = 30;

/** What shows how a time went, beside the workouts, as far as the member lets it be used. */
const habitsOf = (asker: Asker): Quantity[] =>
  mayUseHealth(asker.db, asker.member().id)
    ? [BODY_FIGURES.steps.of(asker), BODY_FIGURES.sleep.of(asker)]
    : [];

const workoutText = (count: number) => (count ? formatCount(count, 'workout') : 'no workouts');

const countIn = (asker: Asker, { first, last }: Pick<TimeRange, 'first' | 'last'>) =>
  workoutsOf(asker).between(first, last).length;

const asksHowMany = createPhraseMatcher({
  english: 'how many, how often, more workouts',
  hindi: 'kitne, kitni, kitna',
});
const asksIfBetter = createPhraseMatcher({
  english:
    'better, improve, improving, improvement, progress, fitter, beat, than, compare, result, change, growing',
  hindi: 'behtar, fark, farak, sudhar, asar',
});

const NEARLY_ALL = 0.75;
/** What is closer than that is the same. */
const ABOUT = 0.05;
const signOf = (now: number, before: number) =>
  Math.abs(now - before) <= ABOUT * before ? 0 : Math.sign(now - before);

/** A time of a member's life in a few figures, held against the one before, with a word on how it was. */
export const howItGoes: AnswerHandler = (asker) => {
  const { question, member } = asker;
  const today = asker.today(member());
  const named = timeRangeNamed(asker);
  const figure = named && plainFigureNamed(asker);
  if (figure) return figure;
  if (named && isOneDay(named)) return lastWorkout(asker);
  if (asksForLeft(question)) return planWeek(asker);
  if (asksForRest(question)) return restTaken(asker);
  if (asksForPeriod(asker)) return tellOverTime(asker, workoutsOf(asker));
  const isCompared = asksIfBetter(question);
  // Whether somebody gets better shows in no week.
  const usual = isCompared
    ? pastDays(today, A_MONTH, 'in the past month', 'in the month before')
    : pastWeek(today);
  // "Compared to three months ago" is about now.
  const isLongAgo = isCompared && named && !named.before && named.last < addDays(today, -A_WEEK);
  const meant: TimeRange = isLongAgo ? { ...usual, before: named } : (named ?? usual);
  // Nobody has trained less before they came here.
  const isNew = !!meant.before && meant.before.last < memberCalendar(member()).dateAt(member().createdAt);
  const range = isNew ? { ...meant, before: undefined } : meant;
  const count = countIn(asker, range);
  const before = range.before && countIn(asker, range.before);
  const planned = trainingOfAsker(asker).trainee.daysPerWeek;
  const due = planned ? Math.round((planned * daysIn(sinceJoining(asker, range))) / A_WEEK) : undefined;
  const workouts = fact('workouts_past', 'Workouts', `${workoutText(count)} ${range.called}`);
  const earlier =
    before !== undefined &&
    fact('workouts_before', 'Workouts before', `${workoutText(before)} ${range.before!.called}`);
  const habits = habitsOf(asker).flatMap((quantity) => {
    const figures = besideBefore(asker, quantity, range);
    if (!figures || quantity.sort !== 'daily') return [];
    const ofWhat = quantity.kind === 'sleep' ? ' of sleep' : '';
    const now = `${quantity.text(figures.now)}${ofWhat} ${quantity.each}`;
    const then = figures.before === undefined ? '' : ` (before: ${quantity.text(figures.before)})`;
    const saying = say`${fact('habit', quantity.name, now + then)}`;
    return { saying, sign: figures.before === undefined ? 0 : signOf(figures.now, figures.before) };
  });
  const verdict = () => {
    if (isCompared && before !== undefined) {
      // Who sleeps better and trains less doesn't do more.
      const sum = signOf(count, before) || habits.reduce((all, { sign }) => all + sign, 0);
      if (sum > 0) return say`Yes, you do more than before.`;
      return sum ? say`A little less than before.` : say`About as well as before.`;
    }
    if (!count) return say`It was quiet, and you can begin again any day.`;
    return count >= NEARLY_ALL * (due ?? before ?? 0)
      ? say`That went well.`
      : say`That is a good start, with room for more.`;
  };
  const done = earlier ? say`You did ${workouts}, after ${earlier}.` : say`You did ${workouts}.`;
  return joinSayings(
    isNew && isCompared && say`You haven't been here long enough to compare.`,
    ...(asksHowMany(question) ? [done, verdict()] : [verdict(), done]),
    habits.length > 0 && say`Besides: ${listSayings(habits.map(({ saying }) => saying))}.`,
    isCompared && !named && !asksHowMany(question) && strengthProgress(asker),
    !count && workoutToday(asker),
  );
};

const ENOUGH_SLEEP = SLEEP_NEED_HOURS - 1;
const FEW_STEPS = 0.7;
const LITTLE_PROTEIN = 0.8;

/** The weakest of their habits by what they have logged in a month: one thing is easier to change than all. */
export const whatFirst: AnswerHandler = (asker) => {
  const { db, member, today } = asker;
  const month = pastDays(today(member()), A_MONTH, 'in the past month', '');
  const { daysPerWeek } = trainingOfAsker(asker).trainee;
  const workouts = countIn(asker, month);
  const aWeek = (workouts / A_MONTH) * A_WEEK;
  const protein = nutrientEaten(asker, 'proteinG');
  const target = targetsOf(db, member().id, today(member()))?.proteinG;
  const [steps, sleep] = habitsOf(asker).map((quantity) => ({
    quantity,
    mean: besideBefore(asker, quantity, month)?.now,
  }));
  const eaten = besideBefore(asker, protein, month)?.now;
  const shown = (quantity: Quantity, mean: number): Fact =>
    fact(
      quantity.kind,
      `${quantity.name} in the past month`,
      `${quantity.text(mean)} ${quantity.sort === 'daily' ? quantity.each : ''}`,
    );
  if (sleep?.mean && sleep.mean < ENOUGH_SLEEP) {
    return say`Your sleep: ${shown(sleep.quantity, sleep.mean)} in the past month. Go to bed a quarter of an hour earlier this week. All else gets easier with it.`;
  }
  if (daysPerWeek && aWeek < daysPerWeek / 2) {
    return joinSayings(
      say`Your workouts: you did ${fact('workouts_past', 'Workouts in the past month', workoutText(workouts))} in the past month. Fix two days for this week, and keep them short.`,
      workoutToday(asker),
    );
  }
  if (steps?.mean && steps.mean < DAILY_STEPS * FEW_STEPS) {
    return say`Your steps: ${shown(steps.quantity, steps.mean)} in the past month. Add a walk of ten minutes after one meal each day.`;
  }
  if (eaten && target && eaten < target * LITTLE_PROTEIN) {
    return say`Your protein: ${shown(protein, eaten)} in the past month, of ${fact('protein_target', 'Protein a day', `${target} g`)} to aim for. Add some to your breakfast first.`;
  }
  return joinSayings(
    say`Nothing stands out: from what you have logged, you are on a good way. Keep to it.`,
    workoutToday(asker),
  );
};
