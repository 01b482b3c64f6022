import type { MeasurementField } from '../../../../api/progress/measurements';
import type { TextKey } from '../../../../i18n/translate';
import type { PartKey } from '../measurementParts';

/** The parts that the member is led through. Forearms are only in the list of all fields. */
export const GUIDED_LOG_ORDER: PartKey[] = [
  'neck',
  'chest',
  'waist',
  'hips',
  'shoulders',
  'upperBack',
  'bicepLeft',
  'bicepRight',
  'thighLeft',
  'thighRight',
  'calfLeft',
  'calfRight',
];

export type LogField = { field: MeasurementField; label: TextKey };

/** All that an entry can hold, in the order in which it is listed and checked. */
export const LOG_FIELD_GROUPS: { title: TextKey; fields: LogField[] }[] = [
  {
    title: 'ui.more.logMeasurement.groupUpperBody',
    fields: [
      { field: 'neckCm', label: 'ui.more.logMeasurement.fieldNeck' },
      { field: 'chestCm', label: 'ui.more.logMeasurement.fieldChest' },
      { field: 'shouldersCm', label: 'ui.more.logMeasurement.fieldShoulders' },
      { field: 'upperBackCm', label: 'ui.more.logMeasurement.fieldUpperBack' },
      { field: 'bicepLeftCm', label: 'ui.more.logMeasurement.fieldBicepLeft' },
      { field: 'bicepRightCm', label: 'ui.more.logMeasurement.fieldBicepRight' },
      { field: 'forearmLeftCm', label: 'ui.more.logMeasurement.fieldForearmLeft' },
      { field: 'forearmRightCm', label: 'ui.more.logMeasurement.fieldForearmRight' },
    ],
  },
  {
    title: 'ui.more.logMeasurement.groupCore',
    fields: [
      { field: 'waistCm', label: 'ui.more.logMeasurement.fieldWaist' },
      { field: 'hipsCm', label: 'ui.more.logMeasurement.fieldHips' },
    ],
  },
  {
    title: 'ui.more.logMeasurement.groupLowerBody',
    fields: [
      { field: 'thighLeftCm', label: 'ui.more.logMeasurement.fieldThighLeft' },
      { field: 'thighRightCm', label: 'ui.more.logMeasurement.fieldThighRight' },
      { field: 'calfLeftCm', label: 'ui.more.logMeasurement.fieldCalfLeft' },
      { field: 'calfRightCm', label: 'ui.more.logMeasurement.fieldCalfRight' },
    ],
  },
  {
    title: 'ui.more.logMeasurement.groupAdditional',
    fields: [
      { field: 'weightKg', label: 'ui.more.logMeasurement.fieldWeight' },
      { field: 'bodyFatPercent', label: 'ui.more.logMeasurement.fieldBodyFat' },
    ],
  },
];
