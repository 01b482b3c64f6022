import { roundToTenths } from '../roundToTenths';
import { KG_PER_POUND, kgToDisplay, type WeightUnit } from './weight';

export type UnitSystem = 'metric' | 'imperial';

/** In which unit a member reads each quantity. All of them are stored and sent in metric units. */
export type DisplayUnits = {
  weight: WeightUnit;
  height: 'cm' | 'ft';
  distance: 'km' | 'mi';
  temperature: 'C' | 'F';
  water: 'ml' | 'oz';
};

/** What a person can weigh and measure. */
export const WEIGHT_RANGE_KG = { min: 20, max: 300 };
/** Of the weight that a member aims for. */
export const GOAL_WEIGHT_RANGE_KG = { min: 20, max: 400 };
export const HEIGHT_RANGE_CM = { min: 90, max: 250 };
/** Of any part that is measured by tape. */
export const LENGTH_RANGE_CM = { min: 1, max: 300 };
export const BODY_FAT_RANGE = { min: 1, max: 80 };
/** Of what somebody who begins says of themselves, measured or not. */
export const GUESSED_BODY_FAT_RANGE = { min: 3, max: 60 };
/** Of the waist and the hips. */
export const GIRTH_RANGE_CM = { min: 40, max: 200 };

const CM_PER_INCH = 2.54;
const KM_PER_MILE = 1.609344;
const ML_PER_OUNCE = 29.5735295625;

export const cmToIn = (cm: number) => cm / CM_PER_INCH;
export const inToCm = (inches: number) => inches * CM_PER_INCH;
export const kgToLb = (kg: number) => kg / KG_PER_POUND;
export const lbToKg = (pounds: number) => pounds * KG_PER_POUND;
export const kmToMi = (km: number) => km / KM_PER_MILE;
export const miToKm = (miles: number) => miles * KM_PER_MILE;
export const cToF = (celsius: number) => (celsius * 9) / 5 + 32;
export const mlToOz = (ml: number) => ml / ML_PER_OUNCE;
export const ozToMl = (ounces: number) => ounces * ML_PER_OUNCE;

/** The inches are rounded before they are split, so that nobody is 5 feet and 12 inches tall. */
export const cmToFeetInches = (cm: number) => {
  const inches = Math.round(cmToIn(cm));
  return { ft: Math.floor(inches / 12), inch: inches % 12 };
};

export const formatFeetInches = (cm: number) => {
  const { ft, inch } = cmToFeetInches(cm);
  return `${ft}'${inch}"`;
};

export const formatKm = (metres: number, unit: DisplayUnits['distance'] = 'km') => {
  const km = metres / 1000;
  return `${(unit === 'mi' ? kmToMi(km) : km).toFixed(2)} ${unit}`;
};

const METRIC: DisplayUnits = { weight: 'kg', height: 'cm', distance: 'km', temperature: 'C', water: 'ml' };
const IMPERIAL: DisplayUnits = { weight: 'lb', height: 'ft', distance: 'mi', temperature: 'F', water: 'oz' };

/**
 * A preference for one quantity wins over the switch on the phone, and the switch, on or off, over the
 * profile's system.
 */
export const resolveUnits = (
  preferences: Partial<DisplayUnits> | null | undefined,
  system: UnitSystem | null | undefined,
  imperialSwitch?: boolean,
): DisplayUnits => {
  const rest = (imperialSwitch ?? system === 'imperial') ? IMPERIAL : METRIC;
  return {
    weight: preferences?.weight ?? rest.weight,
    height: preferences?.height ?? rest.height,
    distance: preferences?.distance ?? rest.distance,
    temperature: preferences?.temperature ?? rest.temperature,
    water: preferences?.water ?? rest.water,
  };
};

/**
 * Those that the profile leaves open. Sent with the first choice, they stay as they are shown, whatever the switch on this phone
 * says later. What the profile names isn't sent again, for another phone may have changed it.
 */
export const unnamedUnits = (
  preferences: Partial<DisplayUnits> | null | undefined,
  shown: DisplayUnits,
): Partial<DisplayUnits> =>
  Object.fromEntries(
    Object.entries(shown).filter(([quantity]) => !preferences?.[quantity as keyof DisplayUnits]),
  );

/** Conversions and texts for a member with these units. */
export const measuresIn = (units: DisplayUnits) => {
  const { weight, height, distance, temperature, water } = units;
  const lenUnit = height === 'ft' ? ('in' as const) : ('cm' as const);
  const wt = (kg: number) => kgToDisplay(kg, weight);
  return {
    isImperial: weight === 'lb' && height === 'ft',
    weightUnit: weight,
    heightUnit: height,
    distanceUnit: distance,
    temperatureUnit: temperature,
    waterUnit: water,
    /** Of body lengths, such as the waist. */
    lenUnit,
    wtUnit: weight,
    len: (cm: number) => roundToTenths(lenUnit === 'in' ? cmToIn(cm) : cm),
    wt,
    // Not rounded: what was typed must come back as it was typed.
    toCm: (length: number) => (lenUnit === 'in' ? inToCm(length) : length),
    toKg: (typed: number) => (weight === 'lb' ? lbToKg(typed) : typed),
    heightText: (cm: number) => (height === 'ft' ? formatFeetInches(cm) : `${Math.round(cm)} cm`),
    weightText: (kg: number) => `${wt(kg)} ${weight}`,
    /** 72.0 kg */
    weightWithTenths: (kg: number) => `${wt(kg).toFixed(1)} ${weight}`,
    distanceText: (metres: number) => formatKm(metres, distance),
    temperatureText: (celsius: number) =>
      `${Math.round(temperature === 'F' ? cToF(celsius) : celsius)}°${temperature}`,
    waterText: (ml: number) => `${Math.round(water === 'oz' ? mlToOz(ml) : ml)} ${water}`,
  };
};

export type Measures = ReturnType<typeof measuresIn>;
