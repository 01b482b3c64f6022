import type { TextKey } from '../../../i18n/translate';
import type { DisplayUnits } from '../../../lib/measures/measures';

/** Each with its metric and its imperial unit. */
export const QUANTITIES = [
  { field: 'weight', title: 'ui.more.measurementUnits.weightUnits', units: ['kg', 'lb'] },
  { field: 'height', title: 'ui.more.measurementUnits.heightUnits', units: ['cm', 'ft'] },
  { field: 'distance', title: 'ui.more.measurementUnits.distanceUnits', units: ['km', 'mi'] },
  { field: 'temperature', title: 'ui.more.measurementUnits.temperature', units: ['C', 'F'] },
  { field: 'water', title: 'ui.more.measurementUnits.waterVolume', units: ['ml', 'oz'] },
] as const satisfies { field: keyof DisplayUnits; title: TextKey; units: [string, string] }[];

/** All units in a word; a mixture has none. */
export const unitsSummary = (shown: DisplayUnits): TextKey => {
  const areAll = (place: 0 | 1) => QUANTITIES.every(({ field, units }) => shown[field] === units[place]);
  if (areAll(0)) return 'ui.more.settingsHub.unitsMetric';
  return areAll(1) ? 'ui.more.settingsHub.unitsImperial' : 'ui.more.settingsHub.unitsCustom';
};
