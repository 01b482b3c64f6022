/** Keeps the type of a word, so that it can be part of a text's key: `ui.fuel.logMeal.meal${capitalized(mealType)}`. */
export const capitalized = <Word extends string>(word: Word) =>
  (word.charAt(0).toUpperCase() + word.slice(1)) as Capitalize<Word>;
