/**
 * A routine can ask for the same exercise twice. Its sets then name the row of the plan that they belong to; what names
 * none of them, such as a set of an older app, is the first one's.
 */
export const rowOfSet = (named: string | null | undefined, rows: readonly string[]): string | undefined =>
  named && rows.includes(named) ? named : rows[0];
