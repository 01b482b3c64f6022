import type { DeviceSyncSample } from '../../../../api/health/deviceSync';
import type { DevicePermission } from '../../../../api/health/devices';
import type { TextKey, translate as Translate } from '../../../../i18n/translate';
import { localDateString } from '../../../../lib/dates/localDate';
import { DEVICE_RANGES } from '../../../../lib/health/readingRanges';
import { readGrouped } from '../../../../lib/typedNumbers';

type ImportField = keyof typeof FIELDS;
type Field = {
  label: TextKey;
  error: TextKey;
  /** Without it the server leaves the value out. */
  permission?: DevicePermission;
};

/** In the order in which they are shown. */
export const FIELDS = {
  steps: {
    label: 'ui.recover.syncDashboard.fieldSteps',
    error: 'ui.recover.syncDashboard.rangeSteps',
    permission: 'steps',
  },
  activeCalories: {
    label: 'ui.recover.syncDashboard.fieldActiveCalories',
    error: 'ui.recover.syncDashboard.rangeActiveCalories',
    permission: 'workouts',
  },
  activeMinutes: {
    label: 'ui.recover.syncDashboard.fieldActiveMinutes',
    error: 'ui.recover.syncDashboard.rangeActiveMinutes',
    permission: 'workouts',
  },
  restingHr: {
    label: 'ui.recover.syncDashboard.fieldRestingHr',
    error: 'ui.recover.syncDashboard.rangeRestingHr',
    permission: 'heart_rate',
  },
  sleepHours: {
    label: 'ui.recover.syncDashboard.fieldSleep',
    error: 'ui.recover.syncDashboard.rangeSleep',
    permission: 'sleep',
  },
  hrvMs: {
    label: 'ui.recover.syncDashboard.fieldHrv',
    error: 'ui.recover.syncDashboard.rangeHrv',
    permission: 'heart_rate',
  },
  spo2: {
    label: 'ui.recover.syncDashboard.fieldSpo2',
    error: 'ui.recover.syncDashboard.rangeSpo2',
    permission: 'spo2',
  },
  stressScore: {
    label: 'ui.recover.syncDashboard.fieldStress',
    error: 'ui.recover.syncDashboard.rangeStress',
    permission: 'stress',
  },
  batteryPct: {
    label: 'ui.recover.syncDashboard.fieldBattery',
    error: 'ui.recover.syncDashboard.rangeBattery',
  },
} as const satisfies Record<keyof typeof DEVICE_RANGES, Field>;

export const IMPORT_FIELDS = Object.keys(FIELDS) as ImportField[];

/** The first one that is wrong gives the error. */
const CHECK_ORDER = new Set<ImportField>(['restingHr', 'sleepHours', 'hrvMs', ...IMPORT_FIELDS]);

export type ImportForm = Record<ImportField, string>;
export const EMPTY_FORM = Object.fromEntries(IMPORT_FIELDS.map((field) => [field, ''])) as ImportForm;

export const isWhole = (field: ImportField) => field !== 'sleepHours';

/** Undefined when nothing was typed, NaN for what is no number: "0x7" is one only for a computer. */
const parsed = (text: string) => {
  if (!text.trim()) return undefined;
  return /[a-df-z]/i.test(text) ? Number.NaN : readGrouped(text);
};

const isRight = (field: ImportField, value: number) => {
  const { min, max } = DEVICE_RANGES[field];
  return value >= min && value <= max && (Number.isInteger(value) || !isWhole(field));
};

type BuiltSample = { sample: DeviceSyncSample; batteryPct?: number } | { error: string };

/** What the member typed as a device's values of today, or what is wrong with it. */
export const buildSample = (form: ImportForm, translate: typeof Translate): BuiltSample => {
  const values = Object.fromEntries(IMPORT_FIELDS.map((field) => [field, parsed(form[field])])) as Partial<
    Record<ImportField, number>
  >;
  const { batteryPct, ...readings } = values;
  if (!Object.values(readings).some(Number.isFinite)) {
    return { error: translate('ui.recover.syncDashboard.enterOneValue') };
  }
  const wrong = [...CHECK_ORDER].find((field) => {
    const value = values[field];
    return value !== undefined && !isRight(field, value);
  });
  if (wrong) return { error: translate(FIELDS[wrong].error) };
  const typed = Object.fromEntries(Object.entries(readings).filter(([, value]) => value !== undefined));
  return { sample: { date: localDateString(), ...typed }, batteryPct };
};

/** Whether the server will leave something out. */
export const hasSkippedValues = (sample: DeviceSyncSample, permissions: readonly DevicePermission[]) =>
  IMPORT_FIELDS.some((field) => {
    const { permission }: Field = FIELDS[field];
    return field in sample && permission !== undefined && !permissions.includes(permission);
  });
