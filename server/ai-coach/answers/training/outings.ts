import type { ActivityKind } from '../../../../src/api/activity/activities';
import { kmToMi } from '../../../../src/lib/measures/measures';
import { roundToTenths } from '../../../../src/lib/roundToTenths';
import { type Outing, outingsOf } from '../../../activity/outingsOf';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { type Fact, fact, joinSayings, plainSaying, type Saying, say } from '../../say';
import { asksOverTime, isMean } from '../time/askedOf';
import { dayInWords } from '../time/dayInWords';
import { tellOverTime } from '../time/tellOverTime';
import { isIn, timeRangeNamed } from '../time/timeRangeNamed';
import { distanceOf } from './trainingFigures';

const isRide = createPhraseMatcher({
  english: 'ride, rode, cycle, cycling, bike, biking',
  hindi: 'cycle chala',
});
const isRun = createPhraseMatcher({
  english: 'run, ran, running, jog, jogged, jogging, 5k, 10k, marathon, pace, tempo',
  hindi: 'daud, dauda, daudi',
});
const isFast = createPhraseMatcher({
  english: 'fastest, fast, faster, pace, speed, quickest, slow, slower, pb, time for',
  hindi: 'tez, dheere',
});
const isBest = createPhraseMatcher({ english: 'fastest, best, quickest, record, pb', hindi: 'sabse tez' });

const asksForCalories = createPhraseMatcher({ english: 'calorie, kcal, burn, burnt' });
const isLatest = createPhraseMatcher({ english: 'last, latest, recent', hindi: 'pichli, aakhri, akhri' });

type Told = Pick<Outing, 'startedOn' | 'distanceMeters' | 'durationSeconds'>;

const minutesAndSeconds = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')} min`;

/** Of a run its pace, of a ride its speed. */
const rateInWords = (kind: ActivityKind, { distanceMeters, durationSeconds }: Told, unit: 'km' | 'mi') => {
  const distance = unit === 'km' ? distanceMeters / 1000 : kmToMi(distanceMeters / 1000);
  if (kind === 'ride') {
    return `${roundToTenths(distance / (durationSeconds / 3600))} ${unit === 'km' ? 'km/h' : 'mph'}`;
  }
  return `${minutesAndSeconds(Math.round(durationSeconds / distance))} a ${unit === 'km' ? 'km' : 'mile'}`;
};

const speedOf = ({ distanceMeters, durationSeconds }: Told) => distanceMeters / durationSeconds;
const allTogether = (outings: Told[]): Told => ({
  startedOn: '',
  distanceMeters: outings.reduce((sum, each) => sum + each.distanceMeters, 0),
  durationSeconds: outings.reduce((sum, each) => sum + each.durationSeconds, 0),
});

/** "5k", "10 km": only what was at least as long tells how fast that goes. */
const metresNamed = ({ question: { spelt } }: Asker) => {
  const km = spelt.match(/\b(\d+(?:\.\d+)?) ?(?:k|km|kms|kilomet\w*)\b/)?.[1];
  return km ? Number(km) * 1000 : 0;
};

/** "My last 5 rides." */
const countNamed = ({ question: { spelt } }: Asker) => {
  const count = Number(spelt.match(/\blast (\d{1,2}) (?:runs?|rides?|jogs?)\b/)?.[1]);
  return count > 1 ? count : undefined;
};

const tellSpeed = (asker: Asker, kind: ActivityKind, all: Told[]): Saying => {
  const { distanceText, distanceUnit } = unitsOf(asker);
  const range = timeRangeNamed(asker);
  const length = metresNamed(asker);
  const fitting = all.filter(
    ({ startedOn, distanceMeters }) => distanceMeters >= length && (!range || isIn(range, startedOn)),
  );
  const inWords = (label: string, outing: Told): Fact =>
    fact(
      'outing',
      label,
      `${distanceText(outing.distanceMeters)} ${dayInWords(asker, outing.startedOn)}, ${rateInWords(kind, outing, distanceUnit)}`,
    );
  const usual = fact('outing_speed', 'On average', rateInWords(kind, allTogether(all), distanceUnit));
  if (!fitting.length) {
    return joinSayings(
      length
        ? say`I know of no ${plainSaying(kind)} of yours that was so long.`
        : say`I know of no ${plainSaying(kind)} of yours from then.`,
      say`On average, yours go at ${usual}.`,
    );
  }
  if (isBest(asker.question)) {
    const fastest = fitting.reduce((best, each) => (speedOf(each) > speedOf(best) ? each : best));
    const time = minutesAndSeconds(Math.round(length / speedOf(fastest)));
    return joinSayings(
      say`Your fastest was ${inWords('Fastest', fastest)}.`,
      length > 0 &&
        say`At that pace, ${fact('outing_time', 'Time at that pace', `${distanceText(length)} take ${time}`)}.`,
    );
  }
  const [latest] = fitting;
  const isQuick = speedOf(latest!) >= speedOf(allTogether(all));
  return joinSayings(
    say`Your latest was ${inWords('Latest', latest!)}.`,
    all.length > 2 &&
      say`That is ${plainSaying(isQuick ? 'as fast as usual or faster' : 'slower than usual')}: on average, yours go at ${usual}.`,
  );
};

/** How far, how often and how fast, in any time that the question names. */
export const runsAndRides: AnswerHandler = (asker) => {
  const { question } = asker;
  const rides = outingsOf(asker, 'ride');
  const runs = outingsOf(asker, 'run');
  // "How many km this year" means what there is.
  const kind: ActivityKind =
    isRide(question) || (rides.length && !runs.length && !isRun(question)) ? 'ride' : 'run';
  const all = kind === 'ride' ? rides : runs;
  const count = countNamed(asker);
  const outings = all.slice(0, count);
  const [latest] = outings;
  if (!latest) return say`I know of no ${plainSaying(kind)} yet. You can record one under Workouts.`;
  if (asksForCalories(question)) {
    const range = timeRangeNamed(asker);
    const ofThen = all.find(({ startedOn }) => !range || isIn(range, startedOn));
    if (ofThen?.calories) {
      const value = `${Math.round(ofThen.calories)} kcal ${dayInWords(asker, ofThen.startedOn)}`;
      return say`Your ${plainSaying(kind)} burnt about ${fact('outing_calories', 'Burnt', value)}.`;
    }
  }
  if (count && isMean(question)) {
    const { distanceText, distanceUnit } = unitsOf(asker);
    const sum = allTogether(outings);
    const label = `Your last ${outings.length} ${kind}s`;
    return say`${fact('outing_speed', label, `${label}: ${rateInWords(kind, sum, distanceUnit)} on average, ${distanceText(sum.distanceMeters)} in all`)}.`;
  }
  if (isFast(question) || metresNamed(asker)) return tellSpeed(asker, kind, outings);
  if (asksOverTime(asker)) return tellOverTime(asker, distanceOf(asker, kind));
  return joinSayings(
    !isLatest(question) && tellOverTime(asker, distanceOf(asker, kind)),
    tellSpeed(asker, kind, outings),
  );
};
