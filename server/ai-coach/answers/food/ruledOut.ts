import { eaterOf } from '../../../nutrition/diet';
import type { AnswerHandler } from '../../asker';
import { KNOWN } from '../../known';
import type { Question } from '../../question';
import { fact, joinSayings, say } from '../../say';
import { cravings } from './cravings';
import { eaterOfAsker } from './eaterOfAsker';
import { eaterWithout, isCovered, LEAVES_OUT, leavesOutPlants, namesNothing } from './leftOut';
import { tellsOfReaction } from './madeIll';
import { dayOfMeals, mealBeforeWorkout, mealIdea } from './meals';
import { namedFood } from './namedFood';
import { isNutrientNamed } from './nutrients';
import { coldLunch, onDutyAtNight, orderIn, reachProtein, smallSnack } from './occasions';
import { goodSources } from './sources';
import { disliked, TURNS_DOWN } from './suitedRecipes';
import { withoutAllergens } from './withoutAllergens';

const UPSETS = /sick|suit nahi|pain|dard|cramp|bloat|problem|trouble|issue/i;
const makesIll = (question: Question) => tellsOfReaction(question) || UPSETS.test(question.text);

/** Where or when it is to be eaten. */
const OCCASIONS: [RegExp, AnswerHandler][] = [
  [
    /\b(?:before|pre)[- ]?(?:my |a |the |an )?(?:gym|work ?out|run|ride|training|lifting|match|yoga|class)|(?:gym|workout|run|match|exercise) (?:ke |se )(?:phle|pehle|pahle)/i,
    mealBeforeWorkout,
  ],
  [/\b\d{2,3} ?g\w* (?:of )?protein|protein (?:pura|goal|target)/i, reachProtein],
  [
    /\b(?:(?:meal|diet|food) (?:plan|chart)|(?:whole|full|one|a) day (?:of|'s)?|day of (?:food|eating)|day look)\b|din bhar/i,
    dayOfMeals,
  ],
  [/\border(?:ing)?\b|restaurant|\bhotel|mangw?a|food court|lounge/i, orderIn],
  [/microwave|no(?: need(?:s|ing)?)? heating|\bcold lunch|good cold/i, coldLunch],
  [/night (?:duty|shift)|raat ki duty|\b[1-4] ?am\b/i, onDutyAtNight],
  [/between (?:class|lecture|meeting)|\bdesk\b|(?:light|small) snack/i, smallSnack],
];

/** Something to eat, by what the question tells of where, when and why. */
const suggestion: AnswerHandler = (asker) => {
  const { question } = asker;
  const occasion = OCCASIONS.find(([words]) => words.test(question.spelt))?.[1];
  return (occasion ?? (isNutrientNamed(question) ? goodSources : mealIdea))(asker);
};

const WANTS_TO_STOP = /\bhow (?:do|can|to) (?:i )?(?:stop|quit|give up)|kaise (?:chh?od|rok|band)/i;
const NOT_AGAIN =
  /\b(?:don['’]?t|do not|never|stop|no more|mat)\b.{0,20}\b(?:suggest|recommend|show|give me|batao|dikhao)|\b(?:suggest|recommend|bata|dikha)\w* mat\b|mat (?:bata|dikha|suggest)/i;
/** What is missing there is no food that somebody leaves out. */
const HAS_NONE =
  /\b(?:no|without) (?:breakfast|lunch|dinner|food|time|stove|gas|oven|microwave|fridge|kitchen|cooking|idea)\b/gi;
const BORED = /\b(?:bored|bore ho|tired of|sick of|thak gay)/i;
const AT_HAND =
  /\b(?:i have|i only have|we have|whatever|at home|fridge|kitchen|left ?over|using|made (?:of|from|with)|ghar (?:me|pe|par)|bach[ai] hua|pad[aei] hai|se kya ban)/i;
const ASKS_FOR_FIGURES = /protein|calor|kcal|kitn/i;

/**
 * What else may be meant where no food makes the member ill, and what answers it. The first that fits holds: who says what they
 * want is understood by that, and only then by what the food is named for.
 */
const HARMLESS: [isMeant: (question: Question) => boolean, answer: AnswerHandler][] = [
  [({ spelt }) => WANTS_TO_STOP.test(spelt), cravings],
  [({ spelt }) => NOT_AGAIN.test(spelt), disliked],
  // It is about something else than food.
  [
    (question) => namesNothing(question) && !TURNS_DOWN.test(question.spelt.replace(HAS_NONE, '')),
    () => undefined,
  ],
  // Who is bored of a dish can still eat it.
  [({ spelt }) => BORED.test(spelt), suggestion],
  // What lies in the kitchen is named to be used.
  [({ spelt }) => AT_HAND.test(spelt) && !TURNS_DOWN.test(spelt), suggestion],
  [({ spelt }) => leavesOutPlants(spelt), suggestion],
  [
    ({ spelt }) => ASKS_FOR_FIGURES.test(spelt) && !TURNS_DOWN.test(spelt) && !LEAVES_OUT.test(spelt),
    namedFood,
  ],
];

/** What is the same for everybody who leaves something out, by the words that must all be there. */
const IN_PLACE_OF_IT: [words: RegExp[], answer: AnswerHandler | undefined][] = [
  // Most people who can't have milk ask whether they may have what is made of it.
  [
    [/lactose/i, /curd|dahi|yogh?urt|paneer|cheese|chaas|lassi|buttermilk|ghee/i],
    KNOWN['known/food/everyday/lactose'],
  ],
  [[/lactose|dairy|milk|doodh|dudh/i, /calcium/i], KNOWN['known/food/everyday/calciumWithoutMilk']],
  [
    [/gluten|wheat|gehu|celiac|coeliac/i, /\b(?:roti|atta|flour|bread|chapati)/i],
    KNOWN['known/food/everyday/withoutGluten'],
  ],
];

/** What is left out is known by what foods are made of, as for the preferences, and never by the name of a dish. */
export const ruledOut: AnswerHandler = (asker) => {
  const { db, member, question } = asker;
  const { spelt: text } = question;
  const { dietType, allergens = [] } = db.assessments.find({ memberId: member().id }) ?? {};
  const left = allergens.filter((each) => each !== 'None').map((each) => `no ${each.toLowerCase()}`);
  const told = fact(
    'food_preferences',
    'Your food preferences',
    [dietType ?? 'nothing yet', ...left].join(', '),
  );
  if (isCovered(text, eaterOf(db, member().id))) {
    return joinSayings(say`Your food preferences leave that out already: ${told}.`, suggestion(asker));
  }
  const isIll = makesIll(question);
  const harmless = isIll ? undefined : HARMLESS.find(([isMeant]) => isMeant(question));
  if (harmless) return harmless[1](asker);
  const known = IN_PLACE_OF_IT.find(([words]) => words.every((word) => word.test(text)))?.[1]?.(asker);
  if (known) return known;
  const named = eaterOfAsker(asker);
  const safe = withoutAllergens(asker);
  if (safe) {
    return joinSayings(
      safe,
      say`So that I always leave it out, enter your allergy in your food preferences, which say: ${told}.`,
    );
  }
  const without = isIll ? undefined : isCovered(text, named) ? named : eaterWithout(text, named);
  return without
    ? joinSayings(
        suggestion({ ...asker, eater: without }),
        say`I keep to what you said now. To have it always, enter it in your food preferences, which say: ${told}.`,
      )
    : say`I only go by your food preferences, which say: ${told}. Open "More", tap your picture and then "Food preferences" to enter what you leave out, and ask me again. What you can't choose there, look for in the recipe.`;
};
