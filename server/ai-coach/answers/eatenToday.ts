import { memberDays } from '../../frame/memberDays';
import { targetsOf } from '../../nutrition/targets';
import type { Asker } from '../asker';
import { type Fact, restingOn, type Saying, say, together } from '../say';

const sumOf = (figures: (number | null | undefined)[]) =>
  Math.round(figures.reduce<number>((sum, figure) => sum + (figure ?? 0), 0));

/** Today's meals, held against the targets. */
export const eatenToday = ({ db, member, today }: Asker) => {
  const { id } = member();
  const meals = db.mealLogs.between(id, ...memberDays(member()).spanOf(today(member())));
  const targets = targetsOf(db, id, today(member()));
  const proteinG = sumOf(meals.map((meal) => meal.proteinG));
  const calories = sumOf(meals.map((meal) => meal.calories));
  return {
    hasMeals: meals.length > 0,
    lacksProtein: meals.some((meal) => meal.proteinG == null),
    protein: { kind: 'protein_today', label: 'Protein logged today', value: `${proteinG} g` },
    proteinLeft: targets && Math.max(0, targets.proteinG - proteinG),
    calories: { kind: 'calories_today', label: 'Calories logged today', value: `${calories} kcal` },
    caloriesLeft: targets && Math.max(0, targets.calories - calories),
  };
};

export const proteinSoFar = (asker: Asker): Saying => {
  const { hasMeals, lacksProtein, protein, proteinLeft } = eatenToday(asker);
  if (!hasMeals) {
    return together(
      say`You haven't logged a meal today. Log what you eat, and I can tell you what is still missing.`,
      restingOn(protein),
    );
  }
  const left: Fact = { kind: 'protein_left', label: 'Protein left today', value: `${proteinLeft} g` };
  return together(
    say`You have logged ${protein} today.`,
    lacksProtein && say`Some of your meals have no protein figure, so it may be more.`,
    proteinLeft !== null && (proteinLeft ? say`That leaves ${left}.` : say`That reaches your target.`),
  );
};
