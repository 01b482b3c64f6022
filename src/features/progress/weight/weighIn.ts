import { translate } from '../../../i18n/translate';
import { type Measures, WEIGHT_RANGE_KG } from '../../../lib/measures/measures';
import { roundToTenths } from '../../../lib/roundToTenths';
import { readNumber } from '../../../lib/typedNumbers';

type Units = Pick<Measures, 'wt' | 'wtUnit' | 'toKg'>;

export const weightLimits = ({ wt }: Pick<Units, 'wt'>) => ({
  min: wt(WEIGHT_RANGE_KG.min),
  max: wt(WEIGHT_RANGE_KG.max),
});

/** What was typed, in kilograms and not yet rounded: null for nothing that a person can weigh. */
export const readWeighIn = (text: string, units: Units): number | null => {
  const typed = readNumber(text);
  if (typed === undefined) return null;
  const kg = units.toKg(typed);
  const { min, max } = weightLimits(units);
  // As it is shown: the limits that the member reads are allowed themselves.
  const isAllowed = units.wt(kg) >= min && units.wt(kg) <= max;
  return isAllowed ? Math.min(Math.max(kg, WEIGHT_RANGE_KG.min), WEIGHT_RANGE_KG.max) : null;
};

/** How a weigh-in compares with the one before, as the member reads both. */
export const changeSince = (kg: number, latestKg: number, { wt, wtUnit: unit }: Units) => {
  const change = roundToTenths(wt(kg) - wt(latestKg));
  if (change === 0) return translate('ui.progress.logWeight.sameAsLast');
  return translate('ui.progress.logWeight.changeSinceLast', {
    arrow: change < 0 ? '↓' : '↑',
    amount: Math.abs(change).toFixed(1),
    unit,
  });
};
