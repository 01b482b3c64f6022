import type { Healthspan } from '../../../../api/progress/healthspan';
import type { TextKey } from '../../../../i18n/translate';
import type { PillTone } from '../../../../ui/cards/Pill';

type Band = NonNullable<Healthspan['risk']['band']>;

export const RISK_BANDS: Partial<Record<Band, { label: TextKey; tone: PillTone }>> = {
  '<5': { label: 'ui.progress.healthspan.bandUnder5', tone: 'success' },
  '5-10': { label: 'ui.progress.healthspan.band5To10', tone: 'warning' },
  '10-20': { label: 'ui.progress.healthspan.band10To20', tone: 'danger' },
  '20-30': { label: 'ui.progress.healthspan.band20To30', tone: 'danger' },
  '>=30': { label: 'ui.progress.healthspan.band30Plus', tone: 'danger' },
};
