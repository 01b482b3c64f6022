import { isBread, isThali } from '../../content/foodList';
import { amountAt } from './amounts';
import { foodAt } from './foodAt';
import type { NamedFood } from './foodNames';
import { type AnyFood, energyOf, isSameFood, partOf, type ReadFood } from './readFood';
import type { Word } from './sounds';

/** What stood on the plate and stayed there: "left the rice", "gave half of the dosa to my son". */
export type Uneaten = { named: NamedFood; share: number };

const BETWEEN = new Set(
  'the a an any all my of to eat eating have take taking touch like use using add put'.split(' '),
);
/** What follows was eaten in part, and nobody knows in what part. */
const NOT_ALL = new Set('finish finished complete completed all full whole entire everything'.split(' '));
const REMAINDER = new Set('rest it some them most remaining little bit that'.split(' '));

const GIVEN = new Set(['gave', 'give']);

const skip = (words: Word[], at: number, passed: Set<string>) => {
  let next = at;
  while (passed.has(words[next]?.spelt ?? '')) next += 1;
  return next;
};

export const uneatenAt = (words: Word[], at: number): (Uneaten & { length: number }) | undefined => {
  const from = skip(words, at + 1, BETWEEN);
  const said = amountAt(
    words.slice(from, from + 3).map(({ spelt }) => spelt),
    0,
  );
  const part = said && said.amount < 1 ? said : undefined;
  // "Mom gave a samosa"
  if (!part && GIVEN.has(words[at]!.spelt)) return undefined;
  const next = skip(words, from + (part?.length ?? 0), BETWEEN);
  const found = foodAt(words, next);
  if (!found?.named) return undefined;
  return { named: found.named, share: part?.amount ?? 1, length: next + found.length - at };
};

const LEFT = new Set("left kept saved gave give threw couldn't couldnt".split(' '));

/** "Left the rest", "didn't finish it": but "left for office" and "didn't have breakfast" say nothing of the food. */
export const isPartly = (words: Word[], at: number) => {
  const next = words[skip(words, at + 1, new Set(['the', 'my', 'a', 'eat']))]?.spelt ?? '';
  return NOT_ALL.has(next) || (LEFT.has(words[at]!.spelt) && REMAINDER.has(next));
};

/** Of a thali it takes away as much as one serving. */
export const withoutUneaten = (foods: AnyFood[], { named, share }: Uneaten): AnyFood[] => {
  const left: ReadFood = { named, measure: isBread(named.food.id) ? {} : { amount: 1 } };
  const at = foods.findLastIndex((food) => isSameFood(food, left));
  if (at >= 0) return share === 1 ? foods.toSpliced(at, 1) : foods.with(at, partOf(foods[at]!, 1 - share));
  const thali = foods.findIndex((food) => 'named' in food && isThali(food.named.food.id));
  if (thali < 0) return foods;
  const rest = 1 - (share * energyOf(left)) / energyOf(foods[thali] as ReadFood);
  return foods.with(thali, partOf(foods[thali]!, rest));
};
