import { SLEEP_NEED_HOURS } from '../../../../src/lib/health/sleepNeed';
import { duration } from '../../../health/weekInsight';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, say } from '../../say';

/** In minutes. */
export const A_DAY = 24 * 60;
/** Until they are asleep. */
const FALLING_ASLEEP = 15;

const TIME =
  /\b(\d{1,2})(?:[:.](\d{2}))? ?(am|pm|a\.m|p\.m|baje)?(?! ?(?:hours?|hrs?|h|ghant\w*|min\w*|days?|din|kg|km))\b/g;
const isToBed = createPhraseMatcher({
  english: 'go to bed at, sleep at, in bed at, fall asleep at, if i sleep',
  hindi: 'baje so, baje sota, baje soti, baje soya, sone ke baad',
});

const isToGetUp = createPhraseMatcher({
  english: 'wake up at, get up at, wake at, up by',
  hindi: 'uthna, uthne',
});
const hasToBeSomewhere = createPhraseMatcher({
  english: 'class, office, school, college, exam, flight, train, meeting, lecture, shift begins, work at',
});
/** To wash, eat and get there. */
const ON_THE_WAY = 90;

/** Minutes after midnight. Who gets up at seven means the morning, who goes to bed at eleven the evening. */
const timeNamed = ({ question }: Asker, isEvening: boolean) => {
  const [found] = [...question.spelt.matchAll(TIME)].filter(([, hours]) => Number(hours) < 24);
  if (!found) return undefined;
  const [, hours, minutes = '0', half = ''] = found;
  const hour = Number(hours) % 12;
  const isLate =
    half.startsWith('p') || (!half.startsWith('a') && isEvening && hour > 5) || Number(hours) > 12;
  return (hour + (isLate ? 12 : 0)) * 60 + Number(minutes);
};

export const timeOfDay = (minutes: number) => {
  const inDay = (minutes + A_DAY) % A_DAY;
  return `${Math.floor(inDay / 60)}:${String(inDay % 60).padStart(2, '0')}`;
};

/** When to go to bed for a time to get up, or the other way round. */
export const bedtime: AnswerHandler = (asker) => {
  const isAppointment = hasToBeSomewhere(asker.question);
  const isEvening = !isAppointment && !isToGetUp(asker.question) && isToBed(asker.question);
  const named = timeNamed(asker, isEvening);
  const time = named !== undefined && isAppointment ? named - ON_THE_WAY : named;
  const need = fact('sleep_need', 'Good for most adults', duration(SLEEP_NEED_HOURS));
  const inBed = SLEEP_NEED_HOURS * 60 + FALLING_ASLEEP;
  if (time === undefined) {
    return say`Count back from when you have to get up: about ${need} of sleep are good for most adults, and a quarter of an hour to fall asleep. Keep to the same time each day.`;
  }
  const [from, until] = isEvening ? [time, time + inBed] : [time - inBed, time];
  const [bed, up] = [fact('bedtime', 'In bed', timeOfDay(from)), fact('wake_up', 'Up', timeOfDay(until))];
  return joinSayings(
    isEvening
      ? say`If you go to bed at ${bed}, get up at about ${up}.`
      : say`To get up at ${up}${plainSaying(isAppointment ? ', an hour and a half before' : '')}, be in bed by about ${bed}.`,
    say`That gives you ${need} of sleep, which are good for most adults. Keep to it on free days, too.`,
  );
};
