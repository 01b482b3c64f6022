import { capitalized } from '../../../src/lib/capitalized';
import { isToldBySort } from '../../content/foods/kinds';
import { amountAt, isNumberWord, isQuarterOfWeight } from './amounts';
import { EMPTY_WORDS, TIMES } from './emptyWords';
import { foodAt } from './foodAt';
import { hear, type NamedFood } from './foodNames';
import { anyDishOf, isKindOfDish } from './kinds';
import { type Omission, omissionAt, omissionOf } from './omissions';
import { BREAK, wordsIn } from './plainText';
import type { Measure } from './portions';
import type { Word } from './sounds';
import {
  ABOUT_IT,
  BREAKS,
  CALORIES,
  CORRECTING,
  COUNTED_BESIDE,
  JOINERS,
  LESS,
  MEALS,
  NOT_EATEN,
  NOT_EATEN_BEFORE,
  NOT_FOOD,
  SIZE_WORDS,
  UNIT_WORDS,
  WITHOUT,
} from './spokenWords';
import { isPartly, type Uneaten, uneatenAt } from './uneaten';

export type Part =
  { food: NamedFood } | { amount: number; isArticle?: true } | { unit: Measure['unit'] } | { size: number };

/** What was said between two breaks: mostly one food. */
export type Chunk = {
  parts: Part[];
  omissions: Omission[];
  /** All words but those of the calories. */
  words: string[];
  /** What may be food, but isn't in the table; what stands together is one. */
  unknown: string[];
  /** As the member has counted them, or read them on the packet. */
  calories?: number;
  /** They are those of all that was eaten. */
  isTotal?: true;
  /** "1 roti, no, 2 roti": it stands in place of what was said before, in place of another food only behind a "no". */
  isCorrection?: 'same food' | 'any food';
  uneaten: Uneaten[];
  /** "Left the rest" */
  isPartlyEaten?: true;
  /** Of what was named: "ate half". */
  eatenShare?: number;
  /** The word that stands before it, or the sign of a comma. */
  behind?: string;
};

const newChunk = (): Chunk => ({ parts: [], omissions: [], words: [], unknown: [], uneaten: [] });

const measureOf = (word: string): Part | undefined => {
  if (word === 'a' || word === 'an') return { amount: 1, isArticle: true };
  if (UNIT_WORDS.has(word)) return { unit: UNIT_WORDS.get(word)! };
  return SIZE_WORDS.has(word) ? { size: SIZE_WORDS.get(word)! } : undefined;
};

/** "4 te luchi" are four; anywhere else "te" stands between two foods. */
const isCounter = (word: string, before = '') => word === 'te' && isNumberWord(before);

/** "3 roti, no wait, I had 2 roti" */
const HESITATIONS = new Set([
  BREAK,
  ...'wait no nahi nahin sorry actually i mean had it was make arre just only sirf'.split(' '),
]);
const SAYING_NO = new Set(['no', 'nahi', 'nahin', 'sorry']);

/** Words that say how something was done or what it was like: "marinated", "honestly", "scrumptious". */
const SAYS_HOW = /^[a-z]{3,}(?:ing|ed|ly|tion|ment|ness|ful|ous|able|ible)$/;
const PEOPLE = new Set('i we he she they'.split(' '));
const BEING = new Set('was were am felt'.split(' '));

const EATING = new Set('had have having ate eat eating took drank got made ordered khaya khaaya'.split(' '));

/** "Thalassery biryani", "4 xyz g biscuits": whoever makes it and wherever, it is what its last word says. */
const isMaker = (words: string[], named?: NamedFood) =>
  !!named &&
  words.length <= 2 &&
  !isToldBySort(named.food.id, named.as) &&
  !words.some((word) => NOT_FOOD.has(word));

const madeBy = (words: string[], named: NamedFood): NamedFood => ({
  ...named,
  as: capitalized(`${words.join(' ')} ${(named.as ?? named.food.name).toLowerCase()}`),
});

const LEFT = new Set('left kept saved'.split(' '));
const ATE = new Set([...LEFT, ...'ate eaten finished only khaya khaaya khayi'.split(' ')]);
const ENDS = new Set(['', BREAK, 'of', 'it', 'though', 'because', 'i']);

/** "Left about a quarter" */
const verbBefore = (spelt: string[], at: number) =>
  spelt
    .slice(0, at)
    .findLast((word) => !['a', 'about', 'around', 'almost', 'nearly', 'like'].includes(word)) ?? '';

/** "Only ate half", "left half of it": and not half of what follows. */
const isShareEaten = (spelt: string[], at: number, length: number) =>
  ATE.has(verbBefore(spelt, at)) && ENDS.has(spelt[at + length] ?? '');

/** What stands together may be the name of a dish that nobody has written down, behind what it is made of. */
const dishIn = (together: string[], last?: Part): NamedFood | undefined => {
  if (!last || !('food' in last) || together.some((word) => NOT_FOOD.has(word))) return undefined;
  const words = together.map(hear);
  const isCookedSo = words.length === wordsIn(last.food.as ?? '').length + 1 && isKindOfDish(words.at(-1)!);
  return isCookedSo ? { ...last.food, as: capitalized(together.join(' ')) } : anyDishOf(words);
};

/** Beside a food they only say when it came. By themselves they are food that nobody has named. */
const COURSES = new Set(
  'starter starters appetizer appetizers appetiser appetisers dessert desserts drinks'.split(' '),
);

/** What is known of a text as far as it has been read. */
type Reading = {
  spelt: string[];
  /** The same, as they sound. */
  words: Word[];
  /** The next word. */
  at: number;
  chunks: Chunk[];
  /** Since the last measure or break, but for words that say nothing. */
  together: string[];
  /** Of what stands together. */
  isUnknown: boolean;
  hasFood: boolean;
  beginsWithFood: boolean;
  /** Where or when it was eaten follows, or is being told. */
  aside?: 'follows' | 'told';
};

const nothingTogether = () => ({
  together: [] as string[],
  isUnknown: false,
  hasFood: false,
  beginsWithFood: false,
  aside: undefined,
});

const lastChunk = ({ chunks }: Reading) => chunks.at(-1)!;

const endTogether = (reading: Reading) => {
  const { together, isUnknown, beginsWithFood } = reading;
  const from = together.findIndex((word) => !EMPTY_WORDS.has(word));
  const { parts, unknown } = lastChunk(reading);
  const dish = isUnknown && beginsWithFood ? dishIn(together.slice(from), parts.at(-1)) : undefined;
  if (dish) parts.splice(-1, 1, { food: dish });
  else if (isUnknown) unknown.push(together.slice(from).join(' '));
  Object.assign(reading, nothingTogether());
};

/** Goes on behind so many words, which belong to the chunk. */
const take = (reading: Reading, length: number) => {
  const taken = reading.spelt.slice(reading.at, reading.at + length);
  lastChunk(reading).words.push(...taken);
  reading.at += length;
  return taken;
};

const beginChunk = (reading: Reading, chunk: Partial<Chunk>, next: number) => {
  endTogether(reading);
  reading.chunks.push({ ...newChunk(), ...chunk });
  reading.at = next;
  return true;
};

/** Takes the next words if they are of its kind, and tells whether they were. */
type Taker = (reading: Reading, word: string) => boolean;

const takeFood: Taker = (reading) => {
  const { spelt, words, at, together: before, isUnknown, hasFood } = reading;
  const found = isQuarterOfWeight(spelt, at) ? undefined : foodAt(words, at);
  if (!found) return false;
  const isOfAnyMaker = isUnknown && !hasFood && isMaker(before, found.named);
  reading.together = [...before, ...take(reading, found.length)];
  reading.beginsWithFood ||= !before.length;
  reading.hasFood = true;
  reading.aside = undefined;
  if (isOfAnyMaker) reading.isUnknown = false;
  if (!found.named) reading.isUnknown = true;
  else lastChunk(reading).parts.push({ food: isOfAnyMaker ? madeBy(before, found.named) : found.named });
  return true;
};

const takeBreak: Taker = (reading, word) => {
  // "Breakfast milk lunch rice"
  const isNextMeal = MEALS.has(word) && lastChunk(reading).parts.some((part) => 'food' in part);
  if (isNextMeal) return beginChunk(reading, { behind: BREAK }, reading.at + 1);
  return (word === BREAK || BREAKS.has(word)) && beginChunk(reading, { behind: word }, reading.at + 1);
};

const takeCorrection: Taker = (reading, word) => {
  if (!CORRECTING.has(word)) return false;
  const { spelt, words, at } = reading;
  const next = spelt.findIndex((each, place) => place > at && !HESITATIONS.has(each));
  // "No rice" was left out, but "no wait, rice" was eaten.
  if (next < 0 || (!amountAt(spelt, next) && !(next > at + 1 && foodAt(words, next)))) return false;
  const saysNo = spelt.slice(at, next).some((each) => SAYING_NO.has(each));
  return beginChunk(reading, { isCorrection: saysNo ? 'any food' : 'same food' }, next);
};

const takeOmission: Taker = (reading, word) => {
  if (!WITHOUT.has(word) && !LESS.has(word)) return false;
  const { words, at } = reading;
  const omission = omissionAt(words, at);
  const { omissions, uneaten } = lastChunk(reading);
  omissions.push(omission);
  // "Thali, no rice"
  const named = omission.ids.length ? undefined : foodAt(words, at + 1)?.named;
  if (named) uneaten.push({ named, share: omission.share });
  take(reading, omission.length);
  return true;
};

const takeUneaten: Taker = (reading, word) => {
  const { words, at } = reading;
  const chunk = lastChunk(reading);
  if (NOT_EATEN_BEFORE.has(word)) {
    const last = chunk.parts.at(-1);
    if (last && 'food' in last) {
      chunk.parts.pop();
      chunk.uneaten.push({ named: last.food, share: 1 });
      chunk.omissions.push(omissionOf(last.food));
    }
    take(reading, 1);
    return true;
  }
  if (!NOT_EATEN.has(word)) return false;
  const found = uneatenAt(words, at);
  if (found) chunk.uneaten.push(found);
  else if (isPartly(words, at)) chunk.isPartlyEaten = true;
  take(reading, found?.length ?? 1);
  return true;
};

const takeAmount: Taker = (reading, word) => {
  const { spelt, at } = reading;
  const chunk = lastChunk(reading);
  const counted = amountAt(spelt, at);
  const behind = (counted && spelt[at + counted.length]) ?? '';
  if (counted && CALORIES.has(behind)) {
    chunk.calories = (chunk.calories ?? 0) + counted.amount;
    reading.at += counted.length + 1;
    return true;
  }
  // "After 2 hours", "10 rupee chips"
  if (counted && COUNTED_BESIDE.has(behind)) {
    take(reading, counted.length + 1);
    return true;
  }
  if (counted && counted.amount < 1 && isShareEaten(spelt, at, counted.length)) {
    const isLeft = LEFT.has(verbBefore(spelt, at));
    chunk.eatenShare = isLeft ? 1 - counted.amount : counted.amount;
    take(reading, counted.length);
    return true;
  }
  const isLetter = word === 'g' && reading.isUnknown;
  const measure = isLetter ? undefined : (measureOf(word) ?? (counted && { amount: counted.amount }));
  if (!measure) return false;
  endTogether(reading);
  // A full plate is a plate.
  const isFull =
    'unit' in measure &&
    measure.unit === 'whole' &&
    [1, 2].some((next) => UNIT_WORDS.has(spelt[at + next] ?? ''));
  if (!isFull) chunk.parts.push(measure);
  take(reading, 'amount' in measure && counted ? counted.length : 1);
  return true;
};

const takeOther: Taker = (reading, word) => {
  if (word === 'total') {
    lastChunk(reading).isTotal = true;
    reading.at += 1;
    return true;
  }
  const saysNothing =
    EMPTY_WORDS.has(word) || CALORIES.has(word) || word.endsWith("'s") || SAYS_HOW.test(word);
  // "Because I was famished"
  const isOfPeople = BEING.has(word) && PEOPLE.has(reading.spelt[reading.at - 1] ?? '');
  if (ABOUT_IT.has(word) || isOfPeople) reading.aside = 'follows';
  else if (saysNothing) {
    const goesOn = reading.aside === 'follows' && !TIMES.has(word) && !EATING.has(word);
    if (!goesOn) reading.aside = undefined;
  } else if (reading.aside) reading.aside = 'told';
  else {
    reading.together.push(word);
    reading.isUnknown = true;
  }
  take(reading, 1);
  return true;
};

/** The first that takes the next word has it. */
const TAKERS = [takeFood, takeCorrection, takeBreak, takeUneaten, takeOmission, takeAmount, takeOther];

export const chunksOf = (text: string): Chunk[] => {
  const spelt = wordsIn(text).filter(
    (word, place, all) => !JOINERS.has(word) && !isCounter(word, all[place - 1]),
  );
  const reading: Reading = {
    spelt,
    words: spelt.map(hear),
    at: 0,
    chunks: [newChunk()],
    ...nothingTogether(),
  };
  while (reading.at < spelt.length) {
    const word = spelt[reading.at]!;
    TAKERS.some((takes) => takes(reading, word));
  }
  endTogether(reading);
  for (const { parts, words: said, unknown } of reading.chunks) {
    const vague = said.find((word) => COURSES.has(word));
    if (vague && !said.includes('for') && !parts.some((part) => 'food' in part)) unknown.push(vague);
  }
  return reading.chunks;
};
