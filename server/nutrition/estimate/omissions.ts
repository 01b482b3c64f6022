import { INGREDIENTS, type IngredientId } from '../../content/ingredientList';
import { findFood, type NamedFood } from './foodNames';
import { foodById, madeOtherwise } from './foodTable';
import { BREAK } from './plainText';
import type { Word } from './sounds';
import { LESS, WITHOUT } from './spokenWords';

/** "Without sugar", "bina ghee aur namak", "less oil": what somebody left out of a dish, or half of it. */
export type Omission = { ids: IngredientId[]; called: string; share: number; length: number };

/** Who leaves out one of them leaves out the others as well. */
const ALIKE: IngredientId[][] = [
  ['oil', 'mustardOil', 'coconutOil', 'oliveOil'],
  ['milk', 'fullCreamMilk', 'skimmedMilk'],
  ['sugar'],
  ['ghee'],
  ['butter'],
  ['cream'],
  ['cheese'],
  ['salt'],
  ['mayonnaise'],
];
const isIngredient = (id: string): id is IngredientId => id in INGREDIENTS;

const FILLERS = new Set(['any', 'added', 'extra', 'much', 'the']);
const AND = new Set(['and', 'or', 'aur', 'ya', 'nor', 'n']);

const alike = (id: string) =>
  ALIKE.find((group) => group.some((each) => each === id)) ?? (isIngredient(id) ? [id] : undefined);
const groupOf = (words: Word[]) => alike(findFood(words)?.food.id ?? '');

export const omissionAt = (words: Word[], start: number): Omission => {
  const share = LESS.has(words[start]!.spelt) ? 0.5 : 1;
  let at = start + 1;
  while (FILLERS.has(words[at]?.spelt ?? '')) at += 1;
  const ids: IngredientId[] = [];
  const called: string[] = [];
  for (;;) {
    const word = words[at];
    if (!word || word.spelt === BREAK) break;
    const group = groupOf([word]);
    // "Without tadka": what it is doesn't matter, since it wasn't eaten.
    if (!called.length || group) {
      called.push(word.spelt);
      ids.push(...(group ?? []));
      at += 1;
    }
    if (!AND.has(words[at]?.spelt ?? '')) break;
    const next = WITHOUT.has(words[at + 1]?.spelt ?? '') ? at + 2 : at + 1;
    if (!words[next] || !ALIKE.some((group) => group === groupOf([words[next]!]))) break;
    at = next;
  }
  return { ids, called: called.join(' and '), share, length: at - start };
};

/** "Chai, cheeni nahi" */
export const omissionOf = ({ food, as = food.name }: NamedFood): Omission => ({
  ids: alike(food.id) ?? [],
  called: as.toLowerCase(),
  share: 1,
  length: 0,
});

export const withOmission = (named: NamedFood, { ids, called, share }: Omission): NamedFood => {
  const { food, as = food.name } = named;
  if (called === 'yolk' && food.id === 'egg') return { food: foodById('eggWhite') };
  const { dish } = food;
  if (!dish || !ids.some((id) => dish.from[id])) return named;
  const name = `${as} ${share === 1 ? 'without' : 'with less'} ${called}`;
  return { food: madeOtherwise(food, name, { without: ids, share }), as: name };
};
