import type { Measurement } from '../../../api/progress/measurements';
import { meanOf } from '../../../lib/meanOf';
import { roundToTenths } from '../../../lib/roundToTenths';
import { MEASUREMENT_PARTS, type PartKey } from './measurementParts';

type Picker = (entry: Measurement) => number | null | undefined;

export type DatedValue = { value: number; at: string };

export type FieldChange = {
  latest: DatedValue | null;
  previous: DatedValue | null;
  first: DatedValue | null;
  /** From the previous value to the latest; null without two of them. */
  delta: number | null;
};

/** Times of one format compare as texts. */
export const oldestFirst = <Entry extends { loggedAt: string }>(entries: readonly Entry[]) =>
  [...entries].sort((one, other) =>
    one.loggedAt === other.loggedAt ? 0 : one.loggedAt < other.loggedAt ? -1 : 1,
  );

/** By tape: a scale has entries of its own. */
export const hasLengths = (measured: Measurement) =>
  Object.entries(measured).some(([field, value]) => field.endsWith('Cm') && value != null);

/** What the picker finds, oldest first. */
const valuesOf = (entries: readonly Measurement[], pick: Picker): DatedValue[] =>
  oldestFirst(entries).flatMap((entry) => {
    const value = pick(entry);
    return value == null ? [] : { value, at: entry.loggedAt };
  });

export const fieldChange = (entries: readonly Measurement[], pick: Picker): FieldChange => {
  const values = valuesOf(entries, pick);
  const [latest = null, previous = null] = values.slice(-2).reverse();
  return {
    latest,
    previous,
    first: values[0] ?? null,
    delta: latest && previous && roundToTenths(latest.value - previous.value),
  };
};

export const pickPart =
  (part: PartKey): Picker =>
  (entry) =>
    entry[MEASUREMENT_PARTS[part].field];

export const partHistory = (entries: readonly Measurement[], part: PartKey) =>
  valuesOf(entries, pickPart(part));

/** Of those parts that the entry holds; null without any. */
export const rowMean = (entry: Measurement, parts: readonly PartKey[]): number | null => {
  const measured = parts.flatMap((part) => pickPart(part)(entry) ?? []);
  return measured.length ? meanOf(measured) : null;
};

/** Entries from before the two sides were told apart have one figure for both arms, and one for both thighs. */
export const pickArms: Picker = (entry) => rowMean(entry, ['bicepLeft', 'bicepRight']) ?? entry.armsCm;
export const pickThighs: Picker = (entry) => rowMean(entry, ['thighLeft', 'thighRight']) ?? entry.thighsCm;
export const pickCalves: Picker = (entry) => rowMean(entry, ['calfLeft', 'calfRight']);
export const pickForearms: Picker = (entry) => rowMean(entry, ['forearmLeft', 'forearmRight']);
