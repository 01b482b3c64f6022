import { type TextKey, translate } from '../../i18n/translate';
import { capitalized } from '../../lib/capitalized';

const LABELS = new Map<string, TextKey>([
  ['sleep', 'ui.lib.readinessFactors.sleep'],
  ['hrv', 'ui.lib.readinessFactors.hrv'],
  ['restingHr', 'ui.lib.readinessFactors.restingHeartRate'],
  ['restingHeartRate', 'ui.lib.readinessFactors.restingHeartRate'],
  ['energy', 'ui.lib.readinessFactors.energy'],
  ['energyLevel', 'ui.lib.readinessFactors.energy'],
  ['soreness', 'ui.lib.readinessFactors.soreness'],
]);

/** What a part of the readiness score is called; one that this version doesn't know, by its key in words. */
export const readinessFactorLabel = (key: string): string => {
  const label = LABELS.get(key);
  if (label) return translate(label);
  const words = key
    .replace(/[_-]+/g, ' ')
    .replace(/([a-z\d])([A-Z])/g, '$1 $2')
    .trim()
    .toLowerCase();
  return capitalized(words) || key;
};
