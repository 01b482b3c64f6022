import type { Measurement, TapeField } from '../../../api/progress/measurements';
import type { TextKey } from '../../../i18n/translate';

type PartOf<Field> = Field extends `${infer Part}Cm` ? Part : never;
export type PartKey = PartOf<TapeField>;

export type MeasurementPart = {
  key: PartKey;
  field: TapeField;
  label: TextKey;
  /** The same without left or right: both are measured alike. */
  site: TextKey;
  /** Where the tape goes. */
  tip: TextKey;
};

const part = (key: PartKey, tip: TextKey, site?: TextKey): MeasurementPart => {
  const label: TextKey = `ui.lib.measurementParts.${key}Label`;
  return { key, field: `${key}Cm`, label, site: site ?? label, tip };
};

/** Left and right are the member's own. */
export const MEASUREMENT_PARTS: Record<PartKey, MeasurementPart> = {
  neck: part('neck', 'ui.lib.measurementParts.neckTip'),
  shoulders: part('shoulders', 'ui.lib.measurementParts.shouldersTip'),
  chest: part('chest', 'ui.lib.measurementParts.chestTip'),
  upperBack: part('upperBack', 'ui.lib.measurementParts.upperBackTip'),
  bicepLeft: part('bicepLeft', 'ui.lib.measurementParts.bicepTip', 'ui.lib.measurementParts.bicepSite'),
  bicepRight: part('bicepRight', 'ui.lib.measurementParts.bicepTip', 'ui.lib.measurementParts.bicepSite'),
  forearmLeft: part(
    'forearmLeft',
    'ui.lib.measurementParts.forearmTip',
    'ui.lib.measurementParts.forearmSite',
  ),
  forearmRight: part(
    'forearmRight',
    'ui.lib.measurementParts.forearmTip',
    'ui.lib.measurementParts.forearmSite',
  ),
  waist: part('waist', 'ui.lib.measurementParts.waistTip'),
  hips: part('hips', 'ui.lib.measurementParts.hipsTip'),
  thighLeft: part('thighLeft', 'ui.lib.measurementParts.thighTip', 'ui.lib.measurementParts.thighSite'),
  thighRight: part('thighRight', 'ui.lib.measurementParts.thighTip', 'ui.lib.measurementParts.thighSite'),
  calfLeft: part('calfLeft', 'ui.lib.measurementParts.calfTip', 'ui.lib.measurementParts.calfSite'),
  calfRight: part('calfRight', 'ui.lib.measurementParts.calfTip', 'ui.lib.measurementParts.calfSite'),
};

const ALL_PARTS = Object.values(MEASUREMENT_PARTS);

/** How many parts were measured by tape in an entry: none in a weigh-in. */
export const tapeCount = (entry: Measurement) => ALL_PARTS.filter(({ field }) => entry[field] != null).length;
