import type { Measurement, MeasurementField, TapeField } from '../../../../api/progress/measurements';
import {
  BODY_FAT_RANGE,
  LENGTH_RANGE_CM,
  type Measures,
  WEIGHT_RANGE_KG,
} from '../../../../lib/measures/measures';
import { toStoredKg } from '../../../../lib/measures/weight';
import { roundToTenths } from '../../../../lib/roundToTenths';
import { readDecimal } from '../../../../lib/typedNumbers';
import type { DatedValue } from '../measurementChanges';
import { LOG_FIELD_GROUPS, type LogField } from './logFields';

/**
 * What stands in a field. The text belongs to the unit that it was typed in; another unit only shows it differently, so
 * that no switch between them changes what will be saved.
 */
type TypedValue = {
  text: string;
  unit: string;
  /** In centimetres, kilograms or percent; null for a text that is no number above 0. */
  stored: number | null;
};

export type TypedValues = { [Field in MeasurementField]?: TypedValue };

const asItIs = (value: number) => value;

const scaleOf = (field: MeasurementField, { lenUnit, len, toCm, wtUnit, wt, toKg }: Measures) => {
  if (field === 'weightKg') {
    return { unit: wtUnit, toShown: wt, toStored: toKg, round: toStoredKg, range: WEIGHT_RANGE_KG };
  }
  if (field === 'bodyFatPercent') {
    return { unit: '%', toShown: asItIs, toStored: asItIs, round: roundToTenths, range: BODY_FAT_RANGE };
  }
  return { unit: lenUnit, toShown: len, toStored: toCm, round: roundToTenths, range: LENGTH_RANGE_CM };
};

export const unitOf = (field: MeasurementField, units: Measures) => scaleOf(field, units).unit;

export const typedValue = (field: MeasurementField, text: string, units: Measures): TypedValue => {
  const { unit, toStored } = scaleOf(field, units);
  const typed = readDecimal(text);
  return { text, unit, stored: typed !== null && typed > 0 ? toStored(typed) : null };
};

export const shownText = (field: MeasurementField, values: TypedValues, units: Measures): string => {
  const value = values[field];
  if (!value) return '';
  const { unit, toShown } = scaleOf(field, units);
  return value.unit === unit || value.stored === null ? value.text : String(toShown(value.stored));
};

const isFilled = (value: TypedValue | undefined) => !!value?.text.trim();

export const hasValue = (values: TypedValues, field?: MeasurementField) =>
  field ? isFilled(values[field]) : Object.values(values).some(isFilled);

/** The last value of a field. Entries come newest first. */
export const latestOf = (entries: readonly Measurement[], field: MeasurementField): DatedValue | null => {
  const entry = entries.find((each) => typeof each[field] === 'number');
  return entry ? { value: entry[field]!, at: entry.loggedAt } : null;
};

/** Exactly the last value, also where the unit can't show all of it. */
export const valueAgain = (field: MeasurementField, latest: DatedValue, units: Measures): TypedValue => {
  const { unit, toShown } = scaleOf(field, units);
  return { text: String(toShown(latest.value)), unit, stored: latest.value };
};

export const placeholderFor = (field: MeasurementField, latest: DatedValue | null, units: Measures) =>
  latest ? valueAgain(field, latest, units).text : unitOf(field, units);

/** As fine as a tape can be read. */
export const lengthSteps = ({ lenUnit }: Measures) =>
  lenUnit === 'in' ? { step: 0.25, decimals: 2 } : { step: 0.5, decimals: 1 };

/** The next mark on the tape, from what is typed, else from the last value. */
export const steppedValue = (
  field: TapeField,
  direction: 1 | -1,
  { values, latest, units }: { values: TypedValues; latest: DatedValue | null; units: Measures },
): TypedValue => {
  const { step, decimals } = lengthSteps(units);
  const from = readDecimal(shownText(field, values, units)) || (latest ? units.len(latest.value) : 0);
  const next = Math.max(step, Math.round((from + direction * step) / step) * step);
  return typedValue(field, next.toFixed(decimals), units);
};

type Entry = { [Field in MeasurementField]?: number };
type Fault = { faulty: LogField; limits?: { min: number; max: number; unit: string } };

/** What to save, or the first field that holds no number above 0, or one beyond the limits that come with it. */
export const readEntry = (values: TypedValues, units: Measures): { entry: Entry } | Fault => {
  const entry: Entry = {};
  for (const logField of LOG_FIELD_GROUPS.flatMap(({ fields }) => fields)) {
    const value = values[logField.field];
    if (!value || !isFilled(value)) continue;
    if (value.stored === null) return { faulty: logField };
    const { unit, toShown, round, range } = scaleOf(logField.field, units);
    const limits = { min: toShown(range.min), max: toShown(range.max), unit };
    const shown = toShown(value.stored);
    if (shown < limits.min || shown > limits.max) return { faulty: logField, limits };
    // The limits as the member reads them may lie a hair beyond.
    entry[logField.field] = Math.min(Math.max(round(value.stored), range.min), range.max);
  }
  return { entry };
};
