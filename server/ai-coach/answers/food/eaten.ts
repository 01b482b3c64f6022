import type { Macros } from '../../../../src/api/nutrition/mealLogs';
import { memberCalendar } from '../../../frame/memberCalendar';
import { targetsOf } from '../../../nutrition/targets';
import type { AnswerHandler, Asker } from '../../asker';
import { createPhraseMatcher } from '../../question';
import { fact, joinSayings, listSayings, plainSaying, say } from '../../say';
import { asksIfReached, asksOfManyDays } from '../time/askedOf';
import { dayInWords } from '../time/dayInWords';
import { dayMeant } from '../time/dayMeant';
import { tellOverTime } from '../time/tellOverTime';
import { LOGGED, nutrientEaten } from './foodFigures';
import { mealNamed } from './mealNamed';
import { notInTheLog } from './notInTheLog';
import { smallNutrientNamed } from './nutrients';

export const sumOf = (figures: (number | null | undefined)[]) =>
  Math.round(figures.reduce<number>((sum, figure) => sum + (figure ?? 0), 0));

export const mealsOn = ({ db, member }: Asker, date: string) =>
  db.mealLogs.between(member().id, ...memberCalendar(member()).spanOf(date));

/** What else meals are made of, where a question names it. */
const NUTRIENTS = [
  { field: 'proteinG', isNamed: createPhraseMatcher({ english: 'protein, protien' }) },
  { field: 'carbsG', isNamed: createPhraseMatcher({ english: 'carb, carbohydrate' }) },
  { field: 'fatG', isNamed: createPhraseMatcher({ english: 'fat' }) },
] as const;

const asksIfOver = createPhraseMatcher({
  english: 'over, exceed, exceeded, cross, crossed, too much, too many, overeat, overate',
  hindi: 'zyada, jyada',
});
/** As much more or less makes no difference. */
const ABOUT_KCAL = 50;

/** Whether a whole day was above what they may eat. */
const whetherOver = ({ question, db, member, today }: Asker, calories: number) => {
  const target = targetsOf(db, member().id, today(member()))?.calories;
  if (!target || !asksIfOver(question)) return undefined;
  const goal = fact('calorie_target', 'Calories a day', `${target} kcal`);
  return calories > target + ABOUT_KCAL
    ? say`Yes, a little more than your target of ${goal}. One such day changes nothing.`
    : say`No, your target is ${goal}.`;
};

export const eaten: AnswerHandler = (asker) => {
  const named = NUTRIENTS.filter(({ isNamed }) => isNamed(asker.question));
  const isAboutTarget = named.length > 0 && asksIfReached(asker.question);
  const small = asksOfManyDays(asker) ? smallNutrientNamed(asker.question) : undefined;
  if (small) {
    return say`I can't tell your ${plainSaying(small.name)} of more than a day: your log only keeps calories, protein, carbs and fat. Ask me for one day, and I guess it from your meals.`;
  }
  if (asksOfManyDays(asker) || isAboutTarget)
    return tellOverTime(asker, nutrientEaten(asker, named[0]?.field ?? 'calories'));
  const date = dayMeant(asker) ?? asker.today(asker.member());
  const wanted = mealNamed(asker);
  const meals = mealsOn(asker, date).filter(({ mealType }) => !wanted || mealType === wanted);
  if (!meals.length) {
    const day = fact('day', 'Day', dayInWords(asker, date));
    return say`You have logged no ${plainSaying(wanted ?? 'meal')} ${day}. You find the other days under Food.`;
  }
  const other = notInTheLog(asker, meals, dayInWords(asker, date));
  if (other) return other;
  const sumFact = (field: keyof Macros, day = '') => {
    const { name, unit } = LOGGED[field];
    return fact(`${field}_then`, `${name} then`, `${sumOf(meals.map((meal) => meal[field]))} ${unit}${day}`);
  };
  const besides = named.length ? named : NUTRIENTS.slice(0, 1);
  const nutrients = besides.map(
    ({ field }) => say`${sumFact(field)} of ${plainSaying(LOGGED[field].name.toLowerCase())}`,
  );
  const names = meals.map(({ name, calories }) => `${name} (${Math.round(calories ?? 0)} kcal)`);
  return joinSayings(
    !wanted && !named.length && whetherOver(asker, sumOf(meals.map((meal) => meal.calories))),
    say`You logged ${sumFact('calories', ` ${dayInWords(asker, date)}`)}, with ${listSayings(nutrients)}: ${fact('meals_then', 'Meals logged then', names.join(', '))}.`,
    meals.some((meal) => besides.some(({ field }) => meal[field] == null)) &&
      say`Some of these meals lack figures, so it may be more.`,
  );
};
