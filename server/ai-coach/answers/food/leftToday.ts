import type { Macros } from '../../../../src/api/nutrition/mealLogs';
import { WATER_GOAL_GLASSES, waterTotalText } from '../../../../src/lib/nutrition/water';
import { memberCalendar } from '../../../frame/memberCalendar';
import { targetsOf } from '../../../nutrition/targets';
import { type AnswerHandler, type Asker, unitsOf } from '../../asker';
import { fact, joinSayings, listSayings, restingOn, type Saying, say } from '../../say';
import { workoutToday } from '../training/plan';
import { mealsOn, sumOf } from './eaten';
import { tooLittleKnown } from './tooLittleKnown';

/** Today's meals, held against the targets. */
export const eatenToday = (asker: Asker) => {
  const { db, member, today } = asker;
  const meals = mealsOn(asker, today(member()));
  const targets = targetsOf(db, member().id, today(member()));
  const eaten = (figure: keyof Macros) => sumOf(meals.map((meal) => meal[figure]));
  const left = (figure: keyof Macros) => targets && Math.max(0, targets[figure] - eaten(figure));
  return {
    hasMeals: meals.length > 0,
    lacksProtein: meals.some((meal) => meal.proteinG == null),
    protein: fact('protein_today', 'Protein logged today', `${eaten('proteinG')} g`),
    proteinLeft: left('proteinG'),
    calories: fact('calories_today', 'Calories logged today', `${eaten('calories')} kcal`),
    caloriesLeft: left('calories'),
    carbsLeft: left('carbsG'),
    fatLeft: left('fatG'),
  };
};

export const proteinSoFar = (asker: Asker): Saying => {
  const { hasMeals, lacksProtein, protein, proteinLeft } = eatenToday(asker);
  if (!hasMeals) {
    return joinSayings(
      say`You haven't logged a meal today. Log what you eat, and I can tell you what is still missing.`,
      restingOn(protein),
    );
  }
  return joinSayings(
    say`You have logged ${protein} today.`,
    lacksProtein && say`Some of your meals have no protein figure, so it may be more.`,
    proteinLeft !== null &&
      (proteinLeft
        ? say`That leaves ${fact('protein_left', 'Protein left today', `${proteinLeft} g`)}.`
        : say`That reaches your target.`),
  );
};

export const glassesOn = ({ db, member }: Asker, date: string) =>
  db.waterLogs
    .between(member().id, ...memberCalendar(member()).spanOf(date))
    .reduce((sum, log) => sum + log.glasses, 0);

/** Of all that a day has: food, water and the workout. */
export const leftToday: AnswerHandler = (asker) => {
  const { member, today } = asker;
  const { caloriesLeft, proteinLeft, carbsLeft, fatLeft, protein } = eatenToday(asker);
  const glasses = Math.max(0, WATER_GOAL_GLASSES - glassesOn(asker, today(member())));
  const food =
    caloriesLeft === null
      ? []
      : [
          say`${fact('calories_left', 'Calories left today', `${caloriesLeft} kcal`)}`,
          say`${fact('protein_left', 'Protein left today', `${proteinLeft} g`)} of protein`,
          say`${fact('carbs_left', 'Carbs left today', `${carbsLeft} g`)} of carbs`,
          say`${fact('fat_left', 'Fat left today', `${fatLeft} g`)} of fat`,
        ];
  const water = waterTotalText(glasses, unitsOf(asker).waterUnit);
  return joinSayings(
    say`Left for today: ${listSayings([...food, say`${fact('water_left', 'Water left today', water)} of water`])}.`,
    caloriesLeft === null && tooLittleKnown(asker),
    restingOn(protein),
    workoutToday(asker),
  );
};
