import type { FoodEstimateItem } from '../../../../src/api/nutrition/foodEstimates';
import { eaterOf, isSafeFor } from '../../../nutrition/diet';
import { itemOf, namesOf, totalOf } from '../../../nutrition/estimate/estimate';
import { allergensIn } from '../../../nutrition/estimate/kinds';
import { readLine } from '../../../nutrition/estimate/readLine';
import type { AnswerHandler, Asker } from '../../asker';
import { FOR_HEALTHY_ADULTS } from '../../care';
import { wordsOf } from '../../question';
import { fact, joinSayings, listSayings, plainSaying, restingOn, type Saying, say } from '../../say';
import { traineeOfAsker } from '../../traineeOfAsker';
import { BEHIND_SENTENCES } from '../../understanding/parts';
import { comparisonOf } from './comparison';
import { allergensLeftOut, ruledOutBy } from './leftOut';
import { eatenToday } from './leftToday';
import { tellsOfReaction } from './madeIll';
import { nutrientNamed, rounded } from './nutrients';
import { isWholeMeal } from './suitedRecipes';
import { verdictOn } from './verdict';

/** What the food table would take for food, or for a part of a dish's name. */
const NO_FOOD = new RegExp(
  [
    // A powder, too, and not what is meant here.
    'prot(?:ei|ie|i|e)ne?s?(?! powder)',
    // An hour, and no amount.
    '(?:at|by|till|until|around) (?:\\d+|one|two|three|four|five|six|seven|eight|nine|ten|eleven|twelve|noon)',
    'afford',
    // What somebody would do for it.
    "ja+n (?:bhi )?(?:d[eiu]\\w*|le\\w*|nikal\\w*(?: ja\\w+)?)|(?:can['’]?t|cannot) live without|(?:could|would|will) kill(?: (?:for|me))?|death by",
    // "Protein wise", and "it has to be written".
    'wise|likhn[aie]|pad?t[aie] h\\w+',
    // What somebody has left.
    '\\d+ ?k?cal(?:orie)?s?',
    '(?:for )?(?:weight|fat|muscle) ?(?:loss|gain|lose)',
    'lowest|least|daily|roz',
    // A tin, and a bread.
    'can (?=i|we|you)',
    'pit[ai] (?=h)',
    'kha(?:u|un|au|t[aei]|y[aei])',
    'main?',
    // Hindi that sounds like a food: "bata do" is no bharta, and "sakte" no shukto.
    'bata(?:o|na|iye)?|data|sakt[aei]|uth\\w+|thak\\w*|kh(?:ol|ul)\\w*|khad[aei]|kandh\\w*|taiyari|ba+re|padh\\w*|samajh\\w*',
    '(?<=gym |kha |chala |le )jau|aat[aei] (?=h)|complain\\w*',
    '(?:which|that|what) has',
    // Bored, and to stir in.
    'bore (?=ho|hu)',
    'da+l (?=ke|kar)',
    // What a food has of them is asked for.
    '(?<=how much |kitn[aie] )(?:sugar|cheeni|shakkar|salt|namak)',
    '(?:sugar|salt)(?= (?:is )?in)',
    '(?:sugar|cheeni|shakkar|fat)(?= kitn)',
  ]
    .map((words) => `\\b(?:${words})\\b`)
    .join('|'),
  'gi',
);

const COMPARES =
  /\b(?:or|ya|vs|versus|than|better|behtar|compare|difference|zyada|more|which|best|lightest|kaunsa|konsa|kaunsi|konsi)\b/i;
const JUDGES =
  /\b(?:good|bad|ok|okay|fine|healthy|unhealthy|fattening|allowed|should|can i|may i|sakt[aei]|skt[aei]|chahiye|sahi|kharab|theek|thik|acch?[aei]|achh?[aei]|chalega|chalta|light|heavy|weight loss|fat loss|nuksan|fayd[ae]|benefits?|harmful|khau|khaun|kha lu|pi lu|piyu|give up|zyada|problem|too (?:much|many)|stop|true|every ?day|daily|roz|makes? (?:you|me|us|one) fat)\b/i;

const ASKS_HOW_MUCH = /\bhow (?:heavy|much|many|fattening)\b|\bkitn/i;

const figuresOf = ({ question }: Asker, items: FoodEstimateItem[]): Saying => {
  const { calories, proteinG } = totalOf(items);
  const names = namesOf(items);
  const grams = items.reduce((sum, item) => sum + item.grams, 0);
  const ofIt = (kind: string, label: string, value: string) => fact(kind, `${label}: ${names}`, value);
  const nutrient = nutrientNamed(question);
  const amount = nutrient && items.reduce((sum, item) => sum + (nutrient.of(item) ?? Number.NaN), 0);
  const figures = [
    ofIt('food_calories', 'Calories', `${calories} kcal`),
    say`${ofIt('food_protein', 'Protein', `${proteinG} g`)} of protein`,
    ...(nutrient && amount !== undefined && !Number.isNaN(amount)
      ? [
          say`${ofIt('food_nutrient', nutrient.name, `${rounded(amount)} ${nutrient.unit}`)} of ${plainSaying(nutrient.name)}`,
        ]
      : []),
  ].map((figure) => say`${figure}`);
  return say`${fact('food', `Food: ${names}`, names)} (${ofIt('food_portion', 'Portion', `${grams} g`)}): about ${listSayings(figures)}.`;
};

/** "Good or bad?" asks of all together. */
const YES_OR_NO =
  /\b(?:good|healthy|ok|okay|fine|right|yes|sahi|acch?[ae]|theek) (?:or|ya) (?:bad|not|no|unhealthy|wrong|too much|galat|kharab|bura|nahi)\b/gi;

export const foodsIn = ({ question }: Asker) =>
  readLine(question.text.replace(NO_FOOD, ' ')).foods.filter((food) => 'named' in food);

const MOST_WORDS = 9;
/** The one that a short question is about. A story names some by the way, and "breakfast" is none. */
export const foodMeant = (asker: Asker) =>
  asker.question.stems.length <= MOST_WORDS
    ? foodsIn(asker).find(({ named }) => !isWholeMeal(named))?.named
    : undefined;

const ASKS_FOR_FIGURES = /\bkitn|\bhow (?:much|many)\b|\bcalor|\bkcal\b|\bprotein\b/i;

/** Of a story around the question the foods don't count, unless it asks of them. */
const foodsAskedOf = (asker: Asker) => {
  const { question } = asker;
  const asking = question.text.split(BEHIND_SENTENCES).filter((sentence) => ASKS_FOR_FIGURES.test(sentence));
  const foods = foodsIn({ ...asker, question: { ...question, text: asking.join(' ') } });
  return foods.length ? foods : foodsIn(asker);
};

/** Whatever else there is to say of a food, this comes first. */
export const notTolerated: AnswerHandler = (asker) => {
  const eater = asker.eater ?? eaterOf(asker.db, asker.member().id);
  // Who rules a food out asks for another one.
  const ruledOut = allergensLeftOut(asker.question.spelt);
  const unsafe = foodsIn(asker).find(({ named }) => {
    const allergens = allergensIn(named);
    return !isSafeFor({ allergens }, eater) && !ruledOut.some((allergen) => allergens.has(allergen));
  });
  if (!unsafe) return undefined;
  const food = fact('allergy', 'Not safe for you', unsafe.named.as ?? unsafe.named.food.name);
  return say`${food} contains something that you told us you can't tolerate, so please leave it out.`;
};

/** A fixed answer names foods for everybody: those that the member can't tolerate are told first. */
export const withoutUnsafe = (asker: Asker, saying: Saying): Saying => {
  const eater = asker.eater ?? eaterOf(asker.db, asker.member().id);
  if (!eater.allergies.length) return saying;
  // What the question itself rules out is what the answer is about.
  const ruledOut = allergensLeftOut(asker.question.spelt);
  const isUnsafe = (word: string) =>
    ruledOutBy(word).some(
      (contents) =>
        !isSafeFor(contents, eater) && !ruledOut.some((allergen) => contents.allergens.has(allergen)),
    );
  const unsafe = [...new Set(wordsOf(saying.text))].filter(isUnsafe);
  if (!unsafe.length) return saying;
  const foods = fact('allergy', 'Not safe for you', unsafe.join(', '));
  return joinSayings(say`You told us that you can't tolerate some of this, so leave out: ${foods}.`, saying);
};

const MANY_CARBS_G = 15;
/** With as much protein as pulses have, they raise blood sugar slowly. */
const HARDLY_ANY_PROTEIN = 0.25;
const SWEETS =
  /\b(?:sweets?|desserts?|mithai|meetha|(?<!no )sugar|cheeni|chocolates?|cold ?drinks?|juices?)\b/i;
const WITH_DIABETES = say`With diabetes, ask your doctor how much of that suits you.`;

const asksIfGood = ({ question: { text } }: Asker) => JUDGES.test(text) && !ASKS_HOW_MUCH.test(text);

/** Whether they may eat something, where that depends on more than what is in it. */
export const forTheirDoctor = (asker: Asker): Saying | undefined => {
  const foods = foodsIn(asker);
  if (asker.hasToldOfIllness) return foods.length && asksIfGood(asker) ? FOR_HEALTHY_ADULTS : undefined;
  if (!traineeOfAsker(asker).conditions.includes('Diabetes')) return undefined;
  const eater = eaterOf(asker.db, asker.member().id);
  const { carbsG, proteinG } = totalOf(
    foods.flatMap(({ named, measure }) => itemOf(named, measure, eater) ?? []),
  );
  // Who asks what is in it wants a figure.
  const isMostlyCarbs =
    !nutrientNamed(asker.question) && carbsG >= MANY_CARBS_G && proteinG < carbsG * HARDLY_ANY_PROTEIN;
  return isMostlyCarbs || SWEETS.test(asker.question.text) ? WITH_DIABETES : undefined;
};

const NOT_FOR_ME = say`If your body reacts to a food, leave it out and ask a doctor before you try it, or what is made of it. Enter an allergy in your food preferences, and I leave it out, too.`;

/** The figures of the foods that a question names, as logging them would give. */
export const namedFood: AnswerHandler = (asker) => {
  const { db, member, question } = asker;
  const eater = eaterOf(db, member().id);
  const foods = foodsAskedOf(asker);
  if (!foods.length) return undefined;
  const unsafe = notTolerated(asker);
  if (unsafe) return unsafe;
  if (tellsOfReaction(question)) return NOT_FOR_ME;
  const items = foods.flatMap(({ named, measure }) => itemOf(named, measure, eater) ?? []);
  if (!items.length) return undefined;
  const { hasMeals, caloriesLeft, protein } = eatenToday(asker);
  const left = fact('calories_left', 'Calories left today', `${caloriesLeft} kcal`);
  const { text } = question;
  const figures =
    items.length > 1 && COMPARES.test(text.replace(YES_OR_NO, ''))
      ? [comparisonOf(asker, items), ...items.map((item) => figuresOf(asker, [item]))]
      : [
          asksIfGood(asker) &&
            (forTheirDoctor(asker) ??
              verdictOn(
                asker,
                foods.map(({ named }) => named.food),
                items,
              )),
          figuresOf(asker, items),
        ];
  return joinSayings(
    ...figures,
    hasMeals && !!caloriesLeft && joinSayings(say`You have ${left} left today.`, restingOn(protein)),
  );
};
