/** Grams of one, of a vessel filled with water. A piece and a slice weigh what the food at hand does. */
export const UNIT_GRAMS = {
  katori: 150,
  bowl: 250,
  cup: 150,
  glass: 250,
  tbsp: 15,
  tsp: 5,
  roti: 40,
  piece: null,
  slice: null,
  g: 1,
  ml: 1,
} satisfies Record<string, number | null>;

/** In which the app and the server tell how much of a food it is. */
export type PortionUnit = keyof typeof UNIT_GRAMS;
