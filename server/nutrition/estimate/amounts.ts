import { listed } from './spokenWords';

const NUMBERS = listed<number>({
  'one ek single': 1,
  dedh: 1.5,
  'two do double couple': 2,
  'dhai adhai': 2.5,
  'three teen tin few': 3,
  'four char chaar': 4,
  'five paanch panch': 5,
  'six cheh chhe chhah che': 6,
  'seven saat sat': 7,
  'eight aath': 8,
  'nine nau': 9,
  'ten das dus': 10,
  eleven: 11,
  'twelve barah': 12,
  'fifteen pandrah': 15,
  'twenty bees': 20,
  'twentyfive pachees pachis': 25,
  thirty: 30,
  forty: 40,
  'fifty pachas': 50,
});
const PARTS = listed<number>({
  'half aadha adha aadhi adhi aadhe adhe': 0.5,
  'quarter quarters chauthai': 0.25,
  'third thirds': 1 / 3,
});
/** "Sadhe teen" is half more than three, "paune do" a quarter less than two. */
const MORE = listed<number>({
  'sadhe saadhe saade': 0.5,
  'sava sawa savaa': 0.25,
  'paune pauna paun': -0.25,
});
const TIMES = listed<number>({ 'dozen dozens darjan': 12, 'hundred sau': 100 });
const AND = new Set(['and', 'aur', 'n', 'nd', 'plus']);
const UP_TO = new Set(['to', 'or', 'ya']);
const ARTICLES = new Set(['a', 'an', 'ek']);
/** Before a kilo it is a quarter, anywhere else a bread. */
const PAV = new Set(['pav', 'paav', 'pao']);
const OF_WEIGHT = new Set(['kilo', 'kg', 'litre', 'liter']);

export const isQuarterOfWeight = (words: string[], at: number) =>
  PAV.has(words[at] ?? '') && OF_WEIGHT.has(words[at + 1] ?? '');

export const isNumberWord = (word: string) =>
  [NUMBERS, PARTS, MORE, TIMES].some((words) => words.has(word)) || /\d/.test(word);

const numberOf = (word = '') => {
  const [, over, under] = /^(\d+)\/(\d+)$/.exec(word) ?? [];
  if (under) return Number(over) / Number(under);
  return /^[\d.]/.test(word) ? Number(word) : NUMBERS.get(word);
};

/** How much the words from a place on say, and how many of them say it: "1 1/2", "ek aur aadhi", "half a dozen". */
export const amountAt = (words: string[], start: number): { amount: number; length: number } | undefined => {
  let at = start;
  const word = () => words[at] ?? '';
  if (isQuarterOfWeight(words, at)) return { amount: 0.25, length: 1 };
  const more = MORE.get(word());
  if (more) at += 1;
  let amount = numberOf(word()) ?? PARTS.get(word());
  if (amount === undefined) {
    if (!more && !TIMES.has(word())) return undefined;
    amount = 1;
  } else at += 1;
  if (more) amount += more;
  const isWhole = Number.isInteger(amount);
  if (isWhole && /\//.test(word())) {
    amount += numberOf(word())!;
    at += 1;
  } else if (isWhole && AND.has(word())) {
    const behind = ARTICLES.has(words[at + 1] ?? '') ? at + 2 : at + 1;
    const part =
      PARTS.get(words[behind] ?? '') ?? (words[behind]?.includes('/') ? numberOf(words[behind]) : undefined);
    if (part) {
      amount += part;
      at = behind + 1;
    }
  } else if (isWhole && word() !== 'half' && PARTS.has(word())) {
    amount *= PARTS.get(word())!;
    at += 1;
  }
  const behind = ARTICLES.has(word()) ? at + 1 : at;
  const times = TIMES.get(words[behind] ?? '');
  if (times) {
    amount *= times;
    at = behind + 1;
    const rest = numberOf(word());
    if (times === 100 && rest && rest < 100) {
      amount += rest;
      at += 1;
    }
  }
  if (word() === 'x' && numberOf(words[at + 1])) {
    amount *= numberOf(words[at + 1])!;
    at += 2;
  }
  // "2 to 3 roti", "do teen roti"
  const isRange = UP_TO.has(word());
  const most = numberOf(isRange ? words[at + 1] : /^[a-z]/.test(word()) ? word() : '');
  if (most !== undefined && most > amount && (isRange || most <= 10)) {
    amount = (amount + most) / 2;
    at += isRange ? 2 : 1;
  }
  return { amount, length: at - start };
};
