/** Of one meal: the app sends no more, and the server takes no more. */
export const MOST_FOODS = 20;
