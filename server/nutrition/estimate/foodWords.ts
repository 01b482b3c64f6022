import { UNSURE_WORDS } from '../../content/foods/unsureWords';
import { FOODS, type Food, foodById, SIMPLE_SABZIS } from './foodTable';
import { isSpokenWord, JOINERS } from './spokenWords';

/** A food, by the name that somebody called it where that is certain, and else with what it may be as well. */
export type NamedFood = { food: Food; as?: string; or?: { food: Food; question: string } };

/** Words that are spelt in ways which don't sound alike. */
const SAME_WORDS = new Map(
  Object.entries({
    paratha: 'parantha paranthas paranthe prantha parontha',
    pakora: 'pakoda pakodas pakode pakodi',
    biryani: 'biriyani briyani biriani',
    kebab: 'kabab kababs kabob',
    roti: 'rotli rotlis',
    jowar: 'jawar jawari',
    sabzi: 'sabji subji subzi shaak',
    noodle: 'noodel noodels nudles',
    sandwich: 'sandwitch sandwhich',
  }).flatMap(([word, others]) => others.split(' ').map((other) => [other, word])),
);

/** Hindi has no spelling of its own in Latin letters: "bhindi" and "bindi", "puri" and "poori" sound alike. */
export const soundOf = (word: string) =>
  (SAME_WORDS.get(word) ?? word)
    .replace(/([^s])s$/, '$1')
    .replace(/ee|ie|y$/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/aa/g, 'a')
    .replace(/ph/g, 'f')
    .replace(/wh?/g, 'v')
    .replace(/ck/g, 'k')
    .replace(/([kgjtdb])h/g, '$1')
    .replace(/([a-z])\1/g, '$1')
    .replace(/(.{2})e$/, '$1');

export const wordsOf = (text: string) =>
  (text.toLowerCase().match(/[a-z]+|\d+/g) ?? []).filter((word) => !JOINERS.has(word));

const exact = new Map<string, NamedFood>();
/** Null where two foods sound alike: then only the right spelling tells them apart. */
const alike = new Map<string, NamedFood | null>();

/** "and" sounds like "ande": words with a meaning of their own count only as they are spelt. */
const soundsOf = (words: string[]) =>
  words.map((word) => (isSpokenWord(word) ? `=${word}` : soundOf(word))).join(' ');

/** The sounds of all words that are part of a name. */
const familiar = new Set<string>();
/** By their consonants, which a hasty thumb seldom leaves out. Null where two foods share them. */
const misspelt = new Map<string, NamedFood | null>();
/** With fewer, too many words look alike. */
const FEWEST_CONSONANTS = 5;

const consonantsOf = (words: string[]) => {
  const letters = words
    .map(soundOf)
    .join('')
    .replace(/(?!^)[aeiouy]/g, '')
    .replace(/([a-z])\1/g, '$1');
  return letters.length < FEWEST_CONSONANTS || words.some(isSpokenWord) ? undefined : letters;
};

/** Only for a name with a word in it that none has: "butter roti" isn't a slip for something else. */
const findMisspelt = (words: string[]) => {
  if (!words.some((word) => /^[a-z]+$/.test(word) && !familiar.has(soundOf(word)))) return undefined;
  return misspelt.get(consonantsOf(words) ?? '');
};

export const findFood = (words: string[]): NamedFood | undefined =>
  exact.get(words.join(' ')) ?? alike.get(soundsOf(words)) ?? findMisspelt(words) ?? undefined;

const add = (phrase: string, named: NamedFood) => {
  const words = wordsOf(phrase);
  const spelt = words.join(' ');
  const known = exact.get(spelt);
  if (known && known.food !== named.food) {
    throw new Error(`"${spelt}" is both ${known.food.name} and ${named.food.name}`);
  }
  if (!known) exact.set(spelt, named);
  const sound = soundsOf(words);
  const other = alike.get(sound);
  if (other === undefined) alike.set(sound, named);
  else if (other?.food !== named.food) alike.set(sound, null);
  for (const word of words) familiar.add(soundOf(word));
  const consonants = consonantsOf(words);
  if (!consonants) return;
  const similar = misspelt.get(consonants);
  if (similar === undefined) misspelt.set(consonants, named);
  else if (similar?.food !== named.food) misspelt.set(consonants, null);
};

/** As a title, unless it's a word that only the reader uses. */
const titled = (phrase: string) =>
  phrase.includes('sugarless') ? undefined : phrase.charAt(0).toUpperCase() + phrase.slice(1);

const phrasesOf = ({ name, words }: Food) => [name, ...(words?.split(', ') ?? [])];

for (const { words, food, or, question } of UNSURE_WORDS) {
  for (const phrase of words.split(', ')) {
    add(phrase, { food: foodById(food), or: { food: foodById(or), question } });
  }
}
for (const food of FOODS) for (const phrase of phrasesOf(food)) add(phrase, { food, as: titled(phrase) });
for (const food of SIMPLE_SABZIS) {
  const free = phrasesOf(food).filter((phrase) => !findFood(wordsOf(phrase)));
  for (const phrase of free) add(phrase, { food, as: titled(phrase) });
}

/** Words in the longest name. */
export const LONGEST_NAME = Math.max(...[...exact.keys()].map((name) => name.split(' ').length));
