import type { MealType } from '../../../src/api/nutrition/mealLogs';
import type { Amounts } from '../foods/dish';

/** How it looks on the table, for its picture. */
type Serving =
  | 'curry with rice'
  | 'curry with roti'
  | 'curry'
  | 'sabzi'
  | 'rice'
  | 'noodles'
  | 'porridge'
  | 'pancakes'
  | 'flatbread'
  | 'steamed cakes'
  | 'patties'
  | 'salad'
  | 'toast'
  | 'soup'
  | 'drink';

/** One serving, so that what is cooked is what is logged. */
export type CatalogueRecipe = {
  name: string;
  mealType: MealType;
  /** From the first cut to the table; a night of soaking isn't counted. */
  minutes: number;
  from: Amounts;
  /** Each names what it uses, and at most one duration, which the app turns into a timer. */
  steps: string[];
  serving: Serving;
  /** It may stand beside the main dish of these meals. By itself it is a meal only as a snack. */
  sideOf?: MealType[];
  /** Nothing but rice or roti: more of it for those who need more, beside a dish that comes with the same. */
  isStaple?: true;
  isFromElsewhere?: true;
};

export const defineRecipes = <Id extends string>(list: Record<Id, CatalogueRecipe>) => list;
