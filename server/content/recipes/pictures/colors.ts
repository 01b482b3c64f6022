import type { IngredientId } from '../../ingredientList';
import type { CatalogueRecipe } from '../recipe';

type Rule = [IngredientId, string];

/** The first ingredient that a dish has gives it its colour. */
const GRAVY: Rule[] = [
  ['sarsonLeaves', '#55752b'],
  ['besan', '#ecc04a'],
  ['coconutMilk', '#efd9a2'],
  ['toorDal', '#e2a838'],
  ['masoorDal', '#e0913c'],
  ['moongDal', '#e6bc4d'],
  ['rajmaDry', '#a3432a'],
  ['spinach', '#4f7f31'],
  ['wholeMoong', '#a9a84c'],
  ['chickpeas', '#b8672f'],
  ['pumpkin', '#dd8f33'],
  ['tomato', '#c65a2c'],
  ['curd', '#f6ead0'],
  ['cucumber', '#fbf4e4'],
];

const GRAIN: Rule[] = [
  ['ragi', '#9c6c57'],
  ['oats', '#e5d0a6'],
  ['dalia', '#d8b273'],
  ['greekYogurt', '#fdf9ee'],
  ['coconutMilk', '#f1dfb4'],
  ['soySauce', '#e2b877'],
  ['turmeric', '#f1cf62'],
  ['suji', '#f0dca9'],
  ['foxtailMillet', '#ecd389'],
  ['rice', '#fbf6e8'],
];

const DRINK: Rule[] = [
  ['soyMilk', '#ddb98a'],
  ['sattu', '#e3cb95'],
  ['turmeric', '#f3d077'],
  ['curd', '#fbf6ea'],
  ['banana', '#f6e6b6'],
];

const CRUST: Rule[] = [
  ['ragi', '#8f5f4a'],
  ['spinach', '#6f9440'],
  ['paneer', '#f7d9a0'],
  ['moongDal', '#e5bb55'],
  ['besan', '#eabb4c'],
  ['dates', '#7d4a2a'],
  ['sattu', '#c99a57'],
  ['atta', '#d9a765'],
  ['rice', '#f2cd8a'],
  ['suji', '#f0cf8e'],
];

const pick = (rules: Rule[], { from }: CatalogueRecipe, otherwise: string) =>
  rules.find(([id]) => from[id])?.[1] ?? otherwise;

export const gravyOf = (recipe: CatalogueRecipe) => pick(GRAVY, recipe, '#c9772e');
export const grainOf = (recipe: CatalogueRecipe) => pick(GRAIN, recipe, '#f3e3bd');
export const drinkOf = (recipe: CatalogueRecipe) => pick(DRINK, recipe, '#f3e3c0');
export const crustOf = (recipe: CatalogueRecipe) => pick(CRUST, recipe, '#dca85f');

/** Cloths under the plate. */
export const CLOTHS = [
  '#f3c9a5',
  '#bfdccf',
  '#f2b8a8',
  '#c3d3ee',
  '#ead9a0',
  '#d9c5e6',
  '#f4cf86',
  '#b9d8e4',
];
