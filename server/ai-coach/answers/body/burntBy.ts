import { restingKcal } from '../../../health/dailyTargets';
import { mayUseHealth } from '../../../health/healthConsent';
import { knownBody } from '../../../health/knownBody';
import { traineeOf } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, plainSaying, type Saying, say } from '../../say';
import { minutesNamed } from '../time/minutesNamed';

/** How many times as much as at rest a body uses, at an ordinary pace. */
const ACTIVITIES: [name: string, times: number, isNamed: ReturnType<typeof createPhraseMatcher>][] = [
  ['badminton', 5.5, createPhraseMatcher({ english: 'badminton' })],
  ['cricket', 4.8, createPhraseMatcher({ english: 'cricket' })],
  ['football', 7, createPhraseMatcher({ english: 'football, soccer' })],
  ['table tennis', 4, createPhraseMatcher({ english: 'table tennis, tt' })],
  ['tennis', 7, createPhraseMatcher({ english: 'tennis, squash' })],
  ['basketball', 6.5, createPhraseMatcher({ english: 'basketball' })],
  ['volleyball', 4, createPhraseMatcher({ english: 'volleyball' })],
  ['swimming', 6, createPhraseMatcher({ english: 'swim, swimming', hindi: 'tairna, tairaki' })],
  ['dancing', 5, createPhraseMatcher({ english: 'dance, dancing, zumba, garba, bhangra', hindi: 'naach' })],
  ['yoga', 2.5, createPhraseMatcher({ english: 'yoga' })],
  ['skipping', 10, createPhraseMatcher({ english: 'skipping, jump rope' })],
  ['trekking', 6, createPhraseMatcher({ english: 'trek, trekking, hike, hiking' })],
  [
    'running',
    9,
    createPhraseMatcher({ english: 'run, ran, running, jog, jogging', hindi: 'daud, dauda, daudi' }),
  ],
  ['cycling', 7, createPhraseMatcher({ english: 'cycling, cycle, ride, rode, bike' })],
  ['climbing stairs', 8, createPhraseMatcher({ english: 'stairs, stair', hindi: 'seedhi, sidhi' })],
  ['walking', 3.5, createPhraseMatcher({ english: 'walk, walked, walking', hindi: 'paidal, chala, chali' })],
  [
    'housework',
    3,
    createPhraseMatcher({ english: 'cleaning, housework, mopping, sweeping', hindi: 'safai, jhadu, pocha' }),
  ],
  ['strength training', 5, createPhraseMatcher({ english: 'gym, workout, weights, lifting' })],
];

const ROUNDED = 10;

const AN_HOUR = 60;
const ADULT_AGE = 18;
const IN_GENERAL = say`It depends on your weight and pace. In an hour most people use two to three hundred calories when they walk briskly, three to four hundred when they lift weights or dance, and five to seven hundred when they run or swim hard.`;

/** What so many minutes of a sport take from somebody of their weight. */
export const burntIn = (asker: Asker, minutes: number | undefined): Saying | undefined => {
  const { db, member, question } = asker;
  const activity = ACTIVITIES.find(([, , isNamed]) => isNamed(question));
  const weightKg = mayUseHealth(db, member().id) ? knownBody(db, member().id).weightKg : null;
  if (!minutes || !activity || !weightKg) return undefined;
  const [name, times] = activity;
  const kcal = Math.round((times * weightKg * minutes) / AN_HOUR / ROUNDED) * ROUNDED;
  const time = minutes === AN_HOUR ? 'an hour' : `${minutes} minutes`;
  return say`About ${fact('burnt_by', `Burnt by ${name}`, `${kcal} kcal in ${time}`)} of ${plainSaying(name)}, by your weight and an ordinary pace. It may well be a quarter more or less.`;
};

const isAtRest = createPhraseMatcher({
  english: 'at rest, bmr, metabolic rate, metabolism, doing nothing, sleeping, lying, sitting',
  hindi: 'baithe baithe, sote hue',
});

/** What their body needs in a day without moving. */
const burntAtRest = ({ db, member, today }: Asker): Saying | undefined => {
  const { weightKg, heightCm, age, gender } = traineeOf(db, member().id, today(member()));
  if (!mayUseHealth(db, member().id) || !weightKg || !heightCm || !age || age < ADULT_AGE) return undefined;
  const kcal = Math.round(restingKcal(weightKg, heightCm, age, gender) / ROUNDED) * ROUNDED;
  return say`At complete rest, your body uses about ${fact('burnt_at_rest', 'Burnt at rest', `${kcal} kcal`)} a day, by your weight, height and age. All that you move comes on top.`;
};

export const burntBy: AnswerHandler = (asker) =>
  (isAtRest(asker.question) ? burntAtRest(asker) : undefined) ??
  burntIn(asker, minutesNamed(asker) ?? AN_HOUR) ??
  IN_GENERAL;
