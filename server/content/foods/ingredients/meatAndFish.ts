import { ingredients } from '../ingredient';

/** Raw, without bones. */
export const meatAndFish = ingredients({
  chickenBreast: {
    name: 'Chicken breast, raw',
    words: 'raw chicken breast',
    units: { piece: 150 },
    per100g: [120, 22.5, 0, 2.6, 0],
    micros: [9, 0, 0, 0.6, 0, 0.09, 0.18, 9.6, 0.81, 9, 0.21, 5, 0.4, 28, 213, 334, 45, 0.7, 32],
    origin: 'meat',
  },
  chicken: {
    name: 'Chicken, raw',
    words: 'raw chicken',
    units: { piece: 80 },
    per100g: [140, 20, 0, 6.7, 0],
    micros: [18, 0, 0.1, 0.3, 2, 0.08, 0.18, 6.8, 0.45, 7, 0.4, 9, 0.8, 22, 180, 230, 80, 1.4, 20],
    origin: 'meat',
  },
  mutton: {
    name: 'Mutton, raw',
    words: 'raw mutton, goat',
    units: { piece: 40 },
    per100g: [145, 20, 0, 7.2, 0],
    micros: [0, 0, 0.1, 0.3, 1, 0.11, 0.45, 4, 0.3, 5, 1.6, 12, 2.6, 22, 185, 360, 78, 4, 9],
    origin: 'meat',
  },
  rohu: {
    name: 'White fish, raw',
    words: 'raw fish, rohu raw, pomfret raw, basa raw',
    units: { piece: 90 },
    per100g: [105, 18.5, 0, 3.4, 0],
    micros: [15, 0, 3, 0.7, 0.1, 0.06, 0.06, 2.5, 0.2, 12, 1.8, 60, 0.9, 30, 210, 330, 60, 0.7, 30],
    origin: 'fish',
  },
  salmon: {
    name: 'Salmon, raw',
    words: 'raw salmon, rawas raw',
    units: { piece: 130 },
    per100g: [195, 20.3, 0, 12.7, 0],
    micros: [50, 2, 11, 2.5, 0.5, 0.2, 0.2, 8, 0.7, 25, 3.2, 10, 0.4, 27, 230, 370, 55, 0.4, 30],
    origin: 'fish',
  },
  tuna: {
    name: 'Tuna, tinned',
    words: 'tuna, canned tuna',
    units: { katori: 100 },
    per100g: [116, 25.5, 0, 0.9, 0],
    micros: [17, 0, 1.7, 0.3, 0.2, 0.03, 0.07, 13, 0.35, 4, 2.9, 11, 1.5, 27, 163, 237, 300, 0.8, 80],
    origin: 'fish',
  },
  prawns: {
    name: 'Prawns, raw',
    words: 'raw prawns, shrimp raw',
    units: { piece: 10 },
    per100g: [91, 20, 0.5, 0.9, 0],
    micros: [50, 0, 0, 1.3, 0.3, 0.02, 0.02, 1.8, 0.16, 19, 1.1, 64, 0.5, 35, 214, 264, 180, 1.3, 33],
    origin: 'fish',
    allergens: ['Shellfish'],
  },
});
