/** Of what was eaten, in the member's own words, which the server turns into figures. */
export const LONGEST_MEAL_TEXT = 1000;
