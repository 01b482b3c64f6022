import { defineIngredients } from '../ingredient';

export const fatsAndSugar = defineIngredients({
  oil: {
    name: 'Oil',
    words: 'sunflower oil, cooking oil, vegetable oil, refined oil, tel',
    units: { tsp: 5, tbsp: 14, ml: 0.92 },
    per100g: [884, 0, 0, 100, 0],
    micros: [0, 0, 0, 41, 5, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
  },
  mustardOil: {
    name: 'Mustard oil',
    words: 'sarson ka tel',
    units: { tsp: 5, tbsp: 14 },
    per100g: [884, 0, 0, 100, 0],
    micros: [0, 0, 0, 10, 5, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
  },
  coconutOil: {
    name: 'Coconut oil',
    words: 'nariyal tel',
    units: { tsp: 5, tbsp: 14 },
    per100g: [892, 0, 0, 99, 0],
    micros: [0, 0, 0, 0.1, 0.6, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0],
  },
  oliveOil: {
    name: 'Olive oil',
    units: { tsp: 5, tbsp: 14 },
    per100g: [884, 0, 0, 100, 0],
    micros: [0, 0, 0, 14, 60, 0, 0, 0, 0, 0, 0, 1, 0.6, 0, 0, 1, 2, 0, 0],
  },
  sugar: {
    name: 'Sugar',
    words: 'cheeni, chini, shakkar, brown sugar, white sugar, khand, bura',
    units: { tsp: 4, tbsp: 12 },
    per100g: [394, 0, 99.5, 0, 0],
    micros: [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 2, 1, 0, 0.6],
  },
  jaggery: {
    name: 'Jaggery',
    words: 'gud, gur, bellam, vellam, gul, sharkara, nolen gur, karupatti',
    units: { tsp: 5, tbsp: 15, piece: 10 },
    per100g: [380, 0.4, 95, 0.1, 0],
    micros: [0, 0, 0, 0, 0, 0.02, 0.02, 0.1, 0.01, 1, 0, 85, 4, 80, 40, 600, 30, 0.3, 1],
  },
  honey: {
    name: 'Honey',
    words: 'shahad',
    units: { tsp: 7, tbsp: 21 },
    per100g: [310, 0.3, 80, 0, 0.2],
    micros: [0, 0.5, 0, 0, 0, 0, 0.04, 0.1, 0.02, 2, 0, 6, 0.4, 2, 4, 52, 4, 0.2, 0.8],
    origin: 'honey',
  },
});
