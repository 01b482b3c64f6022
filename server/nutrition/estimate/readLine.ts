import { findFood, LONGEST_NAME, type NamedFood } from './foodWords';
import { isCounted, type Measure } from './portions';
import { BREAKS, EMPTY_WORDS, JOINERS, NUMBER_WORDS, SIZE_WORDS, UNIT_WORDS, WITHOUT } from './spokenWords';

export type ReadFood = { named: NamedFood; measure: Measure };
export type ReadLine = {
  foods: ReadFood[];
  /** What may be food, but isn't in the table. */
  unknown: string[];
};

const FRACTIONS: Record<string, number> = { '½': 0.5, '¼': 0.25, '¾': 0.75, '⅓': 0.33, '⅔': 0.67 };
const BREAK = ';';
/** Of any script, and pictures of food: what isn't understood must still be noticed. */
const WORDS = /\d*\.?\d+|[\p{L}\p{M}][\p{L}\p{M}']*|[\u{1f32d}-\u{1f37f}\u{1f950}-\u{1f96f}]|;/gu;

/** One way to write every amount, and a break wherever one food ends by a sign. */
const plainText = (text: string) =>
  text
    .toLowerCase()
    .replace(/^\s*1[.)]\s*[a-z].*$/s, (list) =>
      list.replace(/(^|[\s,;])\d{1,2}[.)](?=\s*[a-z])/g, ` ${BREAK} `),
    )
    // When it was eaten, which is no amount.
    .replace(/\b\d{1,2}(?:[:.]\d{2})? ?[ap]\.?m\b\.?|\b\d{1,2}:\d{2}\b/g, ' ')
    .replace(/(\d+)?\s?([½¼¾⅓⅔])/g, (_, whole, sign) => ` ${Number(whole ?? 0) + FRACTIONS[sign]!} `)
    .normalize('NFKD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/(\d+) +([1-3])\/([2-4])(?!\d)/g, (_, whole, over, under) => `${Number(whole) + over / under}`)
    .replace(/(?<!\d)([1-3])\/([2-4])(?!\d)/g, (_, over, under) => `${over / under}`)
    .replace(/\b(\d+|one|two|three|ek|do|teen) and (?:a )?half\b/g, (_, whole) =>
      String((NUMBER_WORDS.get(whole) ?? Number(whole)) + 0.5),
    )
    .replace(/(\d+(?:\.\d+)?)(?:-|–| to | or )(\d+(?:\.\d+)?)/g, (_, from, to) =>
      String((Number(from) + Number(to)) / 2),
    )
    .replace(/(\d),(\d{3})(?!\d)/g, '$1$2')
    .replace(/\d+ ?%/g, ' ')
    .replace(/\bw\/o\b/g, ' without ')
    .replace(/\bw\/ ?/g, ' with ')
    .replace(
      /\b(?:without|no|bina) (?:any |added )?(?:sugar|cheeni|chini)\b|\bsugar[ -]?free\b|\bunsweetened\b/g,
      'sugarless',
    )
    .replace(/\b(?!fat)[a-z]+[ -]free\b/g, ' ')
    .replace(/\b(?:less|low|little|kam) (?:sugar|cheeni|chini)\b/g, ' ')
    .replace(
      /\b(tea|chai|coffee) (?:without|no|bina) (?:milk|doodh)\b(?: (?:and|or|aur|&) (?:no )?(sugar)(?:less)?\b)?/g,
      (_, drink, sugar) => `black ${drink}${sugar ? ' sugarless' : ''}`,
    )
    // The name of a maker has become that of the dish.
    .replace(/\bmagg(?:i|ie|y)\b(?: masala)?/g, 'instant noodles')
    .replace(/\b(?:coke|pepsi)\b/g, 'cola')
    .replace(/\bpann?[ei]r\b/g, 'paneer')
    .replace(/\boml?[ae]?l[ei]t?t?e?s?\b|\bomlett?e?s?\b/g, 'omelette')
    .replace(/\b(\d) eggs? omelette\b/g, (_, eggs) => `${eggs / 2} omelette`)
    .replace(/\bomelette (?:of |with )?(\d) eggs?\b/g, (_, eggs) => `${eggs / 2} omelette`)
    .replace(
      /\b(without|no|bina) ([a-z]+) (?:and|or|aur|&) (sugar|ghee|oil|butter|salt|cheese|cream|mayo)\b/g,
      '$1 $2 $1 $3',
    )
    // As the food table writes it.
    .replace(/, (dry|raw|uncooked|tinned)\b/g, ' $1')
    .replace(/[,;+&\n/•]|\.(?!\d)/g, ` ${BREAK} `);

type Part =
  { food: NamedFood } | { amount: number; isArticle?: true } | { unit: Measure['unit'] } | { size: number };

/** A food and what was said about it, between two breaks. */
type Chunk = { parts: Part[]; words: string[]; hasUnknown: boolean };

const chunksOf = (text: string): Chunk[] => {
  const words = (plainText(text).match(WORDS) ?? []).filter((word) => !JOINERS.has(word));
  const chunks: Chunk[] = [];
  let chunk: Chunk = { parts: [], words: [], hasUnknown: false };
  const end = () => {
    chunks.push(chunk);
    chunk = { parts: [], words: [], hasUnknown: false };
  };
  let isLeftOut = false;
  for (let at = 0; at < words.length; at += 1) {
    const word = words[at]!;
    let length = Math.min(LONGEST_NAME, words.length - at);
    while (length && !findFood(words.slice(at, at + length))) length -= 1;
    if (length) {
      const name = words.slice(at, at + length);
      if (!isLeftOut) {
        chunk.parts.push({ food: findFood(name)! });
        chunk.words.push(...name);
      }
      isLeftOut = false;
      at += length - 1;
    } else if (word === BREAK || BREAKS.has(word)) end();
    else if (WITHOUT.has(word)) isLeftOut = true;
    else if (word === 'a' || word === 'an') chunk.parts.push({ amount: 1, isArticle: true });
    else if (/\d/.test(word)) chunk.parts.push({ amount: Number(word) });
    else if (NUMBER_WORDS.has(word)) chunk.parts.push({ amount: NUMBER_WORDS.get(word)! });
    else if (UNIT_WORDS.has(word)) chunk.parts.push({ unit: UNIT_WORDS.get(word)! });
    else if (SIZE_WORDS.has(word)) chunk.parts.push({ size: SIZE_WORDS.get(word)! });
    else if (!EMPTY_WORDS.has(word)) {
      chunk.words.push(word);
      chunk.hasUnknown = true;
    }
  }
  end();
  return chunks;
};

type Gap = (Measure & { isArticle?: boolean })[];

/** Foods, and the measures that stand before, between and after them. */
const inTurns = (parts: Part[]) => {
  const foods: NamedFood[] = [];
  const gaps: Gap[] = [[]];
  for (const part of parts) {
    if ('food' in part) {
      foods.push(part.food);
      gaps.push([]);
      continue;
    }
    const gap = gaps.at(-1)!;
    const last = gap.at(-1);
    const isNew =
      !last ||
      ('amount' in part && last.amount !== undefined && !last.isArticle && !part.isArticle) ||
      ('unit' in part && last.unit !== undefined);
    if (isNew) gap.push({ ...part });
    else if (!('isArticle' in part && last.amount !== undefined)) {
      Object.assign(last, part, 'amount' in part && { isArticle: part.isArticle });
    }
  }
  return { foods, gaps };
};

const isEmpty = (measure: Measure) => !Object.keys(measure).length;

const isWeight = ({ unit }: Measure) => unit === 'g' || unit === 'kg';

/** "1 katori (150 g)": the weight tells how much the katori held. */
const withWeight = (measure: Measure, weight?: Measure): Measure =>
  weight?.amount !== undefined && isWeight(weight) && !isWeight(measure)
    ? { ...measure, grams: weight.amount * (weight.unit === 'kg' ? 1000 : 1) }
    : measure;

/** People write "2 roti" as well as "roti 2", and some add the weight behind: "1 katori dal (150 g)". */
const measuredFoods = (parts: Part[]): ReadFood[] => {
  const { foods, gaps } = inTurns(parts);
  const isBehind = !gaps[0]!.length && gaps.at(-1)!.length > 0;
  // "Puri 4 aloo sabzi": a mere number goes with what is counted.
  if (!isBehind && !gaps[0]!.length && foods.length > 1) {
    const [first, second] = foods as [NamedFood, NamedFood];
    const [measure, ...others] = gaps[1]!;
    const isNumber = measure?.amount !== undefined && !measure.unit && !measure.isArticle && !measure.size;
    if (isNumber && !others.length && isCounted(first.food) && !isCounted(second.food)) {
      gaps[0] = [measure];
      gaps[1] = [];
    }
  }
  const measured = foods.map((named, index): ReadFood => {
    const [before, after] = [gaps[index]!, gaps[index + 1]!];
    if (isBehind) return { named, measure: withWeight(after[0] ?? {}, after[1]) };
    const measure = before.at(-1) ?? {};
    // The last measure before the next food belongs to that one.
    const own = index === foods.length - 1 ? after[0] : after.length > 1 ? after[0] : undefined;
    if (!own) return { named, measure };
    if (!before.length) return { named, measure: own };
    return { named, measure: withWeight(measure, own) };
  });
  // Half a plate of chole bhature is half of both.
  const [{ measure: { amount, unit } = {} } = {}, ...others] = measured;
  if (unit === 'plate' || unit === 'serving') {
    for (const other of others) if (isEmpty(other.measure)) other.measure = { amount, unit: 'serving' };
  }
  return measured;
};

export const readLine = (text: string): ReadLine => {
  const foods: ReadFood[] = [];
  const unknown: string[] = [];
  for (const { parts, words, hasUnknown } of chunksOf(text)) {
    if (hasUnknown) unknown.push(words.join(' '));
    const found = measuredFoods(parts);
    const last = foods.at(-1);
    const [measure] = found.length ? [] : inTurns(parts).gaps[0]!;
    // "dal, 1 katori"
    if (measure && last && isEmpty(last.measure)) last.measure = measure;
    foods.push(...found);
  }
  return { foods, unknown };
};
