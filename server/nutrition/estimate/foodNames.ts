import { UNSURE_WORDS } from '../../content/foods/unsureWords';
import { isNumberWord } from './amounts';
import { FOODS, type Food, foodById } from './foodTable';
import { BREAKS, CALORIES, EMPTY_WORDS, JOINERS, LESS, SIZE_WORDS, UNIT_WORDS, WITHOUT } from './spokenWords';

/** A food, by the name that somebody called it where that is certain, and else with what it may be as well. */
export type NamedFood = { food: Food; as?: string; or?: { food: Food; question: string } };

/** Words that are spelt in ways which don't sound alike. */
const SAME_WORDS = new Map(
  Object.entries({
    paratha: 'parantha paranthas paranthe prantha pratha parontha parotha',
    pakora: 'pakoda pakodas pakode pakodi pakori',
    biryani: 'biriyani briyani biriani biryaani',
    kebab: 'kabab kababs kabob kabobs',
    roti: 'rotli rotlis',
    jowar: 'jawar jawari',
    sabzi: 'sabji subji subzi shaak shak',
    noodle: 'noodel noodels nudles',
    sandwich: 'sandwitch sandwhich',
    masala: 'masla',
    paneer: 'panner panir',
    omelette: 'omlet omelet omlette omelete omlate amlet',
    kachori: 'kachodi',
    kadhai: 'karahi kadai kadhahi',
    chilla: 'cheela chila cheelas',
    ladoo: 'laddu laddoo ladu laddus laadu',
    barfi: 'burfi barfee burfee',
    egg: 'anda ande andey',
    chicken: 'murgh murg murga',
    curd: 'dahi',
    puri: 'poori',
    yogurt: 'yoghurt yoghert',
    gobi: 'phoolgobhi phoolgobi fulgobi gobhi phulkopi',
    cabbage: 'pattagobhi pattagobi bandgobhi bandhakopi',
    coffee: 'coffe cofee kofi',
  }).flatMap(([word, others]) => others.split(' ').map((other) => [other, word])),
);

/** Hindi has no spelling of its own in Latin letters: "bhindi" and "bindi", "puri" and "poori" sound alike. */
export const soundOf = (word: string) =>
  (SAME_WORDS.get(word) ?? word)
    .replace(/([^s])s$/, '$1')
    // Plurals: rotiyan, puriyon, kele.
    .replace(/i?yaa?n$|iyon?$/, 'i')
    .replace(/iy(?=[ae])/g, 'i')
    .replace(/ee|ie|y$/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/aa/g, 'a')
    .replace(/ph/g, 'f')
    .replace(/wh?/g, 'v')
    .replace(/ck/g, 'k')
    .replace(/z/g, 'j')
    .replace(/([kgjtdb])h/g, '$1')
    .replace(/([a-z])\1/g, '$1')
    .replace(/(.{2})e$/, '$1a');

const SPOKEN = [CALORIES, UNIT_WORDS, SIZE_WORDS, BREAKS, WITHOUT, LESS, EMPTY_WORDS];

/** A word as it is spelt, and as it sounds: with a meaning of its own it only counts as it is spelt. */
export type Word = { spelt: string; sound: string };
const isSpoken = (word: string) => isNumberWord(word) || SPOKEN.some((words) => words.has(word));
const wordOf = (spelt: string): Word => {
  const same = SAME_WORDS.get(spelt) ?? spelt;
  return { spelt, sound: isSpoken(same) ? `=${same}` : soundOf(same) };
};

export const wordsOf = (phrase: string) =>
  (phrase.toLowerCase().match(/[a-z]+|\d+/g) ?? []).filter((word) => !JOINERS.has(word)).map(wordOf);
const spelling = (words: Word[]) => words.map(({ spelt }) => spelt).join(' ');
export const sounds = (words: Word[]) => words.map(({ sound }) => sound).join(' ');

const exact = new Map<string, NamedFood>();
/** Null where two foods sound alike: then only the right spelling tells them apart. */
const alike = new Map<string, NamedFood | null>();
/** "Gulabjamun", "butter milk". */
const inOneWord = new Map<string, NamedFood | null>();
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
  addUnlessTaken(inOneWord, soundOf(spelt.replaceAll(' ', '')), named);
  const first = words[0]!.sound;
  longest.set(first, Math.max(longest.get(first) ?? 0, words.length));
  for (const { sound } of words) if (!sound.startsWith('=')) learn(sound);
};

/** The sounds of all words in names, and those which each slip may come from. */
const familiar = new Set<string>();
const misspelt = new Map<string, string[]>();
const FEWEST_CONSONANTS = 4;
const FEWEST_LETTERS = 6;

const withoutVowels = (sound: string) => sound.replace(/(?!^)[aeiouy]/g, '').replace(/([a-z])\1/g, '$1');

/** By its consonants, and with each letter but the first left out. */
const slipsOf = (sound: string) => [
  `${withoutVowels(sound)}-`,
  ...(sound.length < FEWEST_LETTERS
    ? []
    : Array.from(sound.slice(1), (_, at) => sound.slice(0, at + 1) + sound.slice(at + 2))),
];

const learn = (sound: string) => {
  if (familiar.has(sound)) return;
  familiar.add(sound);
  for (const slip of slipsOf(sound)) {
    const meant = misspelt.get(slip);
    if (meant) meant.push(sound);
    else misspelt.set(slip, [sound]);
  }
};

/** A hasty thumb leaves out vowels, and slips on one letter of a long word. More is another word. */
const isSlip = (typed: string, meant: string) => {
  const isShortened = withoutVowels(typed).length >= FEWEST_CONSONANTS && typed.length < meant.length;
  if (isShortened && new RegExp([...typed].join('[aeiouy]*')).test(meant)) return true;
  if (Math.min(typed.length, meant.length) < FEWEST_LETTERS - 1) return false;
  let from = 0;
  while (from < typed.length && typed[from] === meant[from]) from += 1;
  let end = 0;
  while (end < Math.min(typed.length, meant.length) - from && typed.at(-1 - end) === meant.at(-1 - end))
    end += 1;
  const [one, other] = [typed.slice(from, typed.length - end), meant.slice(from, meant.length - end)];
  return (one.length < 2 && other.length < 2) || (one.length === 2 && one === [...other].reverse().join(''));
};

/** A slip may change one word into another, but never joins two. */
export const hear = (spelt: string): Word => {
  const word = wordOf(spelt);
  const { sound } = word;
  if (!/^[a-z]{4,20}$/.test(sound) || familiar.has(sound) || inOneWord.has(sound)) return word;
  // "Rotiya"; but gujiya are gujiya.
  const single = sound.replace(/ia$/, 'i');
  if (familiar.has(single)) return { spelt, sound: single };
  const likely = slipsOf(sound).flatMap((slip) => [
    ...(familiar.has(slip) ? [slip] : []),
    ...(misspelt.get(slip) ?? []),
  ]);
  const meant = new Set(likely.filter((each) => isSlip(sound, each)));
  return meant.size === 1 ? { spelt, sound: [...meant][0]! } : word;
};

const FEWEST_JOINED = 6;
const STATES = new Set(['raw', 'dry', 'uncooked']);

export const findFood = (words: Word[]): NamedFood | undefined => {
  const named = exact.get(spelling(words)) ?? alike.get(sounds(words));
  if (named) return named;
  const [last, ...others] = words.toReversed();
  // "Dal uncooked"
  if (others.length && STATES.has(last!.spelt)) return findFood([last!, ...others.reverse()]);
  if (words.length > 2 || words.some(({ sound }) => sound.startsWith('='))) return undefined;
  const joined = soundOf(words.map(({ spelt }) => spelt).join(''));
  return joined.length < FEWEST_JOINED ? undefined : (inOneWord.get(joined) ?? undefined);
};

export const NAMES: string[] = [];

export const mostWords = ({ sound }: Word) => Math.max(longest.get(sound) ?? 0, 2);

export const titled = (phrase: string) => phrase.charAt(0).toUpperCase() + phrase.slice(1);

for (const { words, food, or, question } of UNSURE_WORDS) {
  for (const phrase of words.split(', ')) {
    add(phrase, { food: foodById(food), as: titled(phrase), or: { food: foodById(or), question } });
  }
}
for (const food of FOODS) {
  for (const phrase of [food.name, ...(food.words?.split(', ') ?? [])])
    add(phrase, { food, as: titled(phrase) });
}
