import { dayOfWorkout, hasGoneBy } from '../../../../src/lib/training/dayOfWorkout';
import { englishWeekday } from '../../../frame/englishDate';
import { nextOfPlan } from '../../../training/plan/nextOfPlan';
import { coachOfPlan } from '../../../training/plan/planCoach';
import type { Trainee } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { fact, plainSaying, type Saying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';

export const NO_PLAN = say`You have no plan at the moment. Choose a program under Workouts, and I can help you with it.`;

/** A plan that a coach manages is the coach's to change. */
export const coachManages = ({ db, member }: Asker): Saying | undefined => {
  const { coach } = coachOfPlan(db, member().id);
  if (!coach) return undefined;
  return say`${fact('coach', 'Your coach', coach.fullName)} manages your plan, so please ask your coach before you change anything in it.`;
};

export type Next = NonNullable<ReturnType<typeof nextOfPlan>>;

/** What is next, and when. */
export const nextWorkoutOf = ({ workout, week, programComplete }: Next): Saying => {
  if (programComplete) return say`You have finished your program. Choose the next one under Workouts.`;
  if (!workout) return say`You have done all of this week's workouts. Rest, or move gently if you like.`;
  const name = fact('next_workout', 'Next workout', workout.name);
  const minutes = fact('workout_minutes', 'It takes', `${workout.durationMinutes} min`);
  const day = week && dayOfWorkout(week.days, workout.id);
  if (week?.byWeekday && day?.isToday) return say`Your plan has ${name} today. It takes about ${minutes}.`;
  const weekday = week?.byWeekday && day && !hasGoneBy(week.days, day) && day.weekday;
  const [on, plannedFor] = weekday
    ? [` on ${englishWeekday(weekday)}`, `, planned for ${englishWeekday(weekday)}`]
    : ['', ''];
  return week?.byWeekday && week.todayIsRest
    ? say`Today is a day of rest in your plan. Next is ${name}${plainSaying(on)}, about ${minutes}.`
    : say`Next in your plan is ${name}${plainSaying(plannedFor)}. It takes about ${minutes}.`;
};

export const workoutToday: AnswerHandler = (asker) => {
  const next = nextOfPlan(asker);
  return next ? nextWorkoutOf(next) : NO_PLAN;
};

/** With its exercises, `forOnce` as `trainingOfAsker` has it. */
export const nextWorkout = (asker: Asker, forOnce?: Partial<Trainee>) => {
  const id = nextOfPlan(asker)?.workout?.id;
  return id ? trainingOfAsker(asker, forOnce).workout(id) : undefined;
};

/** What a program is, of all that is told about it. */
export const firstSentenceOf = (text: string) => text.split(/(?<=\.) /)[0]!;
