import type { GOAL_OPTIONS } from '../../../../src/lib/account/assessmentOptions';
import { addDays, weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../../src/lib/dates/weekdays';
import { dayOfWorkout } from '../../../../src/lib/training/dayOfWorkout';
import { englishWeekday } from '../../../frame/englishDate';
import { counted } from '../../../progress/insights/insight';
import { choosePlan } from '../../../training/plan/choosePlan';
import { memberTraining } from '../../../training/plan/memberTraining';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import { coachOfPlan } from '../../../training/plan/planCoach';
import type { Trainee } from '../../../training/workout/trainee';
import type { Answer, Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { fact, listed, plain, type Saying, say, together } from '../../say';
import { dayInWords, weekdayName } from '../time/dayInWords';
import { comingDayMeant } from '../time/dayMeant';
import { muscleNamed } from './muscles';

export const NO_PLAN = say`You have no plan at the moment. Choose a program under Workouts, and I can help you with it.`;

/** A plan that a coach manages is the coach's to change. */
export const coachManages = ({ db, member }: Asker): Saying | undefined => {
  const { coach } = coachOfPlan(db, member().id);
  if (!coach) return undefined;
  return say`${fact('coach', 'Your coach', coach.fullName)} manages your plan, so please ask your coach before you change anything in it.`;
};

type Next = NonNullable<ReturnType<typeof nextOfPlan>>;

const nextWorkoutOf = ({ workout, week, programComplete }: Next): Saying => {
  if (programComplete) return say`You have finished your program. Choose the next one under Workouts.`;
  if (!workout) return say`You have done all of this week's workouts. Rest, or move gently if you like.`;
  const name = fact('next_workout', 'Next workout', workout.name);
  const minutes = fact('workout_minutes', 'It takes', `${workout.durationMinutes} min`);
  const day = dayOfWorkout(week?.days ?? [], workout.id);
  if (week?.byWeekday && day?.isToday) return say`Your plan has ${name} today. It takes about ${minutes}.`;
  if (!week?.byWeekday || !day?.weekday || day.hasGoneBy) {
    return say`Next in your plan is ${name}. It takes about ${minutes}.`;
  }
  return week.todayIsRest
    ? say`Today is a day of rest in your plan. Next is ${name} on ${plain(englishWeekday(day.weekday))}, about ${minutes}.`
    : say`Next in your plan is ${name}, planned for ${plain(englishWeekday(day.weekday))}. It takes about ${minutes}.`;
};

export const workoutToday: Answer = (asker) => {
  const next = nextOfPlan(asker);
  return next ? nextWorkoutOf(next) : NO_PLAN;
};

/** With its exercises, `forOnce` as `memberTraining` has it. */
export const nextWorkout = (asker: Asker, forOnce?: Partial<Trainee>) => {
  const id = nextOfPlan(asker)?.workout?.id;
  return id ? memberTraining(asker, forOnce).workout(id) : undefined;
};

/** What the plan has for a coming day, where it has days. */
const plannedOn = (asker: Asker, date: string): Saying | undefined => {
  const week = nextOfPlan(asker)?.week;
  const weekday = WEEKDAY_KEYS[weekdayIndex(date)];
  const day = week?.byWeekday && week.days.find((each) => each.weekday === weekday);
  if (!day) return undefined;
  return day.kind === 'workout'
    ? say`On ${plain(weekdayName(date))} your plan has ${fact('planned_workout', weekdayName(date), day.name)}.`
    : say`${plain(weekdayName(date))} is a day of rest in your plan.`;
};

/** With what it consists of, for whoever asks for nothing else. */
export const workoutInDetail: Answer = (asker) => {
  if (hasMissed(asker.question)) return planWeek(asker);
  const date = comingDayMeant(asker);
  const main = (nextWorkout(asker)?.exercises ?? []).filter(({ phase }) => phase === 'main');
  const names = main.map(({ exercise }) => exercise.name);
  return together(
    date ? plannedOn(asker, date) : undefined,
    workoutToday(asker),
    names.length > 0 && say`It has ${fact('next_exercises', 'Its exercises', names.join(', '))}.`,
  );
};

/** Each workout of the week under its day, so that "Why this?" reads like a plan. */
const daysOf = ({ week }: Next, isDone: boolean): Saying[] =>
  (week?.days ?? []).flatMap(({ weekday, kind, name, done }, index) => {
    if (kind !== 'workout' || done !== isDone) return [];
    const label = weekday ? englishWeekday(weekday) : `Day ${index + 1}`;
    const workout = fact('planned_workout', label, name);
    return weekday ? say`${workout} on ${plain(label)}` : say`${workout}`;
  });

const leftOf = (next: Next): Saying => {
  const open = daysOf(next, false);
  return open.length
    ? say`Still open this week: ${listed(open)}.`
    : say`None: all of this week's workouts are done.`;
};

const asksForWorkouts = whetherItSays({ english: 'workout, session' });
const asksForRest = whetherItSays({ english: 'rest, off', hindi: 'aaram, chhutti, chutti' });
const asksForEnd = whetherItSays({
  english: 'weeks left, weeks more, over, end, ends, finish, how long, how many weeks, which week, what week',
  hindi: 'khatam, kitne hafte, kaunsa hafta, bache',
});
const asksForNextWeek = whetherItSays({ english: 'next week, week after', hindi: 'agle hafte, agla hafta' });
const isToday = whetherItSays({ english: 'today, tonight', hindi: 'aaj' });
export const asksForLeft = whetherItSays({
  english: 'left this week, to go, remaining, still have to, workouts left, sessions left',
  hindi: 'baki, baaki, aur kitne',
});
const asksInSimpleWords = whetherItSays({
  english: 'simple words, explain, what is my plan about, idea behind',
  hindi: 'samjhao, samjha do',
});
const hasMissed = whetherItSays({
  english: 'miss, missed, skipped, could not, away, continue, too late',
  hindi: 'chhoot, chhut, nahi gaya, nahi gayi, reh gaya',
});

/** The next open workout of the week that trains some muscles. */
const nextFor = (asker: Asker, next: Next): Saying | undefined => {
  const muscle = muscleNamed(asker);
  const trains = (workoutId: string | null) =>
    !!workoutId &&
    memberTraining(asker)
      .workout(workoutId)
      ?.exercises.some(({ phase, exercise }) => phase === 'main' && exercise.muscleGroup === muscle?.group);
  const day = muscle && next.week?.days.find(({ done, workoutId }) => !done && trains(workoutId));
  if (!day) return undefined;
  const workout = fact('planned_workout', `Next for your ${muscle.name}`, day.name);
  return day.weekday
    ? say`Next for your ${plain(muscle.name)} is ${workout} on ${plain(englishWeekday(day.weekday))}.`
    : say`Next for your ${plain(muscle.name)} is ${workout}.`;
};

const firstSentenceOf = (text: string) => text.split(/(?<=\.) /)[0]!;

/** What the question asks of the plan: a day, the days of rest, how long it goes on, or the whole week. */
export const planWeek: Answer = (asker) => {
  const next = nextOfPlan(asker);
  if (!next) return NO_PLAN;
  const { program, week } = next;
  if (!week || week.finished) return nextWorkoutOf(next);
  const { question } = asker;
  if (isToday(question) && !hasMissed(question)) return workoutInDetail(asker);
  const name = fact('program', 'Your program', program.name);
  const number = fact('program_week', 'Where you are', `week ${week.weekNumber} of ${week.totalWeeks}`);
  const weeks = week.totalWeeks - week.weekNumber;
  const left = fact('weeks_left', 'Left after it', counted(weeks, 'more week'));
  const where =
    weeks > 0
      ? say`You are in ${number} of ${name}, with ${left} after it.`
      : say`You are in ${number} of ${name}, the last one.`;
  if (!hasMissed(question)) {
    const date = comingDayMeant(asker);
    const ofDay = date && plannedOn(asker, date);
    if (ofDay) return ofDay;
    if (asksForWorkouts(question) && asksForLeft(question)) return leftOf(next);
    const rests = week.days.flatMap(({ kind, weekday }) =>
      kind === 'rest' && weekday ? englishWeekday(weekday) : [],
    );
    if (asksForRest(question) && rests.length) {
      return say`Your days of rest are ${fact('rest_days', 'Days of rest', rests.join(', '))}.`;
    }
    if (asksForNextWeek(question)) {
      const coming = next.course.nextDays.flatMap(({ kind, name: called, weekday }) =>
        kind === 'workout' ? [weekday ? `${called} on ${englishWeekday(weekday)}` : called] : [],
      );
      if (coming.length) return say`Next week has ${fact('next_week', 'Next week', coming.join(', '))}.`;
    }
    if (asksForEnd(question)) {
      const last = addDays(next.course.weekBegan, (weeks + 1) * WEEKDAY_KEYS.length - 1);
      return together(
        where,
        say`Its last week ends ${fact('program_end', 'Its last week ends', dayInWords(asker, last))}.`,
      );
    }
    const ofMuscle = nextFor(asker, next);
    if (ofMuscle) return ofMuscle;
    if (muscleNamed(asker)?.group === 'Cardio') {
      return together(
        say`Your plan has no running or other cardio this week. Add some on a day of rest or after a workout, if you like.`,
        leftOf(next),
      );
    }
  }
  if (asksInSimpleWords(question)) {
    const { daysPerWeek } = memberTraining(asker).trainee;
    return together(
      plain(firstSentenceOf(program.description)),
      !!daysPerWeek &&
        say`You train on ${fact('days_per_week', 'Training days in a week', counted(daysPerWeek, 'day'))} a week, a little harder as you get stronger, and rest on the others.`,
      where,
    );
  }
  if (asksForLeft(question)) return leftOf(next);
  const [open, done] = [daysOf(next, false), daysOf(next, true)];
  return together(
    where,
    done.length > 0 && say`This week you have done ${listed(done)}.`,
    open.length > 0
      ? say`Still open: ${listed(open)}. If you miss a day, simply go on with the next workout, and keep a day of rest after a hard one.`
      : say`All of this week's workouts are done, so rest or move gently.`,
    coachManages(asker),
  );
};

/** What members want of a program, with the goal that it is made for. */
const WISHES: [goal: (typeof GOAL_OPTIONS)[number], isNamed: ReturnType<typeof whetherItSays>][] = [
  [
    'Improve Endurance',
    whetherItSays({
      english:
        'run, running, marathon, 5k, 10k, km, endurance, stamina, cycling, trek, trekking, hike, hiking',
      hindi: 'daud',
    }),
  ],
  ['Lose Weight', whetherItSays({ english: 'lose, loss, fat, slim, belly', hindi: 'patla, wajan kam' })],
  ['Build Muscle', whetherItSays({ english: 'muscle, strength, strong, bulk', hindi: 'taakat, body bana' })],
  ['Increase Flexibility', whetherItSays({ english: 'flexible, flexibility, yoga, mobility, stretch' })],
  ['Reduce Stress', whetherItSays({ english: 'stress, calm, relax' })],
  ['Sports Performance', whetherItSays({ english: 'football, cricket, sport, badminton, tennis' })],
];

const isNext = whetherItSays({ english: 'after, next, other, another', hindi: 'baad, agla' });

/** By what the question names, else by the member's own goals. */
export const whichProgram: Answer = (asker) => {
  const { trainee } = memberTraining(asker);
  const named = WISHES.filter(([, isNamed]) => isNamed(asker.question)).map(([goal]) => goal);
  const next = nextOfPlan(asker);
  const current = next?.program.id ?? '';
  const isOver = next?.programComplete || isNext(asker.question);
  const choice = choosePlan(named.length ? { ...trainee, goals: named } : trainee, isOver ? [current] : []);
  if (!choice) return NO_PLAN;
  const { id, name, description } = choice.program;
  const program = fact('program', 'Program for that', name);
  if (id === current) return say`${program} suits that best, and you are following it already.`;
  return together(
    say`${program} suits that. ${plain(firstSentenceOf(description))} You find it under Workouts, in Programs.`,
    coachManages(asker),
  );
};
