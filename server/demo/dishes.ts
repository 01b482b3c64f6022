import type { Macros, MealType } from '../../src/api/nutrition/mealLogs';

/** What a dish asks of a vegetarian: eggs are eaten by some of them. */
type Kind = 'plants and milk' | 'eggs' | 'meat or fish';
export type Dish = Macros & { name: string; kind: Kind };

/** One ordinary home portion each: kilocalories, then grams of protein, carbohydrates and fat. */
const dish = (
  name: string,
  calories: number,
  proteinG: number,
  carbsG: number,
  fatG: number,
  kind: Kind = 'plants and milk',
): Dish => ({ name, calories, proteinG, carbsG, fatG, kind });

export const DISHES: Record<MealType, Dish[]> = {
  breakfast: [
    dish('Poha with peanuts', 290, 7, 46, 9),
    dish('3 idlis with sambar', 290, 11, 54, 3),
    dish('2 moong dal chillas with curd', 300, 18, 36, 9),
    dish('Vegetable upma', 270, 7, 42, 8),
    dish('Masala dosa with coconut chutney', 390, 8, 56, 15),
    dish('Paneer paratha with curd', 380, 15, 42, 17),
    dish('Masala oats with milk', 260, 11, 39, 7),
    dish('Egg bhurji with 2 rotis', 380, 20, 36, 17, 'eggs'),
    dish('2 boiled eggs with toast', 290, 17, 28, 12, 'eggs'),
  ],
  lunch: [
    dish('Dal tadka with rice and salad', 470, 16, 80, 9),
    dish('Rajma chawal with curd', 520, 20, 86, 11),
    dish('Palak paneer with 2 rotis', 480, 22, 44, 24),
    dish('Chole with 2 rotis and salad', 480, 18, 72, 13),
    dish('Sambar rice with beans poriyal', 450, 14, 80, 8),
    dish('3 rotis with mixed vegetables and dal', 490, 17, 76, 13),
    dish('Vegetable pulao with raita', 450, 12, 70, 13),
    dish('Curd rice with cucumber', 390, 11, 62, 11),
    dish('Chicken curry with rice', 555, 34, 64, 18, 'meat or fish'),
    dish('Grilled chicken with 2 rotis and salad', 465, 40, 40, 16, 'meat or fish'),
    dish('Fish curry with rice', 500, 30, 64, 14, 'meat or fish'),
  ],
  snack: [
    dish('Masala chai with 2 biscuits', 135, 3, 19, 5),
    dish('Roasted chana', 110, 6, 17, 2),
    dish('Banana', 105, 1, 26, 0),
    dish('Sprouts chaat', 145, 9, 25, 1),
    dish('Curd with papaya', 155, 6, 22, 5),
    dish('Buttermilk and 10 almonds', 110, 5, 5, 8),
  ],
  dinner: [
    dish('Moong dal khichdi with curd', 400, 15, 64, 9),
    dish('Bhindi and dal with 2 rotis', 415, 14, 62, 12),
    dish('Paneer bhurji with 2 rotis', 450, 23, 40, 22),
    dish('Paneer tikka with vegetable soup', 340, 22, 18, 20),
    dish('Soya chunk curry with ragi roti', 410, 27, 52, 10),
    dish('Dal with 2 rotis and salad', 375, 15, 58, 9),
    dish('Egg curry with 2 rotis', 440, 21, 42, 21, 'eggs'),
    dish('Tandoori chicken with salad and a roti', 400, 42, 24, 15, 'meat or fish'),
    dish('Chicken stew with 2 appams', 480, 30, 54, 16, 'meat or fish'),
  ],
};

/** What goes with any dish of a meal when that would be too little. */
export const SIDES: Record<MealType, Dish[]> = {
  breakfast: [
    dish('Glass of milk', 150, 8, 12, 8),
    dish('2 boiled eggs', 155, 13, 1, 11, 'eggs'),
    dish('Toast with peanut butter', 280, 10, 30, 14),
  ],
  lunch: [dish('2 vegetable cutlets', 200, 5, 26, 8), dish('Peanut salad', 170, 7, 9, 12)],
  snack: [
    dish('Peanut chikki', 160, 4, 18, 8),
    dish('Bowl of fruit', 110, 1, 26, 0),
    dish('Paneer sandwich', 290, 14, 30, 13),
    dish('Whey shake with milk', 270, 32, 17, 8),
  ],
  dinner: [dish('Sprout salad', 110, 8, 18, 1), dish('Turmeric milk', 150, 8, 12, 8)],
};

const EATEN_BY: Record<string, Kind[]> = {
  Vegetarian: ['plants and milk'],
  Eggetarian: ['plants and milk', 'eggs'],
  'Non-Vegetarian': ['plants and milk', 'eggs', 'meat or fish'],
};

export const suitsDiet = (dietType: string) => {
  const kinds = EATEN_BY[dietType] ?? EATEN_BY.Vegetarian!;
  return ({ kind }: Dish) => kinds.includes(kind);
};
