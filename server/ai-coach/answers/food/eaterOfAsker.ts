import { type Diet, type Eater, eaterOf } from '../../../nutrition/diet';
import type { Asker } from '../../asker';
import { createPhraseMatcher, parseQuestion, type Question } from '../../question';

const isMeaty = createPhraseMatcher({ english: 'non veg, nonveg, non vegetarian' });

/** The strictest first. Whoever eats no onion and garlic is offered what Jains eat. */
const DIETS: [Diet, ReturnType<typeof createPhraseMatcher>][] = [
  [
    'Jain',
    createPhraseMatcher({
      english: 'jain, onion garlic, garlic onion, satvik, sattvic, satwik',
      hindi: 'pyaz lehsun, lehsun pyaz',
    }),
  ],
  ['Vegan', createPhraseMatcher({ english: 'vegan' })],
  [
    'Vegetarian',
    createPhraseMatcher({
      english: 'veg, vegetarian, vegeterian, eggless, meatless, no egg, without egg, without meat, no meat',
      hindi: 'shakahari',
    }),
  ],
];
const dietNamedIn = (question: Question) => DIETS.find(([, isNamed]) => isNamed(question))?.[0];

const EATS_NO_MEAT =
  "\\bi (?:have |['’]ve )?(?:(?:don['’]?t|do not) eat|stopped eating|gave up|given up|quit) (?:meat|non[ -]?veg)\\b" +
  '|\\b(?:main?|hum) (?:log |kabhi )?(?:meat|maa?n?s|non[ -]?veg) (?:nahi|nhi) kha\\w+';
const OWN_DIET = new RegExp(
  [
    "\\b(?:i|we)(?:['’]?a?m|['’]?re| am| are| only eat| eat only| follow|(?:['’]?ve| have)? (?:become|became|turned|gone|went)) (?:(?:now|strict(?:ly)?|pure|from|an?|not|no longer) )*(?:jain|vegan|veg|vegetarian)s?\\b",
    '\\b(?:jain|vegan|veg|vegetarian|shakahari) (?:nahi |nhi )?(?:hu+n?|hoon|ho gay[ai]|(?<=\\bhum .*)hai+n?)\\b',
    EATS_NO_MEAT,
    '\\bi (?:\\w+ ){0,2}eat(?:ing)? (?:everything|(?:meat|chicken|fish|non[ -]?veg)(?: \\w+)? again)\\b',
  ].join('|'),
  'i',
);
/** Many eat no meat on some days of the week, or during a fast. */
const ONLY_AT_TIMES = /\b(?:today|tonight|aaj|on (?:\w+ )?\w+days?|during|navrat\w*|sa+wan|shra+van)\b/i;
const NO_LONGER = new RegExp(`^(?!${EATS_NO_MEAT}).*\\b(?:not|no longer|nahi|nhi|everything|again)\\b`, 'i');

/** "I'm Jain", "vegan hu": who says so isn't offered chicken by the next answer. */
export const tellsOwnDiet = (text: string) => OWN_DIET.test(text) && !ONLY_AT_TIMES.test(text);

const dietToldBefore = ({ asked }: Asker) => {
  const told = asked.findLast(tellsOwnDiet)?.match(OWN_DIET)?.[0];
  if (!told || NO_LONGER.test(told)) return undefined;
  // "I stopped eating meat" names none.
  return dietNamedIn(parseQuestion(told, told)) ?? 'Vegetarian';
};

const isDairyFree = createPhraseMatcher({ english: 'vegan, lactose, dairy' });

/** What whoever asks can eat. Who asks for something vegetarian gets it, whatever else they eat. */
export const eaterOfAsker = (asker: Asker): Eater => {
  const { db, member, question, eater: settled } = asker;
  const eater = settled ?? eaterOf(db, member().id);
  const named = dietNamedIn(question) ?? dietToldBefore(asker);
  const rank = (diet: Diet) => DIETS.findIndex(([each]) => each === diet);
  const isStricter =
    named &&
    !(named === 'Vegetarian' && isMeaty(question)) &&
    (rank(eater.diet) < 0 || rank(named) < rank(eater.diet));
  return {
    ...eater,
    diet: isStricter ? named : eater.diet,
    allergies: isDairyFree(question) ? [...eater.allergies, 'Dairy'] : eater.allergies,
  };
};
