import type { Measurement } from '../../../../api/progress/measurements';
import type { translate as Translate } from '../../../../i18n/translate';
import type { Measures } from '../../../../lib/measures/measures';
import { roundToTenths } from '../../../../lib/roundToTenths';
import type { MapSpot } from '../figure/mapSpots';
import { type DatedValue, fieldChange, pickPart } from '../measurementChanges';
import { MEASUREMENT_PARTS, type PartKey } from '../measurementParts';
import { trimLen } from '../measurementTexts';

export type PartChange = {
  /** In centimetres. */
  latest: DatedValue;
  /** In the member's unit: the difference of what is shown. Null where there is nothing to compare with. */
  change: number | null;
  /** Measured since the entry to compare with, which lacks it. */
  isNew: boolean;
};

export type PartChanges = { [Part in PartKey]?: PartChange };

/** How every part that was ever measured has changed since an entry. */
export const partChanges = (
  entries: readonly Measurement[],
  since: Measurement | undefined,
  { len }: Measures,
): PartChanges => {
  const changeOf = (part: PartKey): PartChange | undefined => {
    const { latest } = fieldChange(entries, pickPart(part));
    if (!latest) return undefined;
    if (!since || latest.at <= since.loggedAt) return { latest, change: null, isNew: false };
    const before = pickPart(part)(since);
    if (before == null) return { latest, change: null, isNew: true };
    return { latest, change: roundToTenths(len(latest.value) - len(before)), isNew: false };
  };
  const changes: PartChanges = {};
  for (const { key } of Object.values(MEASUREMENT_PARTS)) changes[key] = changeOf(key);
  return changes;
};

const MOST_NAMED = 3;
/** A line ends between two facts. */
const NO_BREAK = '\u00a0';

/** Waist ↓2 cm · hips ↓1.5 cm: the largest changes of what a map shows; empty without any. */
export const topChanges = (
  spots: readonly MapSpot[],
  changes: PartChanges,
  { lenUnit }: Measures,
  translate: typeof Translate,
) =>
  spots
    .map(({ key }) => ({ key, change: changes[key]?.change ?? 0 }))
    .filter(({ change }) => change !== 0)
    .sort((one, other) => Math.abs(other.change) - Math.abs(one.change))
    .slice(0, MOST_NAMED)
    .map(({ key, change }, place) => {
      const label = translate(MEASUREMENT_PARTS[key].label);
      const name = place ? label.charAt(0).toLowerCase() + label.slice(1) : label;
      const fact = `${name} ${change < 0 ? '↓' : '↑'}${trimLen(Math.abs(change))} ${lenUnit}`;
      return fact.replaceAll(' ', NO_BREAK);
    })
    .join(' · ');
