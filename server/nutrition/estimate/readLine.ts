import { capitalized } from '../../../src/lib/capitalized';
import { type Chunk, chunksOf } from './chunks';
import { findFood, UNCOOKED } from './foodNames';
import { madeOf, madeWithMeat } from './joinedFoods';
import {
  inTurns,
  isMadeOf,
  isMaterial,
  isSide,
  measuredBehind,
  measuredFoods,
  ofMainDish,
  withContent,
} from './measuredFoods';
import { withOmission } from './omissions';
import { BREAK } from './plainText';
import { isSpooned, type Measure, weightOf } from './portions';
import { type AnyFood, isEmpty, isSameFood, nameOf, partOf, type ReadFood } from './readFood';
import { wordsOf } from './sounds';
import { SPENT } from './spokenWords';
import { addTold, namedOnce, toldFrom } from './toldTwice';
import { withoutUneaten } from './uneaten';

type ReadLine = {
  foods: AnyFood[];
  /** What may be food, but isn't in the table. */
  unknown: string[];
  /** Some of it was left, and nobody knows how much. */
  isPartlyEaten: boolean;
  /** Calories that may be those of all foods or of the last. */
  unclear?: number;
};

const WITH = new Set(['with', 'wid', 'using', 'on', 'in']);
const AND = new Set(['and', 'n', 'nd', 'aur', 'ar']);
const ONLY = new Set(['only', 'sirf', 'bas']);

/** "2 roti, 40 g each" */
const ofEach = (measure: Measure): Measure =>
  measure.grams ? { ...measure, grams: measure.grams * (measure.amount ?? 1) } : measure;

/** "Rice 50 g raw", "chicken 200 g (raw weight)": behind the weight it is of the food before. */
const asBought = ({ named, measure }: ReadFood, { parts, words }: Chunk) => {
  const state = words.slice(-2).find((word) => UNCOOKED.has(word));
  const isBehind = state && !!weightOf(measure) && !('food' in (parts.at(-1) ?? {}));
  return (isBehind && findFood(wordsOf(`${state} ${nameOf({ named, measure })}`))) || named;
};

/** "3 roti, no, 2 roti", "chole bhature one plate, one bhatura only" */
const withoutCorrected = (
  foods: AnyFood[],
  by: ReadFood[],
  { isCorrection, behind, words }: Chunk,
  before: number,
) => {
  const isOnly = behind === BREAK && words.some((word) => ONLY.has(word));
  if (!by.length || (!isCorrection && !isOnly)) return foods;
  const others = foods.filter((food) => !by.some((other) => isSameFood(food, other)));
  const isAnother = isCorrection === 'any food' && others.length === foods.length;
  return isAnother ? foods.slice(0, before) : others;
};

export const readLine = (text: string): ReadLine => {
  let foods: AnyFood[] = [];
  let unclear: number | undefined;
  /** "With", and what an "and" adds to it. */
  let isWith = false;
  /** "Made with" */
  let isInside = false;
  /** How many there were before the last chunk. */
  let before = 0;
  /** From where on no comma stands between them. */
  let together = 0;
  const chunks = chunksOf(text);
  for (const [place, chunk] of chunks.entries()) {
    // "Blorf, no wait, dal"
    if (chunk.isCorrection === 'any food' && !chunks[place - 1]!.parts.length)
      chunks[place - 1]!.unknown = [];
    const { parts, omissions, words, calories, behind = '', eatenShare } = chunk;
    if (calories !== undefined) {
      const name = capitalized(words.join(' '));
      chunk.unknown = words.some((word) => SPENT.has(word)) ? [name] : [];
      const isForAll = chunk.isTotal || (!name && foods.length > 0);
      if (isForAll && !chunk.isTotal && foods.length > 1) unclear = calories;
      const names = [...foods.map(nameOf), name].filter(Boolean);
      foods = isForAll ? [{ calories, name: names.join(', ') }] : [...foods, { calories, name }];
      continue;
    }
    const without = (food: ReadFood) => ({
      named: omissions.reduce(withOmission, asBought(food, chunk)),
      measure: words.includes('each') ? ofEach(food.measure) : food.measure,
    });
    const hasMore = words.includes('extra');
    const from = hasMore ? parts.length : toldFrom(parts);
    let found = measuredFoods(parts.slice(0, from)).map(without);
    const last = foods.at(-1);
    if (!parts.some((part) => 'food' in part) && last && 'named' in last) {
      // "dal, 1 katori", "chai, no sugar"
      const [said] = inTurns(parts).gaps[0]!;
      const isMore = said && (said.unit || said.size);
      const measure =
        chunk.isCorrection && said ? said : withContent(last.measure, isMore ? said : undefined);
      foods = foods.with(-1, without({ ...last, measure }));
      if (said && !chunk.isCorrection) foods = measuredBehind(foods, together, said);
    }
    foods = withoutCorrected(foods, found, chunk, before);
    before = foods.length;
    if (behind === BREAK && found.some((food) => !isSide(food))) together = foods.length;
    // "A shake made with banana, milk"
    const isListedInside: boolean =
      behind === BREAK && isInside && found.every((food) => isMadeOf(foods.at(-1), food));
    const goesOn: boolean = AND.has(behind) || isListedInside;
    isWith = WITH.has(behind) || (isWith && goesOn);
    isInside = behind === 'using' || (isInside && goesOn);
    // Nobody has a glass of jaggery.
    if (isWith || found.every(({ named }) => isSpooned(named.food))) {
      [foods, found] = ofMainDish(foods, found, parts, isWith);
    }
    for (const [index, food] of found.entries()) {
      const dish = foods.at(-1);
      const isInDish = isWith && isEmpty(food.measure) && dish && 'named' in dish;
      const made =
        isInDish &&
        (madeWithMeat(food.named, dish.named) ?? (behind === 'using' && madeOf(food.named, dish.named)));
      const isListed = !isWith && index === 0;
      if (made) foods = foods.with(-1, { ...dish, named: made });
      // "Chapati made with flour and ghee", but "tea made with milk and biscuits"
      else if (isInDish && isInside && (behind === 'using' || isMaterial(food) || isMadeOf(dish, food)))
        continue;
      else if (hasMore || (isListed && behind !== BREAK)) foods = [...foods, food];
      else foods = addTold(foods, food, isListed);
    }
    for (const told of measuredFoods(parts.slice(from)).map(without)) foods = addTold(foods, told);
    if (eatenShare) foods = foods.map((food, at) => (at < together ? food : partOf(food, eatenShare)));
  }
  return {
    foods: namedOnce(chunks.flatMap(({ uneaten }) => uneaten).reduce(withoutUneaten, foods)),
    unknown: chunks.flatMap(({ unknown }) => unknown),
    isPartlyEaten:
      chunks.some((chunk) => chunk.isPartlyEaten) && !chunks.some(({ eatenShare }) => eatenShare),
    unclear,
  };
};
