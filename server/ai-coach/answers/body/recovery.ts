import { addDays } from '../../../../src/lib/dates/calendarDates';
import { mayUseHealth } from '../../../health/healthConsent';
import { healthDays } from '../../../health/healthDays';
import { trainingStreak } from '../../../training/trainingStreak';
import { mustGoEasy } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { trainingOfAsker } from '../../traineeOfAsker';
import { pastWorkouts } from '../time/pastWorkouts';
import { timeRangeNamed } from '../time/timeRangeNamed';
import { coachManages, workoutToday } from '../training/plan';
import { ownFigure } from './ownFigure';

export const WITHDRAWN = say`You have taken back your consent to the use of your health data, so I don't look at your sleep or at how you recover.`;

const WHAT_TO_DO = {
  ready: say`You can train as planned.`,
  moderate: say`You can train today. Take it a little easier if you feel tired.`,
  rest: say`Rest today, or take an easy walk. Your workout can wait.`,
};

/** How rested somebody is says nothing of an illness or a pregnancy. */
const ASK_HOW_MUCH = say`Ask your doctor how much you may train now, and rest while you have a fever.`;

type Told = { isTired: boolean; saying: Saying; whatToDo?: Saying };

/** As the Recovery tab has it, with what follows from it. */
const scoreToday = (asker: Asker): Told => {
  const { db, member, today } = asker;
  if (!mayUseHealth(db, member().id)) return { isTired: false, saying: WITHDRAWN };
  const { score, band, summary } = healthDays(db, member().id, today(member()), 1)[0]?.readiness ?? {};
  if (score == null || !band) {
    const saying = say`I can't tell how well you have recovered today. Log how you slept and how you feel under Recovery, or connect a watch.`;
    return { isTired: false, saying };
  }
  const recovery = fact('recovery_score', 'Recovery score today', `${score}`);
  const saying = say`Your recovery score today is ${recovery}. ${plainSaying(summary ?? '')}`;
  return {
    isTired: band === 'rest',
    saying,
    whatToDo: asker.hasToldOfIllness ? ASK_HOW_MUCH : WHAT_TO_DO[band],
  };
};

export const readinessToday = (asker: Asker): Saying => {
  const { saying, whatToDo } = scoreToday(asker);
  return joinSayings(saying, whatToDo);
};

/** Today, or in the time that the question names. */
export const readiness: AnswerHandler = (asker) => {
  const range = timeRangeNamed(asker);
  const isPast = range && range.first < asker.today(asker.member());
  return isPast ? ownFigure('recovery')(asker) : readinessToday(asker);
};

/** What the score says, and what follows from today's. */
export const readinessMeaning: AnswerHandler = (asker) =>
  joinSayings(
    say`Your recovery score tells from zero to a hundred how rested your body is. It comes from your sleep, your heart rate and its variability, your energy and how sore you are, held against what is usual for you. From seventy on, train as planned; from forty on, take it a little easier; below that, rest.`,
    readinessToday(asker),
  );

const NOTHING_LOST = say`If you feel worn out, rest all the same: you lose nothing in a day.`;

const TOLD_HOURS = /\b([0-5])(?:\.\d)? ?(?:hours?|hrs?|h|ghante?|ghanta)\b/i;

/** From so many on, a day of rest does more good than a workout. */
const MANY_DAYS = 5;

/** How many days they have trained without a break, up to yesterday. */
const daysInARow = (asker: Asker) => {
  const trained = new Set(trainingStreak(asker).dates);
  const today = asker.today(asker.member());
  let days = 0;
  while (trained.has(addDays(today, -1 - days))) days += 1;
  return days;
};

const isSore = createPhraseMatcher({
  english: 'sore, pain, ache, stiff, hurt',
  hindi: 'dard, dukh, akad',
});
const sleptBadly = createPhraseMatcher({
  english:
    'slept badly, slept late, bad night, bad sleep, no sleep, didnt sleep, woke up times, woke me, kept me awake, barely slept, hardly slept',
  hindi: 'neend nahi, soya nahi, soyi nahi, der se soya, der se soyi',
});
const AWAKE_UNTIL = /\b(?:slept|sleep|awake|up|bed|soya|soyi|so gaya)\b.{0,20}\b[1-5] ?(?:am|baje)\b/i;
const asksToSkip = createPhraseMatcher({
  english: 'skip, day off, allowed, deserve, bunk, excused',
  hindi: 'chhutti, chutti, chhod',
});
const hasDrunk = createPhraseMatcher({
  english: 'beer, whisky, whiskey, rum, vodka, wine, drinks, drank, hangover, hungover, alcohol',
  hindi: 'peg, daaru, daru, sharab',
});

export const restDay: AnswerHandler = (asker) => {
  const { question } = asker;
  if (asker.hasToldOfIllness) return ASK_HOW_MUCH;
  if (isSore(question)) return soreMuscles(asker);
  if (hasDrunk(question)) {
    return say`Drink enough water and eat something first. If you feel clear in the head, a light workout or a walk is fine today; if not, rest, and train tomorrow.`;
  }
  // Whoever has hardly slept knows it before any device does.
  if (TOLD_HOURS.test(question.text)) {
    return say`Rest today, or only take a walk: after so short a night you lift less and hurt yourself more easily. The workout waits until tomorrow.`;
  }
  if (sleptBadly(question) || AWAKE_UNTIL.test(question.text)) {
    return joinSayings(
      say`After a short night make it shorter and easier, or rest.`,
      workoutToday(asker),
      NOTHING_LOST,
    );
  }
  const { isTired, saying, whatToDo } = scoreToday(asker);
  const { span, count, workouts } = pastWorkouts(asker);
  const days = daysInARow(asker);
  const isDue = days >= MANY_DAYS;
  if (!isDue && asksToSkip(question)) {
    return joinSayings(
      say`Yes, take the day off if you feel like it: you lose nothing in a day, and your workout waits.`,
      saying,
      count > 0 && say`You have done ${workouts} in the past ${plainSaying(span)}.`,
    );
  }
  return joinSayings(
    isDue
      ? say`Rest today: you have trained ${fact('days_in_a_row', 'Trained in a row', `${days} days`)} in a row.`
      : whatToDo,
    saying,
    !isDue && count > 0 && say`You have done ${workouts} in the past ${plainSaying(span)}.`,
    isTired || isDue ? coachManages(asker) : workoutToday(asker),
    mustGoEasy(trainingOfAsker(asker).trainee) && say`Keep it gentle, and rest whenever you like.`,
    !isDue && NOTHING_LOST,
  );
};

export const recoverFaster: AnswerHandler = (asker) =>
  joinSayings(
    say`What helps most is sleep, then enough to eat and drink, and an easy walk on days without training.`,
    readinessToday(asker),
  );

export const soreMuscles: AnswerHandler = (asker) =>
  joinSayings(
    say`Sore muscles are normal for some days after unusual training. Move them lightly today, with a walk or easy stretches, and train other ones until they feel better. If it is sharp, in a joint or lasts longer than a week, see a doctor.`,
    scoreToday(asker).saying,
  );
