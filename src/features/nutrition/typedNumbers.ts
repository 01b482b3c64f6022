const ungrouped = (text: string) => text.replace(/^(\s*[1-9]\d{0,2}),(?=\d{3}(?!\d))/, '$1');

/**
 * The number that a member typed, with a comma between its thousands or, as Indian keyboards offer, in place of the
 * point: 1,000 but 12,5. Nothing is 0, and what is no number NaN.
 */
export const typedNumber = (text: string) => Number(ungrouped(text).replace(',', '.'));

/** The whole number that a text begins with, else 0. */
export const wholeStart = (text: string) => Number.parseInt(ungrouped(text), 10) || 0;
