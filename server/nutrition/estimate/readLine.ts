import { amountAt, isQuarterOfWeight } from './amounts';
import { findFood, hear, mostWords, type NamedFood, titled, type Word } from './foodNames';
import { kindIn } from './kinds';
import { type Omission, omissionAt, withOmission } from './omissions';
import { BREAK, wordsIn } from './plainText';
import { isCounted, type Measure } from './portions';
import { BREAKS, EMPTY_WORDS, JOINERS, LESS, SIZE_WORDS, UNIT_WORDS, WITHOUT } from './spokenWords';

export type ReadFood = { named: NamedFood; measure: Measure };
/** The member has counted it already, or read it on the packet; perhaps nobody else knows the food. */
export type CountedFood = { name: string; calories: number };
export type ReadLine = {
  foods: (ReadFood | CountedFood)[];
  /** What may be food, but isn't in the table. */
  unknown: string[];
  /** Calories that may be those of all foods or of the last. */
  unclear?: number;
};

type Part =
  | { food: NamedFood }
  | { amount: number; isArticle?: true }
  | { unit: Measure['unit'] }
  | { size: number }
  | { without: Omission };

/** A food and what was said about it, between two breaks. */
type Chunk = { parts: Part[]; words: string[]; unknown: string[]; isTotal?: true };

type Found = { length: number; named?: NamedFood };

const MOST_AHEAD = 8;

/** The next words without those that say nothing, each with the number of words up to it. */
const aheadOf = (words: Word[], at: number) => {
  const ahead: { word: Word; length: number }[] = [];
  for (let next = at; next < words.length && ahead.length < MOST_AHEAD; next += 1) {
    const word = words[next]!;
    if (word.spelt === BREAK) break;
    if (!EMPTY_WORDS.has(word.spelt)) ahead.push({ word, length: next - at + 1 });
  }
  return ahead;
};

const longestName = (words: Word[]): Found | undefined => {
  for (let length = Math.min(words[0] ? mostWords(words[0]) : 0, words.length); length; length -= 1) {
    const named = findFood(words.slice(0, length));
    if (named) return { named, length };
  }
  return undefined;
};

/** "Mixed dry fruits": the "dry" that was passed over begins a name of its own. */
const isTornApart = (words: Word[], at: number, length: number) =>
  words.slice(at, at + length - 1).some((word, index) => {
    if (!EMPTY_WORDS.has(word.spelt)) return false;
    const from = at + index;
    const name = longestName(words.slice(from, from + MOST_AHEAD));
    return name !== undefined && from + name.length >= at + length;
  });

/** The food whose name begins here: the longest, be it said with words between ("veg grilled sandwich"). */
const foodAt = (words: Word[], at: number): Found | undefined => {
  const name = longestName(words.slice(at, at + MOST_AHEAD));
  const ahead = aheadOf(words, at);
  const others = [longestName, kindIn].flatMap((find) => {
    const found = find(ahead.map(({ word }) => word));
    if (!found) return [];
    const { length } = ahead[found.length - 1]!;
    return isTornApart(words, at, length) ? [] : { ...found, length };
  });
  return [name, ...others].reduce(
    (best, found) => (found && found.length > (best?.length ?? 0) ? found : best),
    undefined,
  );
};

const chunksOf = (text: string): Chunk[] => {
  const spelt = wordsIn(text).filter((word) => !JOINERS.has(word));
  const words = spelt.map(hear);
  const chunks: Chunk[] = [];
  let chunk: Chunk = { parts: [], words: [], unknown: [] };
  /** What stands together, with no amount between. */
  let run: { words: string[]; isUnknown: boolean } = { words: [], isUnknown: false };
  const endRun = () => {
    if (run.isUnknown) chunk.unknown.push(run.words.join(' '));
    run = { words: [], isUnknown: false };
  };
  const end = () => {
    endRun();
    chunks.push(chunk);
    chunk = { parts: [], words: [], unknown: [] };
  };
  const measure = (part: Part) => {
    endRun();
    chunk.parts.push(part);
  };
  for (let at = 0; at < words.length; at += 1) {
    const word = spelt[at]!;
    const found = isQuarterOfWeight(spelt, at) ? undefined : foodAt(words, at);
    const amount = found ? undefined : amountAt(spelt, at);
    const length = found?.length ?? amount?.length ?? 1;
    const said = spelt.slice(at, at + length);
    if (found || !(word === BREAK || word === 'total' || BREAKS.has(word))) chunk.words.push(...said);
    if (found) {
      run.words.push(...said);
      if (found.named) chunk.parts.push({ food: found.named });
      else run.isUnknown = true;
    } else if (word === BREAK || BREAKS.has(word)) end();
    else if (WITHOUT.has(word) || LESS.has(word)) {
      const omission = omissionAt(words, at);
      chunk.parts.push({ without: omission });
      at += omission.length - 1;
    } else if (word === 'a' || word === 'an') measure({ amount: 1, isArticle: true });
    else if (amount) measure({ amount: amount.amount });
    // A full plate is a plate.
    else if (UNIT_WORDS.get(word) === 'whole' && UNIT_WORDS.has(spelt[at + 1] ?? '')) continue;
    else if (UNIT_WORDS.has(word)) measure({ unit: UNIT_WORDS.get(word)! });
    else if (SIZE_WORDS.has(word)) measure({ size: SIZE_WORDS.get(word)! });
    else if (word === 'total') chunk.isTotal = true;
    else if (!EMPTY_WORDS.has(word)) {
      run.words.push(word);
      run.isUnknown = true;
    }
    at += length - 1;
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
    if ('without' in part) continue;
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

/** A plate of chole bhature, wherever the plate is named, is one serving of both; half a plate is half of both. */
const onOnePlate = (foods: ReadFood[]): ReadFood[] => {
  const [plate, ...others] = foods.map(({ measure }) => measure).filter((measure) => !isEmpty(measure));
  const isShared =
    plate && !others.length && foods.length > 1 && (plate.unit === 'plate' || plate.unit === 'serving');
  return isShared ? foods.map(({ named }) => ({ named, measure: { ...plate, unit: 'serving' } })) : foods;
};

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
  return onOnePlate(measured);
};

export const nameOf = (food: ReadFood | CountedFood) =>
  'named' in food ? (food.named.as ?? food.named.food.name) : food.name;

const isCalories = (word?: string) => UNIT_WORDS.get(word ?? '') === 'kcal';

/** What the member says a chunk has, with the name that is left without it. */
const countedIn = ({ parts, words }: Chunk): CountedFood | undefined => {
  const counts = inTurns(parts)
    .gaps.flat()
    .filter(({ unit, amount }) => unit === 'kcal' && amount !== undefined);
  if (!counts.length) return undefined;
  const name = words.filter((word, at) => !isCalories(word) && !isCalories(words[at + 1])).join(' ');
  return { name: titled(name), calories: counts.reduce((sum, { amount }) => sum + amount!, 0) };
};

/** "Litti chokha, 3 litti" names the litti twice. */
const namedOnce = (foods: ReadLine['foods']) =>
  foods.filter(
    (food) =>
      !('named' in food) ||
      !isEmpty(food.measure) ||
      !foods.some((other) => other !== food && 'named' in other && other.named.food === food.named.food),
  );

export const readLine = (text: string): ReadLine => {
  let foods: ReadLine['foods'] = [];
  const unknown: string[] = [];
  let unclear: number | undefined;
  for (const chunk of chunksOf(text)) {
    const counted = countedIn(chunk);
    if (counted) {
      const isForAll = chunk.isTotal || (!counted.name && foods.length > 0);
      if (isForAll && !chunk.isTotal && foods.length > 1) unclear = counted.calories;
      const names = [...foods.map(nameOf), counted.name].filter(Boolean);
      foods = isForAll ? [{ ...counted, name: names.join(', ') }] : [...foods, counted];
      continue;
    }
    unknown.push(...chunk.unknown);
    const omissions = chunk.parts.flatMap((part) => ('without' in part ? part.without : []));
    const without = (food: ReadFood) => ({ ...food, named: omissions.reduce(withOmission, food.named) });
    const found = measuredFoods(chunk.parts);
    const last = foods.at(-1);
    if (!found.length && last && 'named' in last) {
      // "dal, 1 katori", "chai, no sugar"
      const [measure] = inTurns(chunk.parts).gaps[0]!;
      foods = foods.with(-1, without(measure && isEmpty(last.measure) ? { ...last, measure } : last));
    }
    foods.push(...found.map(without));
  }
  return { foods: namedOnce(foods), unknown, unclear };
};
