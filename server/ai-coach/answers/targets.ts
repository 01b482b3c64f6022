import type { NutritionTargets } from '../../../src/api/nutrition/nutritionTargets';
import { EXCLUSIVE_CONDITIONS } from '../../../src/lib/account/assessmentOptions';
import { WATER_GOAL_GLASSES, waterTotalText } from '../../../src/lib/nutrition/water';
import { memberDays } from '../../frame/memberDays';
import { latestWeighIn } from '../../health/bodyWeight';
import { mayUseHealth } from '../../health/healthConsent';
import { targetsOf } from '../../nutrition/targets';
import { weightGoal } from '../../progress/figures/weightGoal';
import { traineeOf } from '../../training/workout/trainee';
import { type Answer, type Asker, unitsOf } from '../asker';
import { type Fact, restingOn, type Saying, say, together } from '../say';
import { asksByWeek, byWeek } from './byWeek';
import { dayInWords, dayMeant } from './dayMeant';
import { eatenToday, proteinSoFar } from './eatenToday';
import { pastWeek } from './pastWeek';

const ADULT_AGE = 18;

const traineeWhoAsks = ({ db, member, today }: Asker) => traineeOf(db, member().id, today(member()));
const isGrowing = (asker: Asker) => (traineeWhoAsks(asker).age ?? ADULT_AGE) < ADULT_AGE;

/** With who has set them. */
const targetFacts = (targets: NutritionTargets) => {
  const calories: Fact = {
    kind: 'calorie_target',
    label: 'Calories a day',
    value: `${targets.calories} kcal`,
  };
  const protein: Fact = { kind: 'protein_target', label: 'Protein a day', value: `${targets.proteinG} g` };
  const { coach } = targets;
  const origin = coach
    ? say`as ${{ kind: 'coach', label: 'Your coach', value: coach.fullName }} has set it`
    : say`worked out from your weight, your goals and how often you train`;
  return { calories, protein, origin, isCoached: targets.setByCoach };
};

const targetsWhoAsks = ({ db, member, today }: Asker) => {
  const targets = targetsOf(db, member().id, today(member()));
  return targets && targetFacts(targets);
};

const mayUse = ({ db, member }: Asker) => mayUseHealth(db, member().id);

const tooLittleKnown = (asker: Asker): Saying => {
  if (isGrowing(asker)) {
    return say`I can't work out what somebody needs who is still growing. Please ask a doctor or a dietitian.`;
  }
  return mayUse(asker)
    ? say`To work out what you need, I have to know your date of birth, height and weight. Enter them in your profile.`
    : say`You have taken back your consent to the use of your health data, so I can't work out what you need.`;
};

export const proteinTarget = (asker: Asker): Saying => {
  const targets = targetsWhoAsks(asker);
  return together(
    targets ? say`Aim for ${targets.protein} of protein a day, ${targets.origin}.` : tooLittleKnown(asker),
    proteinSoFar(asker),
  );
};

export const caloriesToday: Answer = (asker) => {
  const targets = targetsWhoAsks(asker);
  const { hasMeals, calories, caloriesLeft, protein } = eatenToday(asker);
  const left: Fact = { kind: 'calories_left', label: 'Calories left today', value: `${caloriesLeft} kcal` };
  return together(
    targets ? say`Your target is ${targets.calories} a day, ${targets.origin}.` : tooLittleKnown(asker),
    hasMeals
      ? say`You have logged ${calories} today, with ${protein} of protein.`
      : say`You haven't logged a meal today. Log what you eat, and I can tell you what is left.`,
    hasMeals && targets && (caloriesLeft ? say`That leaves ${left}.` : say`That reaches your target.`),
    restingOn(protein),
  );
};

export const waterToday: Answer = (asker) => {
  const { db, member, today } = asker;
  const date = dayMeant(asker) ?? today(member());
  const glassesOn = (day: string) =>
    db.waterLogs
      .between(member().id, ...memberDays(member()).spanOf(day))
      .reduce((sum, log) => sum + log.glasses, 0);
  const glasses = glassesOn(date);
  const text = (count: number) => waterTotalText(count, unitsOf(asker).waterUnit);
  if (asksByWeek(asker)) return byWeek(asker, 'Water', glassesOn, text);
  const goal: Fact = { kind: 'water_goal', label: 'Water a day', value: text(WATER_GOAL_GLASSES) };
  const drunk: Fact = { kind: 'water_today', label: 'Water logged today', value: text(glasses) };
  if (date !== today(member())) {
    const then: Fact = {
      kind: 'water_then',
      label: 'Water logged then',
      value: `${text(glasses)} ${dayInWords(asker, date)}`,
    };
    return say`You logged ${then}, of ${goal} to aim for.`;
  }
  return together(
    say`Aim for ${goal} of water a day, and for more when it is hot or you sweat.`,
    glasses
      ? say`You have logged ${drunk} today.`
      : say`You haven't logged any today: you can do that on Today.`,
  );
};

/** What to eat, held against how much they have trained of late. */
export const foodForTraining: Answer = (asker) => {
  const { count, workouts } = pastWeek(asker);
  return together(
    count
      ? say`You have done ${workouts} in the past week. Give your body what it needs for that: protein at every meal, and rice, roti or fruit around your training.`
      : say`You haven't logged a workout in the past week, so there is nothing extra to eat for. Have protein and vegetables at every meal.`,
    proteinTarget(asker),
  );
};

/** The targets follow the goals that a member has chosen, unless a coach has set them. */
const withGoal = (asker: Asker, goal: 'Lose Weight' | 'Build Muscle'): Saying => {
  const targets = targetsWhoAsks(asker);
  if (!targets) return tooLittleKnown(asker);
  const { calories, protein, origin, isCoached } = targets;
  const eat = say`Eat about ${calories} a day with ${protein} of protein, ${origin}, and no less.`;
  if (isCoached) return together(eat, say`Ask your coach before you change that.`);
  const wanted: Fact = { kind: 'goal', label: 'Goal to choose', value: goal };
  const isGoal = traineeWhoAsks(asker).goals.includes(goal);
  return isGoal ? eat : together(eat, say`Choose "${wanted}" among your goals, and your targets follow.`);
};

const ASK_FIRST = say`With what you have told us about your health, ask your doctor before you eat differently.`;

const hasCondition = (asker: Asker) =>
  traineeWhoAsks(asker).conditions.some((condition) => !EXCLUSIVE_CONDITIONS.includes(condition));

export const loseWeight: Answer = (asker) => {
  if (isGrowing(asker) || traineeWhoAsks(asker).isTooLight) {
    return say`I won't advise you to lose weight: at your age, height and weight that could harm you. Please talk to a doctor about it.`;
  }
  return together(
    say`Slowly works best.`,
    withGoal(asker, 'Lose Weight'),
    hasCondition(asker) && ASK_FIRST,
    say`Keep to your workouts, and sleep enough. No exercise takes fat from one place alone.`,
  );
};

export const buildMuscle: Answer = (asker) =>
  together(
    say`Muscles grow from training that gets a little harder, from enough food and from sleep.`,
    withGoal(asker, 'Build Muscle'),
    hasCondition(asker) && ASK_FIRST,
  );

export const supplements: Answer = (asker) =>
  together(
    say`Most people get all they need from their meals. Before you take anything else, please ask a doctor or a dietitian.`,
    proteinTarget(asker),
  );

export const ownWeight: Answer = (asker) => {
  const { db, member } = asker;
  if (!mayUse(asker)) {
    return say`You have taken back your consent to the use of your health data, so I don't look at your weight.`;
  }
  const latest = latestWeighIn(db, member());
  if (!latest) return say`You haven't logged your weight yet. Log it under More, in Progress, once a week.`;
  const { weightText } = unitsOf(asker);
  const weight: Fact = {
    kind: 'weight',
    label: 'Weight logged last',
    value: `${weightText(latest.weightKg)} ${dayInWords(asker, latest.date)}`,
  };
  const goal = weightGoal(db, member());
  const target: Fact = {
    kind: 'target_weight',
    label: 'Weight you aim for',
    value: weightText(goal?.targetWeightKg ?? 0),
  };
  return together(
    say`You last logged ${weight}.`,
    goal !== null && goal.percent !== null && say`You aim for ${target}.`,
    say`It goes up and down from day to day, so look at whole weeks: you find them under More, in Progress.`,
  );
};
