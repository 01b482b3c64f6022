import { LONGEST_WORKOUT_MINUTES } from '../../../../src/lib/training/longestWorkout';
import { mayTrainHarder } from '../../../training/workout/trainee';
import type { Answer, Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { plain, type Saying, say, together } from '../../say';
import { trainingWhoAsks } from '../../traineeWhoAsks';
import { weekdayName } from '../time/dayInWords';
import { comingDayMeant } from '../time/dayMeant';
import { KEEP_IT_COMFORTABLE } from './exercises';
import { exerciseNamed } from './namedExercise';
import { coachManages, workoutToday } from './plan';
import { somethingInstead } from './sparing';

const HOURS_OPEN = plain(`${LONGEST_WORKOUT_MINUTES / 60}`);

const DAYS = say`To train on other days, open Workouts, tap the sliders at the top and choose them: they hold from the next week of your plan.`;

/** A program that is only begun stands beside the plan, which goes on. */
const OTHER_PROGRAM = say`To change to another program, open Workouts, stop yours in "My Programs" and do a workout of one that you find in "Programs": that is your plan from then on.`;

const EASIER = say`Take less weight, and do one set fewer of each exercise: your next workout starts from there. If that doesn't help, try another program. ${OTHER_PROGRAM}`;

/** What members want to be different, and where they do it themselves. The first that a question names holds. */
const CHANGES: [isMeant: ReturnType<typeof whetherItSays>, answer: (asker: Asker) => Saying | undefined][] = [
  [
    whetherItSays({
      english: 'two parts, half now, split the workout, split it, later today, rest of it later',
      hindi: 'aadha abhi',
    }),
    () =>
      say`Yes. Leave the workout after the first half, and go on within ${HOURS_OPEN} hours of your last set. After that it ends by itself, with what you have logged.`,
  ],
  [
    whetherItSays({
      english: 'shorter, short, minutes, too long, duration, longer, session length',
      hindi: 'chhota, lamba, lambi',
    }),
    () =>
      say`Open Workouts, tap the sliders at the top and choose your "Preferred Duration". Your workouts then fit into it.`,
  ],
  [
    whetherItSays({
      english:
        'move, shift, postpone, other order, swap leg, swap arm, swap chest, swap back, tomorrow, swap monday, swap tuesday, another day, cancel, skip today, skip todays, put workout on, do it on',
      hindi: 'kal kar, parso kar',
    }),
    (asker) => {
      const day = comingDayMeant(asker);
      return together(
        day
          ? say`Yes: simply do it on ${plain(weekdayName(day))}. You can do the workouts of a week on any of its days, so there is nothing to move.`
          : say`Simply do it on another day: you can do the workouts of a week on any of its days, so there is nothing to move.`,
        workoutToday(asker),
      );
    },
  ],
  [
    whetherItSays({
      english: 'day, days, weekend, monday, tuesday, wednesday, thursday, friday, saturday, sunday, schedule',
      hindi: 'din, somvar, mangalvar, budhvar, guruvar, shukravar, shanivar, ravivar',
    }),
    () => DAYS,
  ],
  [
    whetherItSays({
      english: 'easier, lighter, make it easy, too hard, too tough, too much, too difficult',
      hindi: 'easy karo, easy kar do, aasan karo, aasan kar do, halka',
    }),
    () => EASIER,
  ],
  [
    whetherItSays({ english: 'harder, tougher, challenging, easy, boring', hindi: 'aasan' }),
    (asker) =>
      asker.hurt?.length || !mayTrainHarder(trainingWhoAsks(asker).trainee)
        ? KEEP_IT_COMFORTABLE
        : say`Take a little more weight, or go on for a few repetitions more: your next workout starts from there. If it stays too easy, try another program. ${OTHER_PROGRAM}`,
  ],
  [whetherItSays({ english: 'hard, tough, difficult', hindi: 'mushkil, kathin' }), () => EASIER],
  [
    whetherItSays({
      english: 'gym, home, equipment, dumbbell, barbell, machine, band, bench',
      hindi: 'ghar',
    }),
    () =>
      say`Open Workouts, tap the sliders at the top and choose the equipment that you have. Your plan then goes by it.`,
  ],
];

const WANTS_MORE = /\b(?:add|put|include|more|daal|dal do|chahiye)\b/i;
const STANDS_BESIDE = /\b(?:cardio|run(?:ning)?|yoga|abs|stretch\w*|cycling|swim\w*)\b/i;
const BESIDE_THE_PLAN = say`Do it beside your plan: runs and rides start under Workouts, in "Tools", yoga stands under Recovery, and your own exercises you put together as a routine. Another program may have more of it. ${OTHER_PROGRAM}`;

const ANYTHING_ELSE = say`I can't change your plan from here. Your training days, your equipment and the length of a workout you choose under Workouts, with the sliders at the top. ${OTHER_PROGRAM}`;

/** How the member makes it different, and for an exercise what could stand in for it. */
export const changePlan: Answer = (asker) => {
  const byCoach = coachManages(asker);
  if (byCoach) return byCoach;
  if (exerciseNamed(asker.question.stems, trainingWhoAsks(asker).trainee)) {
    return together(
      somethingInstead(asker),
      say`To exchange one, start the workout and tap "Pain or equipment busy?" at the bottom.`,
    );
  }
  const { text } = asker.question;
  if (WANTS_MORE.test(text) && STANDS_BESIDE.test(text)) return BESIDE_THE_PLAN;
  const change = CHANGES.find(([isMeant]) => isMeant(asker.question));
  return change?.[1](asker) ?? ANYTHING_ELSE;
};
