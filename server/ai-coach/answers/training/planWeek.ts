import { addDays, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../../src/lib/dates/weekdays';
import { hasGoneBy } from '../../../../src/lib/training/dayOfWorkout';
import { englishWeekday } from '../../../frame/englishDate';
import { formatCount } from '../../../progress/insights/insight';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import { runningSessions } from '../../../training/sessions/startSession';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, listSayings, plainSaying, type Saying, say } from '../../say';
import { traineeOfAsker, trainingOfAsker } from '../../traineeOfAsker';
import { dayInWords, weekdayName } from '../time/dayInWords';
import { comingDayMeant } from '../time/dayMeant';
import { muscleNamed } from './muscles';
import {
  coachManages,
  firstSentenceOf,
  type Next,
  NO_PLAN,
  nextWorkout,
  nextWorkoutOf,
  workoutToday,
} from './plan';
import { calledParts } from './sparing';

const asksForToday = createPhraseMatcher({ english: 'today, tonight', hindi: 'aaj' });
const asksForWorkouts = createPhraseMatcher({ english: 'workout, session' });
const asksForRest = createPhraseMatcher({ english: 'rest, off', hindi: 'aaram, chhutti, chutti' });
const asksForEnd = createPhraseMatcher({
  english: 'weeks left, weeks more, over, end, ends, finish, how long, how many weeks, which week, what week',
  hindi: 'khatam, kitne hafte, kaunsa hafta, bache',
});
const asksForNextWeek = createPhraseMatcher({
  english: 'next week, week after',
  hindi: 'agle hafte, agla hafta',
});
export const asksForLeft = createPhraseMatcher({
  english: 'left this week, to go, remaining, still have to, workouts left, sessions left',
  hindi: 'baki, baaki, aur kitne',
});
const asksInSimpleWords = createPhraseMatcher({
  english: 'simple words, explain, what is my plan about, idea behind',
  hindi: 'samjhao, samjha do',
});
const hasMissed = createPhraseMatcher({
  english: 'miss, missed, skipped, could not, away, continue, too late',
  hindi: 'chhoot, chhut, nahi gaya, nahi gayi, reh gaya',
});

/** In a week of the plan that isn't over. */
type Planned = Next & { week: NonNullable<Next['week']>; asker: Asker };

/** What the plan has for a coming day, where it has days. */
const plannedOn = (asker: Asker, date: string): Saying | undefined => {
  const week = nextOfPlan(asker)?.week;
  const weekday = WEEKDAY_KEYS[weekdayIndex(date)];
  const day = week?.byWeekday && week.days.find((each) => each.weekday === weekday);
  if (!day) return undefined;
  return day.kind === 'workout'
    ? say`On ${plainSaying(weekdayName(date))} your plan has ${fact('planned_workout', weekdayName(date), day.name)}.`
    : say`${plainSaying(weekdayName(date))} is a day of rest in your plan.`;
};

const ofComingDay = (asker: Asker) => {
  const date = comingDayMeant(asker);
  return date ? plannedOn(asker, date) : undefined;
};

/** Each workout of the week under its day, so that "Why this?" reads like a plan. */
const daysOf = ({ week }: Planned, isDone: boolean): Saying[] =>
  week.days.flatMap((day, index, days) => {
    const { weekday, kind, name, done } = day;
    if (kind !== 'workout' || done !== isDone) return [];
    const label = weekday ? englishWeekday(weekday) : `Day ${index + 1}`;
    const workout = fact('planned_workout', label, name);
    const wasMissed = !done && hasGoneBy(days, day);
    return weekday && !wasMissed ? say`${workout} on ${plainSaying(label)}` : say`${workout}`;
  });

const left = (planned: Planned): Saying => {
  const open = daysOf(planned, false);
  return open.length
    ? say`Still open this week: ${listSayings(open)}.`
    : say`None: all of this week's workouts are done.`;
};

const daysOfRest = ({ week }: Planned): Saying | undefined => {
  const names = week.days.flatMap(({ kind, weekday }) =>
    kind === 'rest' && weekday ? englishWeekday(weekday) : [],
  );
  return names.length
    ? say`Your days of rest are ${fact('rest_days', 'Days of rest', names.join(', '))}.`
    : undefined;
};

const nextWeek = ({ course }: Planned): Saying | undefined => {
  const names = course.nextDays.flatMap(({ kind, name, weekday }) =>
    kind === 'workout' ? [weekday ? `${name} on ${englishWeekday(weekday)}` : name] : [],
  );
  return names.length ? say`Next week has ${fact('next_week', 'Next week', names.join(', '))}.` : undefined;
};

const weeksLeft = ({ week }: Planned) => week.totalWeeks - week.weekNumber;

const where = (planned: Planned): Saying => {
  const { program, week } = planned;
  const name = fact('program', 'Your program', program.name);
  const number = fact('program_week', 'Where you are', `week ${week.weekNumber} of ${week.totalWeeks}`);
  const weeks = weeksLeft(planned);
  return weeks > 0
    ? say`You are in ${number} of ${name}, with ${fact('weeks_left', 'Left after it', formatCount(weeks, 'more week'))} after it.`
    : say`You are in ${number} of ${name}, the last one.`;
};

const end = (planned: Planned): Saying => {
  const days = (weeksLeft(planned) + 1) * WEEKDAY_KEYS.length;
  const last = dayInWords(planned.asker, addDays(planned.course.weekBegan, days - 1));
  return joinSayings(
    where(planned),
    say`Its last week ends ${fact('program_end', 'Its last week ends', last)}.`,
  );
};

/** The next open workout of the week that trains what is named. */
const nextForMuscle = (planned: Planned): Saying | undefined => {
  const { asker, week } = planned;
  const muscle = muscleNamed(asker);
  if (!muscle) return undefined;
  const trains = (workoutId: string | null) =>
    !!workoutId &&
    trainingOfAsker(asker)
      .workout(workoutId)
      ?.exercises.some(({ phase, exercise }) => phase === 'main' && exercise.muscleGroup === muscle.group);
  const day = week.days.find(({ done, workoutId }) => !done && trains(workoutId));
  if (day) {
    const workout = fact('planned_workout', `Next for your ${muscle.name}`, day.name);
    return day.weekday && !hasGoneBy(week.days, day)
      ? say`Next for your ${plainSaying(muscle.name)} is ${workout} on ${plainSaying(englishWeekday(day.weekday))}.`
      : say`Next for your ${plainSaying(muscle.name)} is ${workout}.`;
  }
  return muscle.group === 'Cardio'
    ? joinSayings(
        say`Your plan has no running or other cardio this week. Add some on a day of rest or after a workout, if you like.`,
        left(planned),
      )
    : undefined;
};

const inSimpleWords = (planned: Planned): Saying => {
  const { daysPerWeek } = trainingOfAsker(planned.asker).trainee;
  return joinSayings(
    plainSaying(firstSentenceOf(planned.program.description)),
    !!daysPerWeek &&
      say`You train on ${fact('days_per_week', 'Training days in a week', formatCount(daysPerWeek, 'day'))} a week, a little harder as you get stronger, and rest on the others.`,
    where(planned),
  );
};

const wholeWeek = (planned: Planned): Saying => {
  const [open, done] = [daysOf(planned, false), daysOf(planned, true)];
  return joinSayings(
    where(planned),
    done.length > 0 && say`This week you have done ${listSayings(done)}.`,
    open.length > 0
      ? say`Still open: ${listSayings(open)}. If you miss a day, simply go on with the next workout, and keep a day of rest after a hard one.`
      : say`All of this week's workouts are done, so rest or move gently.`,
    coachManages(planned.asker),
  );
};

/** The workout in the app has it still, until it stands in the profile. */
const sparesWhatWasTold = (asker: Asker) => {
  const { injuries } = traineeOfAsker({ ...asker, hurt: [] });
  const told = asker.hurt?.filter((part) => !injuries.includes(part)) ?? [];
  const parts = fact('injuries', 'What to spare', calledParts(told));
  return (
    told.length > 0 &&
    say`That spares your ${parts}. Enter it in your profile, under "Health & safety", and the workout in the app does, too.`
  );
};

/** With what it consists of, for whoever asks for nothing else. */
export const workoutInDetail: AnswerHandler = (asker) => {
  if (hasMissed(asker.question)) return planWeek(asker);
  const comingDay = ofComingDay(asker);
  const [running] = comingDay ? [] : runningSessions(asker);
  if (running) {
    const name = fact('running_workout', 'In progress', running.workoutName);
    return say`You are in the middle of ${name}. You can go on with it under Workouts.`;
  }
  const main = (nextWorkout(asker)?.exercises ?? []).filter(({ phase }) => phase === 'main');
  const names = main.map(({ exercise }) => exercise.name);
  return joinSayings(
    comingDay,
    workoutToday(asker),
    names.length > 0 && say`It has ${fact('next_exercises', 'Its exercises', names.join(', '))}.`,
    names.length > 0 && sparesWhatWasTold(asker),
  );
};

type Asks = ReturnType<typeof createPhraseMatcher>;
const always: Asks = () => true;

/**
 * What is asked of the plan, and what tells it. The first that has an answer holds. So what names a day comes before what names
 * none ("is Friday off?"), and a muscle, which many questions name by the way, behind them.
 */
const ANSWERS: [asks: Asks, answer: (planned: Planned) => Saying | undefined][] = [
  // Whoever was away names days that are over.
  [hasMissed, wholeWeek],
  [asksForToday, ({ asker }) => workoutInDetail(asker)],
  [always, ({ asker }) => ofComingDay(asker)],
  [(question) => asksForWorkouts(question) && asksForLeft(question), left],
  [asksForRest, daysOfRest],
  [asksForNextWeek, nextWeek],
  [asksForEnd, end],
  [always, nextForMuscle],
  [asksInSimpleWords, inSimpleWords],
  [asksForLeft, left],
  [always, wholeWeek],
];

export const planWeek: AnswerHandler = (asker) => {
  const next = nextOfPlan(asker);
  if (!next) return NO_PLAN;
  const { week } = next;
  if (!week || week.finished) return nextWorkoutOf(next);
  for (const [asks, answer] of ANSWERS) {
    const saying = asks(asker.question) ? answer({ ...next, week, asker }) : undefined;
    if (saying) return saying;
  }
  return undefined;
};
