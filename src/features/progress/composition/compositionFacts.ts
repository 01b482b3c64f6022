import type { BodyCompositionReport } from '../../../api/progress/progress';
import { translate } from '../../../i18n/translate';
import type { Measures } from '../../../lib/measures/measures';
import type { IconName } from '../../../ui/Icon';
import type { ProgressNavigation } from '../progressNavigation';

type Latest = BodyCompositionReport['latest'];

export type Metric = {
  label: string;
  /** Worked out from other figures. */
  isEstimated: boolean;
  value: string | null;
  /** Where it comes from, or what it lacks. */
  detail: string;
};

export const metricsOf = (latest: Latest, { weightWithTenths }: Measures): Metric[] => {
  const { bodyFatPercent: fat, leanMassKg: lean, bmi, waistToHip } = latest;
  return [
    {
      label: translate('ui.progress.bodyComposition.bodyFat'),
      isEstimated: false,
      value: fat ? `${fat.value}%` : null,
      detail: translate(
        !fat
          ? 'ui.progress.bodyComposition.notLoggedYet'
          : fat.source === 'device'
            ? 'ui.progress.bodyComposition.fromSmartScale'
            : 'ui.progress.bodyComposition.enteredByYou',
      ),
    },
    {
      label: translate('ui.progress.bodyComposition.leanMass'),
      isEstimated: true,
      value: lean ? weightWithTenths(lean.value) : null,
      detail: translate(
        lean
          ? 'ui.progress.bodyComposition.leanMassFormula'
          : 'ui.progress.bodyComposition.needsWeightAndBodyFat',
      ),
    },
    {
      label: translate('ui.progress.bodyComposition.bmi'),
      isEstimated: true,
      value: bmi ? String(bmi.value) : null,
      detail: bmi
        ? translate('ui.progress.bodyComposition.bmiBand', { band: bmi.band })
        : translate('ui.progress.bodyComposition.needsWeightAndHeight'),
    },
    {
      label: translate('ui.progress.bodyComposition.waistToHip'),
      isEstimated: true,
      value: waistToHip ? waistToHip.value.toFixed(2) : null,
      detail: waistToHip
        ? (waistToHip.band ?? translate('ui.progress.bodyComposition.setGender'))
        : translate('ui.progress.bodyComposition.needsWaistAndHips'),
    },
  ];
};

const INPUTS = [
  {
    lacks: ({ latest }) => !latest.weightKg,
    icon: 'scale',
    label: 'ui.progress.bodyComposition.weight',
    add: ({ navigate }) => navigate('LogWeight'),
  },
  {
    lacks: ({ latest }) => !latest.bodyFatPercent,
    icon: 'activity',
    label: 'ui.progress.bodyComposition.bodyFatPercent',
    add: ({ navigate }) => navigate('LogMeasurement', { view: 'list' }),
  },
  {
    lacks: ({ heightCm }) => heightCm === null,
    icon: 'ruler',
    label: 'ui.progress.bodyComposition.heightInProfile',
    add: ({ navigate }) => navigate('EditProfile'),
  },
  {
    lacks: ({ latest }) => !latest.waistToHip,
    icon: 'ruler',
    label: 'ui.progress.bodyComposition.waistAndHips',
    add: ({ navigate }) => navigate('LogMeasurement', { view: 'list' }),
  },
] as const satisfies {
  lacks: (report: BodyCompositionReport) => boolean;
  icon: IconName;
  label: string;
  add: (navigation: ProgressNavigation) => void;
}[];

/** What would complete the picture, and where it is entered. */
export const missingInputs = (report: BodyCompositionReport) => INPUTS.filter(({ lacks }) => lacks(report));

/** When the newest of the figures was measured. Times of one format compare as texts. */
export const lastUpdated = (latest: Latest): string | null =>
  Object.values(latest)
    .flatMap((figure) => figure?.at ?? [])
    .sort()
    .at(-1) ?? null;
