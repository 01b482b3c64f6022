import { capitalized } from '../../../src/lib/capitalized';
import { phoneticKey } from '../../../src/lib/phoneticKey';
import { namesOf } from '../../content/foods/ingredient';
import { UNSURE_WORDS } from '../../content/foods/unsureWords';
import { FOODS, type Food, foodById } from './foodTable';
import { isLong, knownForm, learn, meantBy } from './slips';
import { sounds, spelling, type Word, wordOf, wordsOf } from './sounds';

/** A food, by the name that somebody called it where that is certain, and else with what it may be as well. */
export type NamedFood = { food: Food; as?: string; or?: { food: Food; question: string } };

export const NAMES: string[] = [];

const exact = new Map<string, NamedFood>();
/** Null where two foods sound alike: then only the right spelling tells them apart. */
const alike = new Map<string, NamedFood | null>();
/** Words in the longest name that begins with a sound. */
const longest = new Map<string, number>();

const addUnlessTaken = <Key>(names: Map<Key, NamedFood | null>, key: Key, named: NamedFood) => {
  const other = names.get(key);
  if (other === undefined) names.set(key, named);
  else if (other?.food !== named.food) names.set(key, null);
};

const add = (phrase: string, named: NamedFood) => {
  const words = wordsOf(phrase);
  const spelt = spelling(words);
  const known = exact.get(spelt);
  if (known && known.food !== named.food) {
    throw new Error(`"${spelt}" is both ${known.food.name} and ${named.food.name}`);
  }
  if (!known) {
    exact.set(spelt, named);
    NAMES.push(phrase);
  }
  addUnlessTaken(alike, sounds(words), named);
  const first = words[0]!.sound;
  longest.set(first, Math.max(longest.get(first) ?? 0, words.length));
  for (const { sound } of words) if (!sound.startsWith('=')) learn(sound);
};

const MOST_JOINED = 3;
let joined: Map<string, NamedFood | null> | undefined;

/** "Gulabjamun", "butter milk". Not at the start of the server, which has more urgent things to do. */
const inOneWord = () => {
  if (joined) return joined;
  joined = new Map();
  for (const [spelt, named] of exact) {
    const words = spelt.split(' ');
    if (words.length <= MOST_JOINED) addUnlessTaken(joined, phoneticKey(words.join('')), named);
  }
  return joined;
};

const IS_LIKELY_A_NAME = /^[a-z]{4,20}$/;

/** As it sounds, or as the word does that it is a slip of. */
export const hear = (typed: string): Word => {
  // "2 roti's"
  const spelt = typed.replace(/'s?$/, '');
  const word = wordOf(spelt);
  if (!IS_LIKELY_A_NAME.test(word.sound) || inOneWord().has(word.sound)) return word;
  const known = knownForm(word.sound);
  if (known) return { spelt, sound: known };
  const meant = meantBy(word.sound);
  const [only, ...others] = meant;
  if (!only) return word;
  return others.length || !(isLong(word.sound) || isLong(only))
    ? { ...word, maybe: meant }
    : { spelt, sound: only };
};

/** The one food whose name this is but for a slip. */
const findMisspelt = (words: Word[]) => {
  const at = words.findIndex(({ maybe }) => maybe);
  const word = words[at];
  if (!word?.maybe || words.some(({ maybe }, index) => maybe && index !== at)) return undefined;
  const likely =
    words.length > 1 ? word.maybe : word.maybe.filter((each) => isLong(word.sound) || isLong(each));
  const found = likely.flatMap((sound) => alike.get(sounds(words.with(at, { ...word, sound }))) ?? []);
  return new Set(found.map(({ food }) => food)).size === 1 ? found[0] : undefined;
};

const FEWEST_JOINED = 6;
/** Said behind the name as well: "dal uncooked", "rajma boiled". */
const STATES = new Set(['raw', 'dry', 'uncooked', 'boiled', 'grilled', 'fried', 'salted', 'roasted']);

/** As the table says it of a food: "uncooked quinoa", "raw masoor dal". */
export const UNCOOKED = new Map([
  ['uncooked', [wordOf('raw'), wordOf('dry')]],
  ['raw', [wordOf('dry')]],
]);

export const findFood = (words: Word[]): NamedFood | undefined => {
  const spelt = spelling(words);
  const same = alike.get(sounds(words));
  // "Khakhras" are no crab, which is kakra.
  const one = same === null ? exact.get(spelt.replace(/s$/, '')) : undefined;
  const named = exact.get(spelt) ?? same ?? one ?? findMisspelt(words);
  if (named) return named;
  const last = words.at(-1)!;
  const states = words.length > 1 ? UNCOOKED.get(words[0]!.spelt) : undefined;
  const uncooked = states?.map((state) => alike.get(sounds(words.with(0, state)))).find(Boolean);
  if (uncooked) return { ...uncooked, as: capitalized(spelt) };
  if (STATES.has(last.spelt) && !STATES.has(words[0]!.spelt)) return findFood([last, ...words.slice(0, -1)]);
  if (words.length > 2 || words.some(({ sound }) => sound.startsWith('='))) return undefined;
  // "Ladoo motichoor"
  const isSort = words.length === 2 && !exact.has(last.spelt) && !alike.has(last.sound);
  const turned = isSort && alike.get(sounds(words.toReversed()));
  if (turned) return turned;
  const together = words.length === 1 ? last.sound : phoneticKey(words.map(({ spelt }) => spelt).join(''));
  return together.length < FEWEST_JOINED ? undefined : (inOneWord().get(together) ?? undefined);
};

export const mostWords = ({ sound, maybe = [] }: Word) =>
  Math.max(2, ...[sound, ...maybe].map((each) => longest.get(each) ?? 0));

for (const { words, food, or, question } of UNSURE_WORDS) {
  for (const phrase of words.split(', ')) {
    add(phrase, { food: foodById(food), as: capitalized(phrase), or: { food: foodById(or), question } });
  }
}
for (const food of FOODS) {
  for (const phrase of namesOf(food)) add(phrase, { food, as: capitalized(phrase) });
}
