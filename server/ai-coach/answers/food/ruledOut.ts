import type { Allergen, Origin } from '../../../content/foods/ingredient';
import { type Eater, eaterOf, suits } from '../../../nutrition/diet';
import { readLine } from '../../../nutrition/estimate/readLine';
import type { Answer } from '../../asker';
import { wordsOf } from '../../question';
import { fact, say, together } from '../../say';
import { mealIdea } from './meals';
import { goodSources, isNutrientNamed } from './sources';

type Kind = { origin?: Origin; allergen?: Allergen };

const DAIRY: Kind[] = [{ origin: 'milk', allergen: 'Dairy' }];
const MEAT: Kind[] = [{ origin: 'meat' }];
const ANIMAL: Kind[] = [...MEAT, { origin: 'fish' }, { origin: 'egg' }];
const PLANTS: Kind[] = [{}];

/** Words for what isn't a food by itself, with all that it rules out. */
const KINDS = new Map<string, Kind[]>(
  Object.entries({
    vegan: [...ANIMAL, ...DAIRY, { origin: 'honey' }],
    jain: [...ANIMAL, { origin: 'root' }, { origin: 'avoided by Jains' }],
    dairy: DAIRY,
    lactose: DAIRY,
    meat: MEAT,
    nonveg: ANIMAL,
    seafood: [{ origin: 'fish' }],
    shellfish: [{ origin: 'fish', allergen: 'Shellfish' }],
    gluten: [{ allergen: 'Gluten' }],
    nut: [{ allergen: 'Nuts' }],
    nuts: [{ allergen: 'Nuts' }],
    carb: PLANTS,
    carbs: PLANTS,
    grains: PLANTS,
    legumes: PLANTS,
    pulses: PLANTS,
  } satisfies Record<string, Kind[]>),
);

const contentsOf = ({ origin = 'plant', allergen }: Kind) => ({
  origins: new Set([origin]),
  allergens: new Set(allergen ? [allergen] : []),
});

/** Nothing where it is no food. Protein is a powder too, and not what is meant here. */
const ruledOutBy = (word: string) =>
  KINDS.get(word)?.map(contentsOf) ??
  (/^prot/.test(word)
    ? []
    : readLine(word).foods.flatMap((food) => ('named' in food ? food.named.food : [])));

/** Whether the member eats nothing of all that is named: then an answer that goes by their preferences is safe. */
const isCovered = (text: string, eater: Eater) => {
  const named = wordsOf(text).flatMap(ruledOutBy);
  return named.length > 0 && named.every((contents) => !suits(contents, eater));
};

/** Nothing is looked up for what a question rules out: a slip could make somebody ill. */
export const ruledOut: Answer = (asker) => {
  const { db, member, question } = asker;
  const { dietType, allergens = [] } = db.assessments.find({ memberId: member().id }) ?? {};
  const left = allergens.filter((each) => each !== 'None').map((each) => `no ${each.toLowerCase()}`);
  const told = fact(
    'food_preferences',
    'Your food preferences',
    [dietType ?? 'nothing yet', ...left].join(', '),
  );
  return isCovered(question.text, eaterOf(db, member().id))
    ? together(
        say`Your food preferences leave that out already: ${told}.`,
        (isNutrientNamed(question) ? goodSources : mealIdea)(asker),
      )
    : say`I only go by your food preferences, which say: ${told}. Open "More", tap your picture and then "Food preferences" to enter what you leave out, and ask me again. What you can't choose there, look for in the recipe.`;
};
