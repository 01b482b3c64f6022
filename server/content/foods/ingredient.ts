import type { Micros } from '../../../src/api/nutrition/foodEstimates';
import type { ALLERGENS } from '../../../src/lib/account/assessmentOptions';
import type { PortionUnit } from '../../../src/lib/nutrition/portionUnits';

export type Allergen = Exclude<(typeof ALLERGENS)[number], 'None'>;

/**
 * What decides who eats it. A Jain eats nothing that is dug up whole (dried turmeric is customary, and peanuts are
 * seeds), nor mushrooms, brinjal and honey.
 */
export type Origin = 'plant' | 'root' | 'avoided by Jains' | 'honey' | 'milk' | 'egg' | 'meat' | 'fish';

/** Grams of one unit. The first is the one in which people count this food. */
type UnitWeights = Partial<Record<PortionUnit, number>>;

/** How a food is found in what somebody types, and how much of it they mean. */
export type Naming = {
  name: string;
  /**
   * Everyday names beside it, and dishes much like it, divided by commas. Plurals and other spellings of the same sound
   * are understood.
   */
  words?: string;
  units: UnitWeights;
  /** How many of the first unit somebody has who doesn't say; 1 if left out. */
  usual?: number;
  /** Grams of one of them, where the first unit is none: a pizza is counted in slices, a papaya in katori. */
  whole?: number;
  /** Grams in a packet or bottle of it. */
  packet?: number;
};

export const namesOf = ({ name, words }: Naming) => [name, ...(words?.split(/,\s+/) ?? [])];

export type Ingredient = Naming & {
  /** In 100 g: kilocalories, then grams of protein, carbohydrates (with the fibre), fat and fibre. */
  per100g: [kcal: number, proteinG: number, carbsG: number, fatG: number, fiberG: number];
  /** In 100 g, in the order of `MICROS`. Left out where brands differ too much. */
  micros?: number[];
  origin?: Origin;
  allergens?: Allergen[];
};

/** Vitamin A, D, K, folate, B12 and selenium are in µg, all others in mg. */
export const MICROS = [
  'vitaminA',
  'vitaminC',
  'vitaminD',
  'vitaminE',
  'vitaminK',
  'thiamin',
  'riboflavin',
  'niacin',
  'vitaminB6',
  'folate',
  'vitaminB12',
  'calcium',
  'iron',
  'magnesium',
  'phosphorus',
  'potassium',
  'sodium',
  'zinc',
  'selenium',
] as const satisfies (keyof Micros)[];

/** Keeps the ids as a type, so that no dish can name an ingredient that doesn't exist. */
export const defineIngredients = <Id extends string>(list: Record<Id, Ingredient>) => list;

export const WHEAT: Allergen[] = ['Wheat', 'Gluten'];
