import { addDays } from '../../../../src/lib/dates/calendarDates';
import { SLEEP_NEED_HOURS } from '../../../../src/lib/health/sleepNeed';
import { meanOf } from '../../../../src/lib/meanOf';
import { minutesAfter } from '../../../frame/clock';
import { memberDays } from '../../../frame/memberDays';
import { mayUseHealth } from '../../../health/healthConsent';
import { healthDays } from '../../../health/healthDays';
import { duration } from '../../../health/weekInsight';
import { memberTraining } from '../../../training/plan/memberTraining';
import { mustGoEasy } from '../../../training/workout/trainee';
import type { Answer, Asker } from '../../asker';
import { whetherItSays } from '../../question';
import { fact, plain, type Saying, say, together } from '../../say';
import { asksOverTime } from '../time/askedOf';
import { overTime } from '../time/overTime';
import { pastWorkouts } from '../time/pastWorkouts';
import { isOneDay, stretchMeant } from '../time/stretchMeant';
import { coachManages, workoutToday } from '../training/plan';
import { BODY_FIGURES } from './bodyFigures';
import { ownFigure } from './ownFigure';

const WITHDRAWN = say`You have taken back your consent to the use of your health data, so I don't look at your sleep or at how you recover.`;

/** Of the last days, today last: none for members who don't want them to be used. */
const readings = ({ db, member, today }: Asker, days: number) =>
  mayUseHealth(db, member().id) ? healthDays(db, member().id, today(member()), days) : null;

const WHAT_TO_DO = {
  ready: say`You can train as planned.`,
  moderate: say`You can train today. Take it a little easier if you feel tired.`,
  rest: say`Rest today, or take an easy walk. Your workout can wait.`,
};

type Told = { isTired: boolean; saying: Saying; whatToDo?: Saying };

/** As the Recovery tab has it, with what follows from it. */
const scoreToday = (asker: Asker): Told => {
  const days = readings(asker, 1);
  if (!days) return { isTired: false, saying: WITHDRAWN };
  const { score, band, summary } = days[0]?.readiness ?? {};
  if (score == null || !band) {
    const saying = say`I can't tell how well you have recovered today. Log how you slept and how you feel under Recovery, or connect a watch.`;
    return { isTired: false, saying };
  }
  const recovery = fact('recovery_score', 'Recovery score today', `${score}`);
  const saying = say`Your recovery score today is ${recovery}. ${plain(summary ?? '')}`;
  return { isTired: band === 'rest', saying, whatToDo: WHAT_TO_DO[band] };
};

const readinessToday = (asker: Asker): Saying => {
  const { saying, whatToDo } = scoreToday(asker);
  return together(saying, whatToDo);
};

/** Today, or in the time that the question names. */
export const readiness: Answer = (asker) => {
  const stretch = stretchMeant(asker);
  const isPast = stretch && stretch.first < asker.today(asker.member());
  return isPast ? ownFigure('recovery')(asker) : readinessToday(asker);
};

/** What the score says, and what follows from today's. */
export const readinessMeaning: Answer = (asker) =>
  together(
    say`Your recovery score tells from zero to a hundred how rested your body is. It comes from your sleep, your heart rate and its variability, your energy and how sore you are, held against what is usual for you. From seventy on, train as planned; from forty on, take it a little easier; below that, rest.`,
    readinessToday(asker),
  );

const NOTHING_LOST = say`If you feel worn out, rest all the same: you lose nothing in a day.`;

const TOLD_HOURS = /\b([0-5])(?:\.\d)? ?(?:hours?|hrs?|h|ghante?|ghanta)\b/i;

/** From so many on, a day of rest does more good than a workout. */
const MANY_DAYS = 5;

/** How many days they have trained without a break, up to yesterday. */
const daysInARow = ({ db, member, today }: Asker) => {
  const trained = new Set(db.workoutSessions.completedDates(member().id).map(({ date }) => date));
  let days = 0;
  while (trained.has(addDays(today(member()), -1 - days))) days += 1;
  return days;
};

const isSore = whetherItSays({
  english: 'sore, pain, ache, stiff, hurt',
  hindi: 'dard, dukh, akad',
});
const sleptBadly = whetherItSays({
  english:
    'slept badly, slept late, bad night, bad sleep, no sleep, didnt sleep, woke up times, woke me, kept me awake, barely slept, hardly slept',
  hindi: 'neend nahi, soya nahi, soyi nahi, der se soya, der se soyi',
});
const asksToSkip = whetherItSays({
  english: 'skip, day off, allowed, deserve, bunk, excused',
  hindi: 'chhutti, chutti, chhod',
});
const hasDrunk = whetherItSays({
  english: 'beer, whisky, whiskey, rum, vodka, wine, drinks, drank, hangover, hungover, alcohol',
  hindi: 'peg, daaru, daru, sharab',
});

export const restDay: Answer = (asker) => {
  const { question } = asker;
  if (isSore(question)) return soreMuscles(asker);
  if (hasDrunk(question)) {
    return say`Drink enough water and eat something first. If you feel clear in the head, a light workout or a walk is fine today; if not, rest, and train tomorrow.`;
  }
  // Whoever has hardly slept knows it before any device does.
  if (TOLD_HOURS.test(question.text)) {
    return say`Yes, rest today, or only take a walk: after so short a night you lift less and hurt yourself more easily. The workout waits until tomorrow.`;
  }
  if (sleptBadly(question)) return together(WHAT_TO_DO.moderate, workoutToday(asker), NOTHING_LOST);
  const { isTired, saying, whatToDo } = scoreToday(asker);
  const { span, count, workouts } = pastWorkouts(asker);
  const days = daysInARow(asker);
  const isDue = days >= MANY_DAYS;
  if (!isDue && asksToSkip(question)) {
    return together(
      say`Yes, take the day off if you feel like it: you lose nothing in a day, and your workout waits.`,
      saying,
      count > 0 && say`You have done ${workouts} in the past ${plain(span)}.`,
    );
  }
  return together(
    isDue
      ? say`Rest today: you have trained ${fact('days_in_a_row', 'Trained in a row', `${days} days`)} in a row.`
      : whatToDo,
    saying,
    !isDue && count > 0 && say`You have done ${workouts} in the past ${plain(span)}.`,
    isTired || isDue ? coachManages(asker) : workoutToday(asker),
    mustGoEasy(memberTraining(asker).trainee) && say`Keep it gentle, and rest whenever you like.`,
    !isDue && NOTHING_LOST,
  );
};

export const recoverFaster: Answer = (asker) =>
  together(
    say`What helps most is sleep, then enough to eat and drink, and an easy walk on days without training.`,
    readinessToday(asker),
  );

export const soreMuscles: Answer = (asker) =>
  together(
    say`Sore muscles are normal for some days after unusual training. Move them lightly today, with a walk or easy stretches, and train other ones until they feel better. If it is sharp, in a joint or lasts longer than a week, see a doctor.`,
    scoreToday(asker).saying,
  );

const FEWEST_NIGHTS = 3;

export const sleepAndTraining: Answer = (asker) => {
  if (stretchMeant(asker)) return ownFigure('sleep')(asker);
  const days = readings(asker, 7);
  const nights = days?.flatMap(({ sleepHours }) => sleepHours ?? []) ?? [];
  const need = fact('sleep_need', 'Good for most adults', duration(SLEEP_NEED_HOURS));
  const slept = () => {
    if (!days) return WITHDRAWN;
    if (nights.length < FEWEST_NIGHTS) {
      return say`I know too few of your nights to say more. Log them under Recovery, or connect a watch.`;
    }
    const mean = fact('sleep_mean', 'Your sleep this week', duration(meanOf(nights)));
    return say`You have slept ${mean} a night this week.`;
  };
  return together(
    say`While you sleep, your muscles recover and grow. After short nights you tire sooner. About ${need} a night are good for most adults.`,
    slept(),
    say`Go to bed at the same time each day, and leave coffee and hard training out of the evening.`,
  );
};

const asksWhen = whetherItSays({
  english:
    'what time, how late did, how early did, when do i, when did i sleep, when did i go, when did i fall, bedtime',
  hindi: 'kitne baje, kab soya, kab soyi',
});

const isUsual = whetherItSays({ english: 'usual, usually, normally, average, mostly', hindi: 'roz, aksar' });
const asksForEnd = whetherItSays({
  english: 'get up, wake up, woke up, wake, up at',
  hindi: 'uthta, uthti, utha',
});
const asksIfEnough = whetherItSays({
  english: 'enough, should, need, too little, too much, bad, good, ok',
  hindi: 'kaafi, kafi, chahiye, theek, thik, kam',
});
const TWO_WEEKS = 14;
const USUAL_DAYS = 28;
const A_DAY = 24 * 60;
const NOON = 12 * 60;

/** When they fell asleep or woke up: on the night in question, or on the mean of the past two weeks. */
const sleepTimes = (asker: Asker, lastDate: string): Saying => {
  const { db, member, question } = asker;
  const { offset } = memberDays(member());
  const isEnd = asksForEnd(question);
  const nights = healthDays(db, member().id, lastDate, isUsual(question) ? TWO_WEEKS : 1);
  const minutes = nights.flatMap(({ sleepStart, sleepEnd }) => {
    const moment = isEnd ? sleepEnd : sleepStart;
    const local = moment && minutesAfter(new Date(moment), -offset);
    // Counted from noon, an evening and the hours after midnight lie side by side.
    return local ? (local.getUTCHours() * 60 + local.getUTCMinutes() + NOON) % A_DAY : [];
  });
  if (!minutes.length) return say`I don't know when you ${plain(isEnd ? 'woke up' : 'fell asleep')} then.`;
  const time = Math.round(meanOf(minutes) + NOON) % A_DAY;
  const clock = `${Math.floor(time / 60)}:${String(time % 60).padStart(2, '0')}`;
  const did = isEnd ? 'woke up' : 'fell asleep';
  return minutes.length > 1
    ? say`In the past two weeks you ${plain(did)} at about ${fact('sleep_time', 'On average', clock)}.`
    : say`You ${plain(did)} at ${fact('sleep_time', 'That night', clock)}.`;
};

/** Last night, or what the question says of other nights. */
export const lastNight: Answer = (asker) => {
  const { db, member, today, question } = asker;
  if (!mayUseHealth(db, member().id)) return WITHDRAWN;
  const date = today(member());
  const stretch = stretchMeant(asker);
  // "Kal raat" and "yesterday" are the night that ended today.
  const isLastNight = stretch
    ? isOneDay(stretch) && stretch.first >= addDays(date, -1)
    : !asksOverTime(asker);
  if (asksWhen(question)) return sleepTimes(asker, isLastNight || !stretch ? date : stretch.last);
  if (!isLastNight) return ownFigure('sleep')(asker);
  const night = healthDays(db, member().id, date, 1)[0];
  if (night?.sleepHours == null) {
    return say`I don't know how you slept last night. Log it under Recovery, or connect a watch.`;
  }
  const slept = fact('sleep_last_night', 'Sleep last night', duration(night.sleepHours));
  const earlier = healthDays(db, member().id, addDays(date, -1), USUAL_DAYS).flatMap(
    ({ sleepHours }) => sleepHours ?? [],
  );
  const stage = (['deepSleep', 'remSleep'] as const).find((name) => BODY_FIGURES[name].isNamed(question));
  return together(
    !!stage &&
      overTime(asker, BODY_FIGURES[stage].of(asker), { first: date, last: date, called: 'last night' }),
    say`You slept ${slept} last night.`,
    asksIfEnough(question) && say`Seven to nine hours are right for most adults.`,
    earlier.length >= FEWEST_NIGHTS &&
      say`Your usual is ${fact('sleep_usual', 'Usual sleep', duration(meanOf(earlier)))}.`,
    readinessToday(asker),
  );
};
