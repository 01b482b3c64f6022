import type { TextKey } from '../../../i18n/translate';

export type MicronutrientRow = {
  /** As in the `micros` of a food. */
  key: string;
  group: 'vitamin' | 'mineral';
  unit: 'mg' | 'µg';
  /** What an adult should have in a day, in `unit`. */
  dailyValue: number;
  labelKey: TextKey;
};

/** In the order in which they are shown. */
export const MICRONUTRIENTS: readonly MicronutrientRow[] = [
  { key: 'vitaminA', group: 'vitamin', unit: 'µg', dailyValue: 900, labelKey: 'ui.lib.nutrients.vitaminA' },
  { key: 'vitaminC', group: 'vitamin', unit: 'mg', dailyValue: 90, labelKey: 'ui.lib.nutrients.vitaminC' },
  { key: 'vitaminD', group: 'vitamin', unit: 'µg', dailyValue: 20, labelKey: 'ui.lib.nutrients.vitaminD' },
  { key: 'vitaminE', group: 'vitamin', unit: 'mg', dailyValue: 15, labelKey: 'ui.lib.nutrients.vitaminE' },
  { key: 'vitaminK', group: 'vitamin', unit: 'µg', dailyValue: 120, labelKey: 'ui.lib.nutrients.vitaminK' },
  { key: 'thiamin', group: 'vitamin', unit: 'mg', dailyValue: 1.2, labelKey: 'ui.lib.nutrients.thiamin' },
  {
    key: 'riboflavin',
    group: 'vitamin',
    unit: 'mg',
    dailyValue: 1.3,
    labelKey: 'ui.lib.nutrients.riboflavin',
  },
  { key: 'niacin', group: 'vitamin', unit: 'mg', dailyValue: 16, labelKey: 'ui.lib.nutrients.niacin' },
  { key: 'vitaminB6', group: 'vitamin', unit: 'mg', dailyValue: 1.7, labelKey: 'ui.lib.nutrients.vitaminB6' },
  { key: 'folate', group: 'vitamin', unit: 'µg', dailyValue: 400, labelKey: 'ui.lib.nutrients.folate' },
  {
    key: 'vitaminB12',
    group: 'vitamin',
    unit: 'µg',
    dailyValue: 2.4,
    labelKey: 'ui.lib.nutrients.vitaminB12',
  },
  { key: 'calcium', group: 'mineral', unit: 'mg', dailyValue: 1300, labelKey: 'ui.lib.nutrients.calcium' },
  { key: 'iron', group: 'mineral', unit: 'mg', dailyValue: 18, labelKey: 'ui.lib.nutrients.iron' },
  { key: 'magnesium', group: 'mineral', unit: 'mg', dailyValue: 420, labelKey: 'ui.lib.nutrients.magnesium' },
  {
    key: 'phosphorus',
    group: 'mineral',
    unit: 'mg',
    dailyValue: 1250,
    labelKey: 'ui.lib.nutrients.phosphorus',
  },
  {
    key: 'potassium',
    group: 'mineral',
    unit: 'mg',
    dailyValue: 4700,
    labelKey: 'ui.lib.nutrients.potassium',
  },
  { key: 'sodium', group: 'mineral', unit: 'mg', dailyValue: 2300, labelKey: 'ui.lib.nutrients.sodium' },
  { key: 'zinc', group: 'mineral', unit: 'mg', dailyValue: 11, labelKey: 'ui.lib.nutrients.zinc' },
  { key: 'selenium', group: 'mineral', unit: 'µg', dailyValue: 55, labelKey: 'ui.lib.nutrients.selenium' },
];

/** Grams. */
export const FIBER_DAILY_VALUE_G = 28;

/** More than the daily value of it is a warning, not an achievement. */
export const isLimit = (key: string) => key === 'sodium';
