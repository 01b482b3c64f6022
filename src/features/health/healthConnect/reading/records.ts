import { translate } from '../../../../i18n/translate';
import type { HealthConnectRecordType } from '../../../../platform/healthConnect';

const LABEL_KEYS = {
  Steps: 'ui.lib.healthConnect.recordSteps',
  ActiveCaloriesBurned: 'ui.lib.healthConnect.recordActiveCalories',
  RestingHeartRate: 'ui.lib.healthConnect.recordRestingHeartRate',
  HeartRate: 'ui.lib.healthConnect.recordHeartRate',
  HeartRateVariabilityRmssd: 'ui.lib.healthConnect.recordHrv',
  SleepSession: 'ui.lib.healthConnect.recordSleep',
  OxygenSaturation: 'ui.lib.healthConnect.recordBloodOxygen',
  Weight: 'ui.lib.healthConnect.recordWeight',
  BloodPressure: 'ui.lib.healthConnect.recordBloodPressure',
  Vo2Max: 'ui.lib.healthConnect.recordVo2Max',
  ExerciseSession: 'ui.lib.healthConnect.recordWorkouts',
  Distance: 'ui.lib.healthConnect.recordDistance',
  BodyFat: 'ui.lib.healthConnect.recordBodyFat',
  RespiratoryRate: 'ui.lib.healthConnect.recordBreathingRate',
} as const satisfies Record<HealthConnectRecordType, string>;

/** All that the app asks to read, in the order in which it is always listed. */
export const HEALTH_CONNECT_RECORDS = Object.keys(LABEL_KEYS) as HealthConnectRecordType[];

/** In the words of the present language, joined for a sentence. */
export const recordLabels = (types: readonly HealthConnectRecordType[]) =>
  types.map((type) => translate(LABEL_KEYS[type])).join(', ');

export const missingHealthConnectRecords = (granted: readonly HealthConnectRecordType[]) =>
  HEALTH_CONNECT_RECORDS.filter((type) => !granted.includes(type));
