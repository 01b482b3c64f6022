import { addDays } from '../../../../src/lib/dates/calendarDates';
import { besideFirst } from '../../../../src/lib/health/besideFirst';
import { SLEEP_NEED_HOURS } from '../../../../src/lib/health/sleepNeed';
import { meanOf } from '../../../../src/lib/meanOf';
import { addMinutes } from '../../../frame/clock';
import { memberCalendar } from '../../../frame/memberCalendar';
import { mayUseHealth } from '../../../health/healthConsent';
import { healthDays } from '../../../health/healthDays';
import { duration } from '../../../health/weekInsight';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { asksOverTime } from '../time/askedOf';
import { weekdayName } from '../time/dayInWords';
import { tellOverTime } from '../time/tellOverTime';
import { isOneDay, timeRangeNamed } from '../time/timeRangeNamed';
import { A_DAY, timeOfDay } from './bedtime';
import { BODY_FIGURES } from './bodyFigures';
import { ownFigure } from './ownFigure';
import { readinessToday, WITHDRAWN } from './recovery';

const FEWEST_NIGHTS = 3;
const A_WEEK = 7;

/** In each night that is known, of so many up to a date. */
const hoursSlept = ({ db, member }: Asker, lastDate: string, nights: number) =>
  healthDays(db, member().id, lastDate, nights).flatMap(({ sleepHours }) => sleepHours ?? []);

export const sleepAndTraining: AnswerHandler = (asker) => {
  if (timeRangeNamed(asker)) return ownFigure('sleep')(asker);
  const { db, member, today } = asker;
  const need = fact('sleep_need', 'Good for most adults', duration(SLEEP_NEED_HOURS));
  const slept = () => {
    if (!mayUseHealth(db, member().id)) return WITHDRAWN;
    const nights = hoursSlept(asker, today(member()), A_WEEK);
    if (nights.length < FEWEST_NIGHTS) {
      return say`I know too few of your nights to say more. Log them under Recovery, or connect a watch.`;
    }
    const mean = fact('sleep_mean', 'Your sleep this week', duration(meanOf(nights)));
    return say`You have slept ${mean} a night this week.`;
  };
  return joinSayings(
    say`While you sleep, your muscles recover and grow. After short nights you tire sooner. About ${need} a night are good for most adults.`,
    slept(),
    say`Go to bed at the same time each day, and leave coffee and hard training out of the evening.`,
  );
};

const asksWhen = createPhraseMatcher({
  english:
    'what time, how late did, how early did, when do i, when did i sleep, when did i go, when did i fall, bedtime',
  hindi: 'kitne baje, kab soya, kab soyi',
});

const isUsual = createPhraseMatcher({
  english: 'usual, usually, normally, average, mostly',
  hindi: 'roz, aksar',
});
const asksForEnd = createPhraseMatcher({
  english: 'get up, wake up, woke up, wake, up at',
  hindi: 'uthta, uthti, utha',
});
const asksIfEnough = createPhraseMatcher({
  english: 'enough, should, need, too little, too much, bad, good, ok',
  hindi: 'kaafi, kafi, chahiye, theek, thik, kam',
});
const TWO_WEEKS = 14;
const USUAL_DAYS = 28;
const NOON = 12 * 60;

/** When they fell asleep or woke up: on the night in question, or on the mean of the past two weeks. */
const sleepTimes = (asker: Asker, lastDate: string): Saying => {
  const { db, member, question } = asker;
  const { offset } = memberCalendar(member());
  const isEnd = asksForEnd(question);
  const nights = healthDays(db, member().id, lastDate, isUsual(question) ? TWO_WEEKS : 1);
  const minutes = nights.flatMap(({ sleepStart, sleepEnd }) => {
    const moment = isEnd ? sleepEnd : sleepStart;
    const local = moment && addMinutes(new Date(moment), -offset);
    // Counted from noon, an evening and the hours after midnight lie side by side.
    return local ? (local.getUTCHours() * 60 + local.getUTCMinutes() + NOON) % A_DAY : [];
  });
  const did = isEnd ? 'woke up' : 'fell asleep';
  if (!minutes.length) return say`I don't know when you ${plainSaying(did)} then.`;
  const time = timeOfDay(Math.round(meanOf(besideFirst(minutes))) + NOON);
  return minutes.length > 1
    ? say`In the past two weeks you ${plainSaying(did)} at about ${fact('sleep_time', 'On average', time)}.`
    : say`You ${plainSaying(did)} at ${fact('sleep_time', 'That night', time)}.`;
};

/** "And the night before?" Since yesterday's sleep is that of last night, "the day before yesterday" asks for the same. */
const NIGHT_BEFORE =
  /\b(?:(?:night|day) before(?: yesterday| last(?: night)?| that)?(?=\W*$|,| how| me| ko)|parson?)\b/i;

/** Whoever asks again goes on to the night before the one that was just told. */
const nightBefore = (asker: Asker): Saying => {
  const { db, member, today, latest } = asker;
  const nightTo = (ago: number) => `${weekdayName(addDays(today(member()), -ago - 1))} night`;
  const told = Array.from({ length: A_WEEK - 2 }, (_, index) => index + 1).find((ago) =>
    latest.some(({ label }) => label === nightTo(ago)),
  );
  const ago = (told ?? 0) + 1;
  const hours = healthDays(db, member().id, addDays(today(member()), -ago), 1)[0]?.sleepHours;
  return hours == null
    ? say`I don't know how you slept on ${plainSaying(nightTo(ago))}.`
    : say`You slept ${fact('sleep_then', nightTo(ago), duration(hours))} on ${plainSaying(nightTo(ago))}.`;
};

/** Last night, or what the question says of other nights. */
export const lastNight: AnswerHandler = (asker) => {
  const { db, member, today, question } = asker;
  if (!mayUseHealth(db, member().id)) return WITHDRAWN;
  if (NIGHT_BEFORE.test(question.text) && !asksWhen(question)) return nightBefore(asker);
  const date = today(member());
  const range = timeRangeNamed(asker);
  // "Kal raat" and "yesterday" are the night that ended today.
  const isLastNight = range ? isOneDay(range) && range.first >= addDays(date, -1) : !asksOverTime(asker);
  if (asksWhen(question)) return sleepTimes(asker, isLastNight || !range ? date : range.last);
  if (!isLastNight) return ownFigure('sleep')(asker);
  const night = healthDays(db, member().id, date, 1)[0];
  const earlier = hoursSlept(asker, addDays(date, -1), USUAL_DAYS);
  const enough = asksIfEnough(question) && say`Seven to nine hours are right for most adults.`;
  const usual =
    earlier.length >= FEWEST_NIGHTS &&
    say`Your usual is ${fact('sleep_usual', 'Usual sleep', duration(meanOf(earlier)))}.`;
  if (night?.sleepHours == null) {
    return usual
      ? joinSayings(say`I don't know how you slept last night.`, enough, usual)
      : say`I don't know how you slept last night. Log it under Recovery, or connect a watch.`;
  }
  const slept = fact('sleep_last_night', 'Sleep last night', duration(night.sleepHours));
  const stage = (['deepSleep', 'remSleep'] as const).find((name) => BODY_FIGURES[name].isNamed(question));
  return joinSayings(
    !!stage &&
      tellOverTime(asker, BODY_FIGURES[stage].of(asker), { first: date, last: date, called: 'last night' }),
    say`You slept ${slept} last night.`,
    enough,
    usual,
    readinessToday(asker),
  );
};
