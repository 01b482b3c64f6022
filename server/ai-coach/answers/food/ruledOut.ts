import type { Allergen, Origin } from '../../../content/foods/ingredient';
import { type Eater, eaterOf, suits } from '../../../nutrition/diet';
import { readLine } from '../../../nutrition/estimate/readLine';
import type { Asker } from '../../asker';
import { wordsOf } from '../../question';
import { fact, type Saying, say, together } from '../../say';

type Kind = { origin?: Origin; allergen?: Allergen };

const DAIRY: Kind[] = [{ origin: 'milk', allergen: 'Dairy' }];
const MEAT: Kind[] = [{ origin: 'meat' }];
const ANIMAL: Kind[] = [...MEAT, { origin: 'fish' }, { origin: 'egg' }];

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
  } satisfies Record<string, Kind[]>),
);

const contentsOf = ({ origin = 'plant', allergen }: Kind) => ({
  origins: new Set([origin]),
  allergens: new Set(allergen ? [allergen] : []),
});

/** What a word rules out: nothing where it is no food. */
const ruledOutBy = (word: string) =>
  KINDS.get(word)?.map(contentsOf) ??
  readLine(word).foods.flatMap((food) => ('named' in food ? food.named.food : []));

/** Protein is a powder too, and not what is meant here. */
const isFood = (word: string) => !/^prot/.test(word) && ruledOutBy(word).length > 0;

const ALWAYS =
  /\b(?:al+erg[a-z]*|[a-z]*tol[ea]r[a-z]*|vegan|jain|halal|kosher|lactose|gluten|[a-z]+[ -]free)\b/i;
const BEFORE = new Set(
  `no not without avoid avoiding except excluding skip bina dont doesnt cant cannot never hate dislike minus instead besides
   than stopped quit`.split(/\s+/),
);
const AFTER = new Set(
  'nahi nahin nhi mat bina alawa siwa chhod chod chhodkar bajay jagah free band bore pasand'.split(' '),
);
const TIRED_OF = /\b(?:tired|bored|sick|fed up|enough|anything) (?:of|with|but)\b/gi;
const OR_NOT = /\b(?:or not|ya (?:nahi|nahin|nhi))\b/gi;
/** "I do not like eating fish", "anda bilkul nahi". */
const REACH = { before: 3, after: 2 };

/** Whether a question says what must not be in the food. Nothing is looked up for it: a slip could make somebody ill. */
export const rulesFoodOut = (text: string) => {
  if (ALWAYS.test(text)) return true;
  const words = wordsOf(text.replace(OR_NOT, ' ').replace(TIRED_OF, 'no'));
  return words.some((word, at) => {
    if (BEFORE.has(word) && words.slice(at + 1, at + 1 + REACH.before).some(isFood)) return true;
    return AFTER.has(word) && words.slice(Math.max(0, at - REACH.after), at).some(isFood);
  });
};

/** Whether the member eats nothing of all that is named: then an answer that goes by their preferences is safe. */
const isCovered = (text: string, eater: Eater) => {
  const named = wordsOf(text).flatMap(ruledOutBy);
  return named.length > 0 && named.every((contents) => !suits(contents, eater));
};

/** Where the preferences leave it out already, the answer itself stands behind them. */
export const byPreferences = ({ db, member, question }: Asker, answer: Saying): Saying => {
  const { dietType, allergens = [] } = db.assessments.find({ memberId: member().id }) ?? {};
  const left = allergens.filter((each) => each !== 'None').map((each) => `no ${each.toLowerCase()}`);
  const told = fact(
    'food_preferences',
    'Your food preferences',
    [dietType ?? 'nothing yet', ...left].join(', '),
  );
  return isCovered(question.text, eaterOf(db, member().id))
    ? together(say`Your food preferences leave that out already: ${told}.`, answer)
    : say`I only go by your food preferences, which say: ${told}. Open "More", tap your picture and then "Food preferences" to enter what you leave out, and ask me again. What you can't choose there, look for in the recipe.`;
};
