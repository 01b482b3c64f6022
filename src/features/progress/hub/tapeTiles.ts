import type { Measurement } from '../../../api/progress/measurements';
import { type TextKey, translate } from '../../../i18n/translate';
import type { Measures } from '../../../lib/measures/measures';
import { fieldChange, pickArms, pickPart, pickThighs } from '../measurements/measurementChanges';

const PARTS = [
  { label: 'ui.more.progressOverview.chest', pick: pickPart('chest') },
  { label: 'ui.more.progressOverview.waist', pick: pickPart('waist') },
  { label: 'ui.more.progressOverview.arms', pick: pickArms },
  { label: 'ui.more.progressOverview.thighs', pick: pickThighs },
] as const satisfies { label: TextKey; pick: unknown }[];

/** The latest length of each part that was ever measured, and what has changed since the time before. */
export const tapeTiles = (
  entries: readonly Measurement[],
  { len, lenUnit }: Pick<Measures, 'len' | 'lenUnit'>,
) =>
  PARTS.flatMap(({ label, pick }) => {
    const { latest, delta } = fieldChange(entries, pick);
    if (!latest) return [];
    // A millimetre is less than a tenth of an inch.
    const change = delta === null ? null : len(Math.abs(delta));
    return [
      {
        label,
        length: String(len(latest.value)),
        change:
          change === null
            ? translate('ui.more.progressOverview.firstLog')
            : change === 0
              ? translate('ui.more.progressOverview.noChange')
              : `${delta! < 0 ? '↓' : '↑'} ${change}${lenUnit}`,
      },
    ];
  });
