/** What says how an ingredient is cut or kept, and not what it is. */
const INGREDIENT_STOP_WORDS = new Set([
  'fresh',
  'chopped',
  'sliced',
  'diced',
  'large',
  'small',
  'medium',
  'green',
  'whole',
  'powder',
  'seeds',
  'leaves',
  'with',
  'and',
]);
const SHORTEST_WORD = 4;

const stemsOf = (name: string) =>
  name
    .toLowerCase()
    .split(/[^a-z]+/)
    .filter((word) => word.length >= SHORTEST_WORD && !INGREDIENT_STOP_WORDS.has(word))
    .map((word) => word.replace(/e?s$/, ''));

/** The ingredients that a step names, in one number or the other, in the order of the recipe. */
export const ingredientsInStep = <Ingredient extends { name: string }>(
  step: string,
  ingredients: readonly Ingredient[],
): Ingredient[] => {
  const text = step.toLowerCase();
  const isNamed = (stem: string) => new RegExp(`(?<![a-z0-9_])${stem}(?:e?s)?(?![a-z0-9_])`).test(text);
  return ingredients.filter(({ name }) => stemsOf(name).some(isNamed));
};
