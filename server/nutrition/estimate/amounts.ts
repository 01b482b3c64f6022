import { listed } from './spokenWords';

const NUMBERS = listed<number>({
  'one ek single once oru oka okati ondu ekta ekti another': 1,
  dedh: 1.5,
  'two do don double couple twice pair rendu randu eradu duto duti dui': 2,
  'dhai adhai': 2.5,
  'three teen tin few thrice moonu moonnu moodu mooru tinte tinti': 3,
  'four char chaar naalu nalu naalugu nalugu naalku charte charti': 4,
  'five paanch panch paach anju anchu aidu panchta': 5,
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
  sixty: 60,
  seventy: 70,
  eighty: 80,
  ninety: 90,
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
const MOST_WITH_PART = 5;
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

type Said = { amount: number; length: number };

const firstOf = ([word = '', next = '']: string[]): Said | undefined => {
  const more = MORE.get(word);
  const amount = numberOf(more ? next : word) ?? PARTS.get(more ? next : word);
  if (more) return { amount: (amount ?? 1) + more, length: amount === undefined ? 1 : 2 };
  const [tens = 0, ones = 0] = [NUMBERS.get(word), NUMBERS.get(next)];
  if (tens >= 20 && tens % 10 === 0 && ones >= 1 && ones < 10) return { amount: tens + ones, length: 2 };
  if (amount !== undefined) return { amount, length: 1 };
  return TIMES.has(word) ? { amount: 1, length: 0 } : undefined;
};

const skipArticle = (words: string[]) => (ARTICLES.has(words[0] ?? '') ? 1 : 0);

/** What may follow an amount and change it, in this order. */
const CHANGES: ((amount: number, behind: string[]) => Said | undefined)[] = [
  // "1 1/2", "ek aur aadhi", "one and a half", "three quarter"
  (amount, behind) => {
    if (!Number.isInteger(amount)) return undefined;
    const [word = ''] = behind;
    if (word.includes('/')) return { amount: amount + numberOf(word)!, length: 1 };
    if (word !== 'half' && PARTS.has(word)) return { amount: amount * PARTS.get(word)!, length: 1 };
    const at = 1 + skipArticle(behind.slice(1));
    const part = PARTS.get(behind[at] ?? '') ?? (behind[at]?.includes('/') && numberOf(behind[at]));
    // "Litchi 10 and half a mango"
    return AND.has(word) && part && amount <= MOST_WITH_PART
      ? { amount: amount + part, length: at + 1 }
      : undefined;
  },
  // "Half a dozen", "dhai sau", "do sau pachas", "two hundred and fifty"
  (amount, behind) => {
    const at = skipArticle(behind);
    const times = TIMES.get(behind[at] ?? '');
    if (!times) return undefined;
    const next = at + (behind[at + 1] === 'and' ? 2 : 1);
    const rest = times === 100 ? firstOf(behind.slice(next)) : undefined;
    return rest?.length && rest.amount < 100
      ? { amount: amount * times + rest.amount, length: next + rest.length }
      : { amount: amount * times, length: at + 1 };
  },
  // "One point five"
  (amount, [word, next]) => {
    const tenths = word === 'point' && numberOf(next);
    return tenths && tenths < 10 ? { amount: amount + tenths / 10, length: 2 } : undefined;
  },
  // "2 x 50 g"
  (amount, [word, next]) => {
    const each = word === 'x' && numberOf(next);
    return each ? { amount: amount * each, length: 2 } : undefined;
  },
  // "2 to 3 roti", "do teen roti"
  (amount, [word = '', next]) => {
    const isRange = UP_TO.has(word);
    const most = isRange ? numberOf(next) : NUMBERS.get(word);
    if (most === undefined || most <= amount || (!isRange && most > 10)) return undefined;
    return { amount: (amount + most) / 2, length: isRange ? 2 : 1 };
  },
];

/** How much the words from a place on say, and how many of them say it. */
export const amountAt = (words: string[], at: number): Said | undefined => {
  if (isQuarterOfWeight(words, at)) return { amount: 0.25, length: 1 };
  const first = firstOf(words.slice(at, at + 2));
  return (
    first &&
    CHANGES.reduce(({ amount, length }, change) => {
      const changed = change(amount, words.slice(at + length, at + length + 4));
      return changed ? { amount: changed.amount, length: length + changed.length } : { amount, length };
    }, first)
  );
};
