import { LONGEST_WORKOUT_MINUTES } from '../../../../src/lib/training/longestWorkout';
import { mayTrainHarder } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { joinSayings, plainSaying, type Saying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { weekdayName } from '../time/dayInWords';
import { comingDayMeant } from '../time/dayMeant';
import { KEEP_IT_COMFORTABLE } from './exercises';
import { exerciseNamed } from './namedExercise';
import { coachManages, workoutToday } from './plan';
import { somethingInstead } from './sparing';

const HOURS_OPEN = plainSaying(`${LONGEST_WORKOUT_MINUTES / 60}`);

const DAYS = say`To train on other days, open Workouts, tap the sliders at the top and choose them: they hold from the next week of your plan.`;

/** A program that is only begun stands beside the plan, which goes on. */
const OTHER_PROGRAM = say`To change to another program, open Workouts, stop yours in "My Programs" and do a workout of one that you find in "Programs": that is your plan from then on.`;

const EASIER = say`Take less weight, and do one set fewer of each exercise: your next workout starts from there. If that doesn't help, try another program. ${OTHER_PROGRAM}`;

/** What members want to be different, and where they do it themselves. The first that a question names holds. */
const CHANGES: [
  isMeant: ReturnType<typeof createPhraseMatcher>,
  answer: (asker: Asker) => Saying | undefined,
][] = [
  [
    createPhraseMatcher({
      english: 'two parts, half now, split the workout, split it, later today, rest of it later',
      hindi: 'aadha abhi',
    }),
    () =>
      say`Yes. Leave the workout after the first half, and go on within ${HOURS_OPEN} hours of your last set. After that it ends by itself, with what you have logged.`,
  ],
  [
    createPhraseMatcher({
      english: 'shorter, short, minutes, too long, duration, longer, session length',
      hindi: 'chhota, lamba, lambi',
    }),
    () =>
      say`Open Workouts, tap the sliders at the top and choose your "Preferred Duration". Your workouts then fit into it.`,
  ],
  [
    createPhraseMatcher({
      english:
        'move, shift, postpone, other order, swap leg, swap arm, swap chest, swap back, tomorrow, swap monday, swap tuesday, another day, cancel, skip today, skip todays, put workout on, do it on',
      hindi: 'kal kar, parso kar',
    }),
    (asker) => {
      const day = comingDayMeant(asker);
      return joinSayings(
        day
          ? say`Yes: simply do it on ${plainSaying(weekdayName(day))}. You can do the workouts of a week on any of its days, so there is nothing to move.`
          : say`Simply do it on another day: you can do the workouts of a week on any of its days, so there is nothing to move.`,
        workoutToday(asker),
      );
    },
  ],
  [
    createPhraseMatcher({
      english: 'day, days, weekend, monday, tuesday, wednesday, thursday, friday, saturday, sunday, schedule',
      hindi: 'din, somvar, mangalvar, budhvar, guruvar, shukravar, shanivar, ravivar',
    }),
    () => DAYS,
  ],
  [
    createPhraseMatcher({
      english: 'easier, lighter, make it easy, too hard, too tough, too much, too difficult',
      hindi: 'easy karo, easy kar do, aasan karo, aasan kar do, halka',
    }),
    () => EASIER,
  ],
  [
    createPhraseMatcher({ english: 'harder, tougher, challenging, easy, boring', hindi: 'aasan' }),
    (asker) =>
      asker.hurt?.length || !mayTrainHarder(trainingOfAsker(asker).trainee)
        ? KEEP_IT_COMFORTABLE
        : say`Take a little more weight, or go on for a few repetitions more: your next workout starts from there. If it stays too easy, try another program. ${OTHER_PROGRAM}`,
  ],
  [createPhraseMatcher({ english: 'hard, tough, difficult', hindi: 'mushkil, kathin' }), () => EASIER],
  [
    createPhraseMatcher({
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
export const changePlan: AnswerHandler = (asker) => {
  const byCoach = coachManages(asker);
  if (byCoach) return byCoach;
  if (exerciseNamed(asker.question.stems, trainingOfAsker(asker).trainee)) {
    return joinSayings(
      somethingInstead(asker),
      say`To exchange one, start the workout and tap "Pain or equipment busy?" at the bottom.`,
    );
  }
  const { text } = asker.question;
  if (WANTS_MORE.test(text) && STANDS_BESIDE.test(text)) return BESIDE_THE_PLAN;
  const change = CHANGES.find(([isMeant]) => isMeant(asker.question));
  return change?.[1](asker) ?? ANYTHING_ELSE;
};
