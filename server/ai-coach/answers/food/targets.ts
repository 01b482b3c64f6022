import type { NutritionTargets } from '../../../../src/api/nutrition/nutritionTargets';
import { EXCLUSIVE_CONDITIONS } from '../../../../src/lib/account/assessmentOptions';
import { bodyMassIndex, HEALTHY_BMI, hasLittleToLose, isTooLight } from '../../../health/bodyMassIndex';
import { type Aims, areToLoseWeight, hasAmpleStores } from '../../../health/dailyTargets';
import { targetsOf } from '../../../nutrition/targets';
import { mustGoEasy } from '../../../training/workout/trainee';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, plainSaying, restingOn, type Saying, say } from '../../say';
import { traineeOfAsker } from '../../traineeOfAsker';
import { AIMS_TOO_LOW, healthyWeight } from '../body/weight';
import { pastWorkouts } from '../time/pastWorkouts';
import { eaten } from './eaten';
import { eatenToday, proteinSoFar } from './leftToday';
import { smallNutrientNamed } from './nutrients';
import { suitedFoods } from './suitedFoods';
import { isGrowing, tooLittleKnown, WEIGHT_UNSEEN } from './tooLittleKnown';

/** With who has set them. */
const targetFacts = ({ calories, proteinG, carbsG, fatG, coach, setByCoach }: NutritionTargets) => ({
  calories: fact('calorie_target', 'Calories a day', `${calories} kcal`),
  protein: fact('protein_target', 'Protein a day', `${proteinG} g`),
  carbs: fact('carbs_target', 'Carbs a day', `${carbsG} g`),
  fat: fact('fat_target', 'Fat a day', `${fatG} g`),
  origin: coach
    ? say`as ${fact('coach', 'Your coach', coach.fullName)} has set it`
    : say`worked out from your weight, your goals and how often you train`,
  isCoached: setByCoach,
});

const targetsOfAsker = ({ db, member, today }: Asker) => {
  const targets = targetsOf(db, member().id, today(member()));
  return targets && targetFacts(targets);
};

const asksIfRight = createPhraseMatcher({
  english: 'ok, okay, fine, enough, less, low, little, much, high, right, safe, good, can i, should i',
  hindi: 'kam, zyada, jyada, theek, thik, sahi, kaafi, kafi',
});
/** These speak of one meal, or of what was eaten already. */
const isOfOneMeal = createPhraseMatcher({
  english:
    'meal, shake, scoop, breakfast, lunch, dinner, snack, at once, at a time, one go, ate, had, eaten, burn, burnt, burned, deficit, logged, left',
  hindi: 'khaya, khayi, khaye, nashta',
});
const AMOUNTS = { calories: /\b(\d{3,4})\b/, proteinG: /\b(\d{2,3}) ?(?:g|gm|gms|grams?)\b/ };
const ABOUT = 0.07;

/** Whether an amount for a whole day, which the question names, is right for them. */
const verdictOnAmount = (asker: Asker, field: keyof typeof AMOUNTS): Saying | undefined => {
  const { question, db, member, today } = asker;
  // "2,500", as the app writes it.
  const amount = Number(question.spelt.replace(/(?<=\d),(?=\d{3}\b)/g, '').match(AMOUNTS[field])?.[1]);
  const target = targetsOf(db, member().id, today(member()))?.[field];
  // So little or so much is no day's.
  const isForADay = !!target && amount > target / 4 && amount < target * 4;
  if (!isForADay || !asksIfRight(question) || isOfOneMeal(question)) return undefined;
  const share = amount / target;
  if (share < 1 - 2 * ABOUT) return say`That is too little for you.`;
  if (share < 1 - ABOUT) return say`That is a little less than you need.`;
  if (share <= 1 + ABOUT) return say`That is right for you.`;
  return field === 'calories' && traineeOfAsker(asker).isTooLight
    ? say`That is more than you use in a day. You weigh little for your height, so eating a little more is good for you.`
    : say`That is more than you need.`;
};

const asksSoFar = createPhraseMatcher({
  english: 'so far, did i eat, have i eaten, today',
  hindi: 'aaj, abhi tak, ab tak',
});

export const proteinTarget = (asker: Asker): Saying => {
  const targets = targetsOfAsker(asker);
  const aim = targets
    ? say`Aim for ${targets.protein} of protein a day, ${targets.origin}.`
    : tooLittleKnown(asker);
  return joinSayings(
    verdictOnAmount(asker, 'proteinG'),
    ...(asksSoFar(asker.question) ? [proteinSoFar(asker), aim] : [aim, proteinSoFar(asker)]),
  );
};

const asksForRest = createPhraseMatcher({ english: 'carb, carbohydrate, fat, macro' });

export const caloriesToday: AnswerHandler = (asker) => {
  // Fibre and the like have no target.
  if (smallNutrientNamed(asker.question)) return eaten(asker);
  const targets = targetsOfAsker(asker);
  const { hasMeals, calories, caloriesLeft, protein } = eatenToday(asker);
  const verdict = verdictOnAmount(asker, 'calories');
  if (verdict && targets) {
    return joinSayings(verdict, say`Your target is ${targets.calories} a day, ${targets.origin}.`);
  }
  return joinSayings(
    targets ? say`Your target is ${targets.calories} a day, ${targets.origin}.` : tooLittleKnown(asker),
    !!targets &&
      asksForRest(asker.question) &&
      say`Of that, ${targets.carbs} are carbs and ${targets.fat} fat.`,
    hasMeals
      ? say`You have logged ${calories} today, with ${protein} of protein.`
      : say`You haven't logged a meal today. Log what you eat, and I can tell you what is left.`,
    hasMeals &&
      targets &&
      (caloriesLeft
        ? say`That leaves ${fact('calories_left', 'Calories left today', `${caloriesLeft} kcal`)}.`
        : say`That reaches your target.`),
    restingOn(protein),
  );
};

/** What to eat, held against how much they have trained of late. */
export const foodForTraining: AnswerHandler = (asker) => {
  const { span, count, workouts } = pastWorkouts(asker);
  const foods = suitedFoods(asker, { rice: 'rice', roti: 'roti', banana: 'fruit' });
  return joinSayings(
    count
      ? say`You have done ${workouts} in the past ${plainSaying(span)}. Give your body what it needs for that: protein at every meal, and ${foods} around your training.`
      : say`You haven't logged a workout in the past ${plainSaying(span)}, so there is nothing extra to eat for. Have protein and vegetables at every meal.`,
    proteinTarget(asker),
  );
};

const toChoose = (goal: string) =>
  say`Choose "${fact('goal', 'Goal to choose', goal)}" among your goals, and your targets follow.`;

/** The targets follow the goals that a member has chosen, unless a coach has set them. */
const withGoal = (asker: Asker, goal: 'Lose Weight' | 'Build Muscle'): Saying => {
  const targets = targetsOfAsker(asker);
  if (!targets) return tooLittleKnown(asker);
  const { calories, protein, origin, isCoached } = targets;
  const eat = say`Eat about ${calories} a day with ${protein} of protein, ${origin}, and no less.`;
  if (isCoached) return joinSayings(eat, say`Ask your coach before you change that.`);
  return traineeOfAsker(asker).goals.includes(goal) ? eat : joinSayings(eat, toChoose(goal));
};

export const ASK_FIRST = say`With what you have told us about your health, ask your doctor before you eat differently.`;

export const hasCondition = (asker: Asker) =>
  traineeOfAsker(asker).conditions.some((condition) => !EXCLUSIVE_CONDITIONS.includes(condition));

/** A target that isn't made to lose weight is no answer to how. */
const targetToLose = (asker: Asker, aims: Aims): Saying => {
  const targets = targetsOfAsker(asker);
  if (!targets || targets.isCoached || areToLoseWeight(aims)) return withGoal(asker, 'Lose Weight');
  return aims.goals.includes('Lose Weight')
    ? say`You weigh no more than you aim for, so your daily target isn't made to lose any.`
    : toChoose('Lose Weight');
};

const aimsOf = (asker: Asker) => {
  const aims = traineeOfAsker(asker);
  return { aims, aimsTooLow: isTooLight({ ...aims, weightKg: aims.targetWeightKg }) };
};

/** For whoever still grows, has no weight to lose, would lose too much, or lets nobody look. */
export const whyNotToLose = (asker: Asker): Saying | undefined => {
  const { aims, aimsTooLow } = aimsOf(asker);
  if (isGrowing(asker) || aims.isTooLight) {
    return say`I won't advise you to eat less or to lose weight: at your age, height and weight that could harm you. Please talk to a doctor about it.`;
  }
  if (aims.weightIsWithheld) return WEIGHT_UNSEEN;
  if (hasLittleToLose(aims)) {
    return say`At your height you have hardly any weight to lose. Please talk to a doctor before you try.`;
  }
  return aimsTooLow && !areToLoseWeight(aims) ? AIMS_TOO_LOW : undefined;
};

/** Many ask who weigh just right. */
const ASKS_WHETHER =
  /^(?!.*\b(?:how|what|when|which|why|kaise|kitn\w*)\b).*\b(?:(?:should|must) i|do i (?:need|have) to|chahiye|zaroorat|zarurat|jarurat)\b/;

const isTooHeavy = ({ weightKg, heightCm }: Aims) => bodyMassIndex(weightKg, heightCm) > HEALTHY_BMI.most;

export const loseWeight: AnswerHandler = (asker) => {
  const { aims, aimsTooLow } = aimsOf(asker);
  const whether = ASKS_WHETHER.test(asker.question.spelt) && healthyWeight(asker);
  if (whether && !isTooHeavy(aims)) return whether;
  return joinSayings(
    whether,
    say`Slowly works best.`,
    targetToLose(asker, aims),
    aimsTooLow && AIMS_TOO_LOW,
    hasCondition(asker) && ASK_FIRST,
    say`Keep to your workouts, and sleep enough. No exercise takes fat from one place alone.`,
  );
};

export const keepWeight: AnswerHandler = (asker) =>
  joinSayings(
    caloriesToday(asker),
    say`To stay as you are, take "Lose Weight" and "Build Muscle" out of your goals: your target is then what you use in a day. Step on the scale once a week, and eat a little more or less when it moves for some weeks.`,
  );

const wantsToGain = createPhraseMatcher({
  english:
    'gain weight, weight gain, put on weight, gain kilo, gain kg, skinny, underweight, thin, to bulk, bulk up',
  hindi: 'wajan badhana, vajan badhana, wajan badhe, vajan badhe, dubla, patla',
});

/** Whoever wants to gain, and may, is told no target that makes them lose. */
const whatToGainWith = (asker: Asker): Saying => {
  const trainee = traineeOfAsker(asker);
  const wasToLose =
    trainee.goals.includes('Lose Weight') && !hasAmpleStores(trainee) && !targetsOfAsker(asker)?.isCoached;
  return wasToLose && wantsToGain(asker.question)
    ? say`"Lose Weight" is among your goals, and your targets follow them. Take it out, and choose "${fact('goal', 'Goal to choose', 'Build Muscle')}".`
    : withGoal(asker, 'Build Muscle');
};

/** More in a day than the body uses, in a form that fits between meals. */
const toGain = (asker: Asker): Saying => {
  if (hasAmpleStores(traineeOfAsker(asker))) {
    return say`At your height you needn't gain weight: your body has enough in store to build muscles from.`;
  }
  const foods = suitedFoods(asker, {
    milk: 'a glass of milk',
    banana: 'bananas',
    peanuts: 'peanuts',
    egg: 'eggs',
    paneer: 'paneer',
    dates: 'dates',
  });
  return say`To gain weight, eat three to five hundred calories more than you use: three meals at fixed times, two snacks such as ${foods}, and a spoon of oil more in your food. Train your strength, so that it becomes muscle. Half a kilo in two weeks is a good pace.`;
};

export const buildMuscle: AnswerHandler = (asker) =>
  joinSayings(
    wantsToGain(asker.question) && toGain(asker),
    mustGoEasy(traineeOfAsker(asker))
      ? say`Muscles grow from training, from enough food and from sleep. Keep yours comfortable for now, and ask your doctor before you make it harder.`
      : say`Muscles grow from training that gets a little harder, from enough food and from sleep.`,
    whatToGainWith(asker),
    hasCondition(asker) && ASK_FIRST,
  );

export const supplements: AnswerHandler = (asker) =>
  joinSayings(
    say`Most people get all they need from their meals. Before you take anything else, please ask a doctor or a dietitian.`,
    proteinTarget(asker),
  );

/** Of a day, as most people here eat. */
const SHARES = { breakfast: 0.25, lunch: 0.3, dinner: 0.3, snacks: 0.15 };
const STEP_KCAL = 50;

export const caloriesPerMeal = ({ db, member, today }: Asker): Saying => {
  const targets = targetsOf(db, member().id, today(member()));
  if (!targets) {
    return say`About a quarter of your day's calories at breakfast, a little more at lunch and at dinner, and the rest in between. What counts is the whole day.`;
  }
  const of = (meal: keyof typeof SHARES) =>
    fact(
      'meal_calories',
      `A good share for ${meal}`,
      `${Math.round((targets.calories * SHARES[meal]) / STEP_KCAL) * STEP_KCAL} kcal`,
    );
  return say`About ${of('breakfast')} at breakfast, ${of('lunch')} each at lunch and dinner, and ${of('snacks')} in between fit your target. You can share them out as you like: what counts is the whole day.`;
};
