import assert from 'node:assert/strict';
import { test } from 'node:test';
import { ALLERGENS, DIETS } from '../../../src/lib/account/assessmentOptions';
import type { Origin } from '../../content/foods/ingredient';
import { RECIPES } from '../../content/recipeList';
import { partsOf } from '../composition';
import { type Diet, type Eater, suitsEater } from '../diet';
import { RECIPE_BOOK } from '../recipeBook';
import { exchangeMeals } from './exchangeMeals';
import { MEALS } from './meal';
import { type PlannedDish, planMeals } from './planMeals';

/** Written down once more, so that a slip in the planner's own table shows. */
const NEVER_EATEN: Record<Diet, Origin[]> = {
  Vegetarian: ['egg', 'fish', 'meat'],
  Vegan: ['egg', 'fish', 'meat', 'milk', 'honey'],
  'Non-Vegetarian': [],
  Eggetarian: ['fish', 'meat'],
  Pescatarian: ['meat'],
  Jain: ['egg', 'fish', 'meat', 'honey', 'root', 'avoided by Jains'],
};

const CALORIES = [1200, 2000, 3500];

/** Every set of them, from none to all. */
const allergenSets = () => {
  const allergens = ALLERGENS.filter((allergen) => allergen !== 'None');
  return Array.from({ length: 2 ** allergens.length }, (_, number) =>
    allergens.filter((_allergen, place) => (number >> place) & 1),
  );
};

const seeded = (seed: number) => () => {
  seed = (Math.imul(seed, 1103515245) + 12345) & 0x7fffffff;
  return seed / 0x7fffffff;
};

const checkWeek = (plan: PlannedDish[], diet: Diet, allergies: readonly string[], calories: number) => {
  const name = `${diet}, ${allergies.join('+')}, ${calories} kcal`;
  const uses = new Map<string, number>();
  for (const { recipe } of plan) {
    uses.set(recipe.id, (uses.get(recipe.id) ?? 0) + 1);
    for (const { ingredient } of partsOf(RECIPES[recipe.id]!.from)) {
      const { origin = 'plant', allergens = [] } = ingredient;
      assert.ok(!NEVER_EATEN[diet].includes(origin), `${name}: ${ingredient.name} in ${recipe.name}`);
      assert.ok(!allergens.some((each) => allergies.includes(each)), `${name}: ${ingredient.name}`);
    }
  }
  for (const [id, times] of uses) assert.ok(times <= 3 || RECIPES[id]!.isStaple, `${name}: ${id}`);
  for (let day = 1; day <= 7; day += 1) {
    const dishes = plan.filter(({ dayNumber }) => dayNumber === day);
    const kcal = dishes.reduce((sum, { recipe }) => sum + recipe.calories, 0);
    assert.ok(Math.abs(kcal - calories) <= calories * 0.1, `${name}: ${kcal} on day ${day}`);
    const cooked = dishes.filter(({ recipe }) => !RECIPES[recipe.id]!.isStaple);
    assert.equal(new Set(cooked.map(({ recipe }) => recipe)).size, cooked.length, name);
    for (const meal of MEALS) {
      const served = dishes.filter(({ mealType }) => mealType === meal);
      assert.ok(served.length >= 1 && served.length <= 3, `${name}: ${served.length} dishes for ${meal}`);
      assert.equal(served[0]!.recipe.mealType, meal, name);
    }
  }
};

test('a week suits every diet with every set of allergens, or there is none', (context) => {
  const outcomes = new Map<string, boolean>();
  const failures: string[] = [];
  let plans = 0;
  let slowest = 0;
  for (const diet of DIETS) {
    for (const allergies of allergenSets()) {
      const eater = { diet, allergies };
      // Many sets leave the same recipes: the planner can't tell them apart.
      const left = RECIPE_BOOK.filter((recipe) => suitsEater(recipe, eater));
      for (const calories of CALORIES) {
        const key = [diet, calories, ...left.map(({ id }) => id)].join();
        if (outcomes.has(key)) continue;
        const targets = { calories, proteinG: calories * 0.05, carbsG: 0, fatG: 0 };
        const start = performance.now();
        const plan = planMeals({ eater, targets, former: new Set(), random: seeded(outcomes.size + 1) });
        slowest = Math.max(slowest, performance.now() - start);
        plans += 1;
        outcomes.set(key, plan !== null);
        if (plan) checkWeek(plan, diet, allergies, calories);
        else failures.push(`${diet} ${calories} ${allergies.join('+')}`);
        assert.ok(plan || allergies.length, `${diet} fails with ${calories} kcal`);
      }
    }
  }
  context.diagnostic(
    `${failures.length} of ${plans} plans failed; the slowest took ${Math.round(slowest)} ms`,
  );
  assert.ok(failures.length <= plans * 0.02, failures.join('\n'));
});

const GRAINS = /^(?:rice|riceFlour|atta|jowar|bajra|ragi|cornMeal|foxtailMillet|pasta|brownBread)$/;
const FRUIT = /^(?:apple|banana|guava|mango|orange|papaya|pomegranate|watermelon)$/;
const HEARTY = /^(?:paneer|soyaChunks|tofu|egg|chicken|chickenBreast|mutton|rohu|prawns)$/;

/** What is wrong with a week, as somebody sees it who reads it at the breakfast table. */
const faultsOf = (plan: PlannedDish[]) => {
  const faults: string[] = [];
  let mainsOfYesterday: string[] = [];
  let sweets = 0;
  for (let day = 1; day <= 7; day += 1) {
    const gramsOf = (dishes: PlannedDish[], foods: RegExp) =>
      dishes
        .flatMap(({ recipe }) => Object.entries(RECIPES[recipe.id]!.from))
        .reduce((sum, [id, grams]) => sum + (foods.test(id) ? grams : 0), 0);
    const dishes = plan.filter(({ dayNumber }) => dayNumber === day);
    const mains: string[] = [];
    if (gramsOf(dishes, FRUIT) < 50) faults.push(`day ${day} has no fruit`);
    const sweetDishes = dishes.filter((dish) => gramsOf([dish], /^(?:sugar|jaggery|honey|dates)$/) >= 12);
    sweets += sweetDishes.length;
    if (sweetDishes.length > 1) faults.push(`day ${day} has two sweets`);
    for (const meal of MEALS) {
      const served = dishes.filter(({ mealType }) => mealType === meal);
      const names = served.map(({ recipe }) => recipe.name).join(' + ');
      mains.push(served[0]!.recipe.id);
      if (served.filter((dish) => gramsOf([dish], HEARTY) > 40).length > 1) faults.push(`${names}: too much`);
      if (gramsOf(served, /^(?:rohu|prawns)$/) && gramsOf(served, /^(?:milk|curd|paneer|greekYogurt)$/)) {
        faults.push(`${names}: fish with milk`);
      }
      const isCooked = meal === 'lunch' || meal === 'dinner';
      const isSaladPlate = /salad|vegetables$/.test(served[0]!.recipe.name);
      if (isCooked && !isSaladPlate && gramsOf(served, GRAINS) < 25) faults.push(`${names}: no rice or roti`);
    }
    for (const id of mains.slice(0, 3)) if (mainsOfYesterday.includes(id)) faults.push(`${id} again`);
    mainsOfYesterday = mains;
  }
  if (sweets > 3) faults.push(`${sweets} sweets`);
  return faults;
};

test('a dietitian has nothing to cross out', () => {
  for (const diet of DIETS) {
    for (const [calories, proteinG] of [
      [1300, 60],
      [1750, 85],
      [2400, 90],
      [3000, 130],
    ] as const) {
      for (const sparesSugar of [false, true]) {
        const targets = { calories, proteinG, carbsG: 0, fatG: 0 };
        const eater = { diet, allergies: [], sparesSugar };
        const plan = planMeals({ eater, targets, former: new Set(), random: seeded(calories) })!;
        assert.deepEqual(faultsOf(plan), [], `${diet}, ${calories} kcal`);
        const eaten = plan.reduce((sum, { recipe }) => sum + recipe.proteinG, 0) / 7;
        assert.ok(eaten >= proteinG * 0.8, `${diet}, ${calories} kcal: ${eaten} g of protein`);
      }
    }
  }
});

test('whoever eats otherwise from today on gets other dishes, and days that are as good', () => {
  const targets = { calories: 2100, proteinG: 90, carbsG: 0, fatG: 0 };
  const before: Eater = { diet: 'Non-Vegetarian', allergies: [] };
  const plan = planMeals({ eater: before, targets, former: new Set(), random: seeded(1) })!;
  const items = plan.map((dish, index) => ({
    ...dish,
    id: `${index}`,
    memberId: '',
    recipeId: dish.recipe.id,
    setByCoach: false,
    note: null,
  }));
  const eaters: Eater[] = DIETS.flatMap((diet) => [
    { diet, allergies: [] },
    { diet, allergies: ['Dairy'] },
    { diet, allergies: ['Gluten', 'Wheat'] },
  ]);
  for (const eater of eaters) {
    const name = `${eater.diet} ${eater.allergies.join()}`;
    const exchanged = exchangeMeals(items, eater);
    assert.ok(
      exchanged.every(({ recipe }) => suitsEater(recipe, eater)),
      name,
    );
    assert.deepEqual(faultsOf(exchanged), [], name);
    const isMissing = ({ dayNumber, mealType }: PlannedDish) => dayNumber === 2 && mealType === 'lunch';
    const others = exchangeMeals(
      items.filter((item) => !isMissing(item)),
      eater,
    );
    assert.ok(others.every((item) => suitsEater(item.recipe, eater) && !isMissing(item)));
  }
});
