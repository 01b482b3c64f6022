import {
  cmToFeetInches,
  cmToIn,
  HEIGHT_RANGE_CM,
  inToCm,
  kgToLb,
  lbToKg,
  WEIGHT_RANGE_KG,
} from '../../../../lib/measures/measures';
import { displayToKg, kgToDisplay, type WeightUnit } from '../../../../lib/measures/weight';

// A weight or a height is stored as it is typed, each key at once. Only leaving the field or going on brings
// it into the range: on the way to 70 the field holds a 7.

type Measure = number | undefined;
type Range = { min: number; max: number };

const rounded = (value: number, decimals: number) => Math.round(value * 10 ** decimals) / 10 ** decimals;
const within = (value: number, { min, max }: Range) => Math.min(max, Math.max(min, value));

const toWeight = (kg: number) => rounded(within(kg, WEIGHT_RANGE_KG), 2);
const toHeight = (cm: number) => rounded(within(cm, HEIGHT_RANGE_CM), 1);

export const possibleWeight = (kg: Measure) => (kg === undefined ? undefined : toWeight(kg));
export const possibleHeight = (cm: Measure) => (cm === undefined ? undefined : toHeight(cm));

/** Digits with one point; a comma is a point too. */
export const cleanDecimal = (typed: string) => {
  const [whole = '', ...rest] = typed
    .replaceAll(',', '.')
    .replace(/[^\d.]/g, '')
    .split('.');
  return rest.length > 0 ? `${whole}.${rest.join('')}` : whole;
};

export const cleanWhole = (typed: string) => typed.replace(/\D/g, '');

export const typedWeight = (text: string, unit: WeightUnit): Measure =>
  /\d/.test(text) ? displayToKg(Number(text), unit) : undefined;

export const weightText = (kg: Measure, unit: WeightUnit) =>
  kg === undefined ? '' : String(kgToDisplay(kg, unit));

// Every press loses a little to the rounding: the sixth would show 159.9 pounds for 160, the thirtieth the same
// inch again. Then what is shown is stepped instead.

/** One press of a step button; the first one on an empty card starts from a common weight. */
export const steppedWeight = (kg: Measure, unit: WeightUnit, direction: 1 | -1) => {
  const from = kg ?? 70;
  if (unit === 'kg') return toWeight(from + direction * 0.5);
  const next = toWeight(from + direction * lbToKg(1));
  const pounds = rounded(kgToDisplay(from, 'lb') + direction, 1);
  return kgToDisplay(next, 'lb') === pounds ? next : toWeight(displayToKg(pounds, 'lb'));
};

export type HeightUnit = 'cm' | 'ft';
export type HeightTexts = { cm: string; feet: string; inches: string };

export const typedHeight = ({ cm, feet, inches }: HeightTexts, unit: HeightUnit): Measure => {
  if (unit === 'cm') return cm === '' ? undefined : Number(cm);
  return feet === '' && inches === '' ? undefined : rounded(inToCm(Number(feet) * 12 + Number(inches)), 1);
};

export const heightTexts = (cm: Measure): HeightTexts => {
  if (cm === undefined) return { cm: '', feet: '', inches: '' };
  const { ft, inch } = cmToFeetInches(cm);
  return { cm: String(Math.round(cm)), feet: String(ft), inches: String(inch) };
};

const shownInches = (cm: number) => Math.round(cmToIn(cm));

export const steppedHeight = (cm: Measure, unit: HeightUnit, direction: 1 | -1) => {
  const from = cm ?? 170;
  if (unit === 'cm') return toHeight(from + direction);
  const next = toHeight(from + direction * inToCm(1));
  const inches = shownInches(from) + direction;
  return shownInches(next) === inches ? next : toHeight(inToCm(inches));
};

export const weightRangeText = (unit: WeightUnit) => {
  const { min, max } = WEIGHT_RANGE_KG;
  return unit === 'kg' ? `${min}–${max} kg` : `${Math.ceil(kgToLb(min))}–${Math.floor(kgToLb(max))} lb`;
};
