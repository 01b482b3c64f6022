import { memberTraining } from '../../training/plan/memberTraining';
import { nextOfPlan } from '../../training/plan/nextOfPlan';
import { coachOfPlan } from '../../training/plan/planCoach';
import type { Answer, Asker } from '../asker';
import { type Fact, plain, type Saying, say, together } from '../say';
import { pastWeek } from './pastWeek';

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
  const manager: Fact = { kind: 'coach', label: 'Your coach', value: coach.fullName };
  return say`${manager} manages your plan, so please ask your coach before you change anything in it.`;
};

const nextWorkoutOf = ({
  workout,
  week,
  programComplete,
}: NonNullable<ReturnType<typeof nextOfPlan>>): Saying => {
  if (programComplete) return say`You have finished your program. Choose the next one under Workouts.`;
  if (!workout) return say`You have done all of this week's workouts. Rest, or move gently if you like.`;
  const name: Fact = { kind: 'next_workout', label: 'Next workout', value: workout.name };
  const minutes: Fact = {
    kind: 'workout_minutes',
    label: 'It takes',
    value: `${workout.durationMinutes} min`,
  };
  const day = week?.days.find(({ workoutId, done }) => !done && workoutId === workout.id);
  const isLater = week?.byWeekday && day?.weekday && !day.isToday;
  if (isLater && week.todayIsRest) {
    return say`Today is a day of rest in your plan. Next is ${name} on ${plain(WEEKDAYS[day.weekday!])}, about ${minutes}.`;
  }
  return isLater
    ? say`Next in your plan is ${name}, planned for ${plain(WEEKDAYS[day.weekday!])}. It takes about ${minutes}.`
    : say`Next in your plan is ${name}. It takes about ${minutes}.`;
};

export const workoutToday: Answer = (asker) => {
  const next = nextOfPlan(asker);
  return next ? nextWorkoutOf(next) : NO_PLAN;
};

/** With what it consists of, for whoever asks for nothing else. */
export const workoutInDetail: Answer = (asker) => {
  const id = nextOfPlan(asker)?.workout?.id;
  const rows = (id && memberTraining(asker).workout(id)?.exercises) || [];
  const names = rows.filter(({ phase }) => phase === 'main').map(({ exercise }) => exercise.name);
  const exercises: Fact = { kind: 'next_exercises', label: 'Its exercises', value: names.join(', ') };
  return together(workoutToday(asker), names.length > 0 && say`It has ${exercises}.`);
};

/** Each workout of the week under its day, so that "Why this?" reads like a plan. */
const daysOf = ({ week }: NonNullable<ReturnType<typeof nextOfPlan>>, isDone: boolean): Saying[] =>
  (week?.days ?? []).flatMap(({ weekday, kind, name, done }, index) => {
    if (kind !== 'workout' || done !== isDone) return [];
    const label = weekday ? WEEKDAYS[weekday] : `Day ${index + 1}`;
    const workout: Fact = { kind: 'planned_workout', label, value: name };
    return weekday ? say`${workout} on ${plain(label)}` : say`${workout}`;
  });

const listed = (sayings: Saying[]) =>
  sayings.reduce((before, next, index) =>
    index === sayings.length - 1 ? say`${before} and ${next}` : say`${before}, ${next}`,
  );

export const planWeek: Answer = (asker) => {
  const next = nextOfPlan(asker);
  if (!next) return NO_PLAN;
  const { program, week } = next;
  if (!week || week.finished) return nextWorkoutOf(next);
  const name: Fact = { kind: 'program', label: 'Your program', value: program.name };
  const number: Fact = {
    kind: 'program_week',
    label: 'Where you are',
    value: `week ${week.weekNumber} of ${week.totalWeeks}`,
  };
  const weeks = week.totalWeeks - week.weekNumber;
  const left: Fact = {
    kind: 'weeks_left',
    label: 'Left after it',
    value: `${weeks} more ${weeks === 1 ? 'week' : 'weeks'}`,
  };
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

export const changePlan: Answer = (asker) =>
  coachManages(asker) ??
  say`You can choose another program under Workouts, and your training days, your equipment and the length of a workout in the workout settings. I can't change your plan from here.`;

export const howItGoes: Answer = (asker) => {
  const { count, workouts, before } = pastWeek(asker);
  return count
    ? together(
        say`You have done ${workouts} in the past week, after ${before} in the one before.`,
        planWeek(asker),
      )
    : together(
        say`You haven't logged a workout in the past week, and ${before} in the one before.`,
        workoutToday(asker),
      );
};
