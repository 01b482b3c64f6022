import type { DIETS } from '../../src/lib/account/assessmentOptions';
import type { Origin } from '../content/foods/ingredient';
import { knownHealth } from '../health/knownHealth';
import type { Db } from '../store/database';
import type { Contents } from './composition';

export type Diet = (typeof DIETS)[number];

/** A member as far as it decides what they can eat. */
export type Eater = {
  diet: Diet;
  allergies: readonly string[];
  /** They have diabetes. */
  sparesSugar?: boolean;
};

const VEGETARIAN: Origin[] = ['plant', 'root', 'avoided by Jains', 'honey', 'milk'];

const EATEN: Record<Diet, Origin[]> = {
  Vegan: ['plant', 'root', 'avoided by Jains'],
  Jain: ['plant', 'milk'],
  Vegetarian: VEGETARIAN,
  Eggetarian: [...VEGETARIAN, 'egg'],
  Pescatarian: [...VEGETARIAN, 'egg', 'fish'],
  'Non-Vegetarian': [...VEGETARIAN, 'egg', 'fish', 'meat'],
};

const isDiet = (text: string | null | undefined): text is Diet => !!text && text in EATEN;

/** What is offered to members who haven't told must suit everybody: that is vegetarian food. */
export const eaterOf = (db: Db, memberId: string, untold: Diet = 'Vegetarian'): Eater => {
  const answers = db.assessments.find({ memberId });
  return {
    diet: isDiet(answers?.dietType) ? answers.dietType : untold,
    allergies: answers?.allergens ?? [],
    sparesSugar: knownHealth(db, memberId).conditions.includes('Diabetes'),
  };
};

/** Whether it holds nothing that the member is allergic to. */
export const isSafeFor = ({ allergens }: Pick<Contents, 'allergens'>, { allergies }: Eater) =>
  ![...allergens].some((allergen) => allergies.includes(allergen));

export const suitsEater = (contents: Contents & { hasMuchSugar?: boolean }, eater: Eater) =>
  [...contents.origins].every((origin) => EATEN[eater.diet].includes(origin)) &&
  isSafeFor(contents, eater) &&
  !(eater.sparesSugar && contents.hasMuchSugar);
