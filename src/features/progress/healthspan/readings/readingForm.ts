import type { HealthReadingKind, NewHealthReading } from '../../../../api/progress/healthspan';
import { DIASTOLIC_RANGE, SYSTOLIC_RANGE, VO2MAX_RANGE } from '../../../../lib/health/readingRanges';
import { readNumber } from '../../../../lib/typedNumbers';

/** What is typed belongs to the page: it is still there after a look at the other kind. */
type ReadingForm = { systolic: string; diastolic: string; vo2max: string };
export type ReadingField = keyof ReadingForm;

export const EMPTY_READING: ReadingForm = { systolic: '', diastolic: '', vo2max: '' };

export const FIELDS: Record<HealthReadingKind, readonly ReadingField[]> = {
  blood_pressure: ['systolic', 'diastolic'],
  vo2max: ['vo2max'],
};

const RANGES = { systolic: SYSTOLIC_RANGE, diastolic: DIASTOLIC_RANGE, vo2max: VO2MAX_RANGE };

const read = (form: ReadingForm, field: ReadingField) => {
  const value = readNumber(form[field]);
  const { min, max } = RANGES[field];
  return value !== undefined && value >= min && value <= max ? value : null;
};

/** Null as long as nobody can have such a reading. */
export const readingOf = (kind: HealthReadingKind, form: ReadingForm): NewHealthReading | null => {
  if (kind === 'vo2max') {
    const vo2max = read(form, 'vo2max');
    return vo2max === null ? null : { kind, vo2max };
  }
  const [systolic, diastolic] = [read(form, 'systolic'), read(form, 'diastolic')];
  if (systolic === null || diastolic === null || systolic <= diastolic) return null;
  return Number.isInteger(systolic) && Number.isInteger(diastolic) ? { kind, systolic, diastolic } : null;
};

/** The form once a reading of `sent` is saved: what was typed meanwhile, or for the other kind, is still there. */
export const afterSaving = (form: ReadingForm, sent: ReadingForm, kind: HealthReadingKind): ReadingForm => {
  const left = { ...form };
  for (const field of FIELDS[kind]) {
    if (form[field] === sent[field]) left[field] = '';
  }
  return left;
};
