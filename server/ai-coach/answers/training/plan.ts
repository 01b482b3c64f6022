import type { GOAL_OPTIONS } from '../../../../src/lib/account/assessmentOptions';
import { weekdayIndex } from '../../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS } from '../../../../src/lib/dates/weekdays';
import { choosePlan } from '../../../training/plan/choosePlan';
import { memberTraining } from '../../../training/plan/memberTraining';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import { coachOfPlan } from '../../../training/plan/planCoach';
import type { Answer, Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { fact, listed, plain, type Saying, say, together } from '../../say';
import { weekdayName } from '../time/dayInWords';
import { comingDayMeant } from '../time/dayMeant';
import { pastWorkouts } from '../time/pastWorkouts';

const WEEKDAYS = {
  mon: 'Monday',
  tue: 'Tuesday',
  wed: 'Wednesday',
  thu: 'Thursday',
  fri: 'Friday',
  sat: 'Saturday',
  sun: 'Sunday',
};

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
  const day = week?.days.find(({ workoutId, done }) => !done && workoutId === workout.id);
  if (!week?.byWeekday || !day?.weekday || day.isToday) {
    return say`Next in your plan is ${name}. It takes about ${minutes}.`;
  }
  return week.todayIsRest
    ? say`Today is a day of rest in your plan. Next is ${name} on ${plain(WEEKDAYS[day.weekday])}, about ${minutes}.`
    : say`Next in your plan is ${name}, planned for ${plain(WEEKDAYS[day.weekday])}. It takes about ${minutes}.`;
};

export const workoutToday: Answer = (asker) => {
  const next = nextOfPlan(asker);
  return next ? nextWorkoutOf(next) : NO_PLAN;
};

/** The main ones of the next workout. */
export const nextExercises = (asker: Asker) => {
  const id = nextOfPlan(asker)?.workout?.id;
  const rows = (id && memberTraining(asker).workout(id)?.exercises) || [];
  return rows.filter(({ phase }) => phase === 'main').map(({ exercise }) => exercise.name);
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
  const date = comingDayMeant(asker);
  const names = nextExercises(asker);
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
    const label = weekday ? WEEKDAYS[weekday] : `Day ${index + 1}`;
    const workout = fact('planned_workout', label, name);
    return weekday ? say`${workout} on ${plain(label)}` : say`${workout}`;
  });

export const planWeek: Answer = (asker) => {
  const next = nextOfPlan(asker);
  if (!next) return NO_PLAN;
  const { program, week } = next;
  if (!week || week.finished) return nextWorkoutOf(next);
  const name = fact('program', 'Your program', program.name);
  const number = fact('program_week', 'Where you are', `week ${week.weekNumber} of ${week.totalWeeks}`);
  const weeks = week.totalWeeks - week.weekNumber;
  const left = fact('weeks_left', 'Left after it', `${weeks} more ${weeks === 1 ? 'week' : 'weeks'}`);
  const [open, done] = [daysOf(next, false), daysOf(next, true)];
  return together(
    weeks > 0
      ? say`You are in ${number} of ${name}, with ${left} after it.`
      : say`You are in ${number} of ${name}, the last one.`,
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
  const [about] = description.split(/(?<=\.) /);
  return together(
    say`${program} suits that. ${plain(about!)} You find it under Workouts, in Programs.`,
    coachManages(asker),
  );
};

export const changePlan: Answer = (asker) =>
  coachManages(asker) ??
  say`You can choose another program under Workouts, and your training days, your equipment and the length of a workout in the workout settings. I can't change your plan from here.`;

/** How many exercises still make a workout. */
const SHORT = 3;

export const shortOfTime: Answer = (asker) => {
  const names = nextExercises(asker).slice(0, SHORT);
  if (!names.length) return workoutToday(asker);
  return say`Warm up, and do the first exercises of your next workout: ${fact('first_exercises', 'Its first exercises', names.join(', '))}. That counts. If you are often short of time, choose shorter workouts in the workout settings.`;
};

export const howItGoes: Answer = (asker) => {
  const { span, count, workouts, before } = pastWorkouts(asker);
  return count
    ? together(
        say`You have done ${workouts} in the past ${plain(span)}, after ${before} in the one before.`,
        planWeek(asker),
      )
    : together(
        say`You haven't logged a workout in the past ${plain(span)}, and ${before} in the one before.`,
        workoutToday(asker),
      );
};
