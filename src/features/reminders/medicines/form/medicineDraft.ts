import type {
  MealTiming,
  Medication,
  MedicationRepeat,
  NewMedication,
} from '../../../../api/reminders/medications';
import { splitMedicationNotes } from '../../../../lib/reminders/medicationCopy';
import { clock } from '../../../../platform/clock';
import { medicineAlerts } from '../../alerts/medicineAlerts';
import { ymdOnly } from '../../dates/reminderDates';
import { beginsAsBefore, hasDay, isOverOnceSaved } from '../../form/pastSchedules';
import { EVERY_DAY } from '../../form/reminderDraft';

export type MedicineDraft = {
  name: string;
  dosage: string;
  /** HH:MM, in the order of their entry; two may be the same until they are saved. */
  times: string[];
  /** The place of the time that the wheel shows. */
  selected: number;
  repeatMode: MedicationRepeat;
  /** Those of "selected days"; they wait there while another way to repeat is chosen, as the end date does. */
  days: number[];
  mealTiming: MealTiming | null;
  note: string;
  startDate: string;
  endDate: string | null;
  /** Why the dates can't be saved as they are. */
  dateError: string | null;
  pushEnabled: boolean;
  soundEnabled: boolean;
  vibrationEnabled: boolean;
  detailedPreview: boolean;
  isActive: boolean;
};

const FIRST_TIME = '08:00';
const NEXT_TIME = '20:00';
const WEEKDAYS = [1, 2, 3, 4, 5];

const repeatOf = ({ repeatMode, daysOfWeek }: Partial<Medication>): MedicationRepeat =>
  repeatMode === 'daily' && daysOfWeek && daysOfWeek.length < EVERY_DAY.length
    ? 'selected'
    : (repeatMode ?? 'daily');

/** What the form begins with; without a medicine it makes a new one. Older records lack some of the fields. */
export const medicineDraft = (medicine: Partial<Medication> = {}, today: string): MedicineDraft => {
  const { mealTiming, note } = splitMedicationNotes(medicine);
  return {
    name: medicine.name ?? '',
    dosage: medicine.dosage ?? '',
    times: medicine.scheduleTimes?.length ? medicine.scheduleTimes : [FIRST_TIME],
    selected: 0,
    repeatMode: repeatOf(medicine),
    days: medicine.daysOfWeek ?? WEEKDAYS,
    mealTiming,
    note,
    startDate: ymdOnly(medicine.startDate) ?? today,
    endDate: medicine.repeatMode === 'once' ? null : ymdOnly(medicine.endDate),
    dateError: null,
    pushEnabled: medicine.pushEnabled ?? true,
    soundEnabled: medicine.soundEnabled ?? true,
    vibrationEnabled: medicine.vibrationEnabled ?? false,
    detailedPreview: medicine.detailedPreview ?? false,
    isActive: medicine.isActive ?? true,
  };
};

type Times = Pick<MedicineDraft, 'times' | 'selected'>;

export const withTime = ({ times, selected }: Times, time: string) => ({
  times: times.map((each, place) => (place === selected ? time : each)),
});

export const withAnotherTime = ({ times }: Times): Times => ({
  times: [...times, NEXT_TIME],
  selected: times.length,
});

export const withoutSelected = ({ times, selected }: Times): Times => ({
  times: times.filter((_, place) => place !== selected),
  selected: 0,
});

/** The picker of the dates begins anew between one day and several, and its complaint goes with it. */
export const withRepeat = (
  { repeatMode, dateError }: MedicineDraft,
  next: MedicationRepeat,
): Partial<MedicineDraft> => ({
  repeatMode: next,
  dateError: (repeatMode === 'once') === (next === 'once') ? dateError : null,
});

/** `form` is kept from the record: nothing here changes it. */
export const medicineInput = (draft: MedicineDraft, form: string | null): NewMedication => {
  const { name, dosage, times, repeatMode, days, note, startDate, endDate } = draft;
  const { mealTiming, pushEnabled, soundEnabled, vibrationEnabled, detailedPreview, isActive } = draft;
  return {
    name: name.trim(),
    dosage: dosage.trim(),
    form,
    scheduleTimes: [...new Set(times)].sort(),
    daysOfWeek: repeatMode === 'selected' ? days : EVERY_DAY,
    startDate,
    endDate: repeatMode === 'once' ? startDate : endDate,
    notes: note.trim() || null,
    isActive,
    repeatMode,
    mealTiming,
    pushEnabled,
    soundEnabled,
    vibrationEnabled,
    detailedPreview,
  };
};

/** Whether a stored medicine is what this input has made. */
export const isSameMedicine = (medicine: Medication, sent: NewMedication) => {
  const { startDate, endDate } = medicine;
  const saved = { ...medicine, startDate: ymdOnly(startDate), endDate: ymdOnly(endDate) };
  return (Object.keys(sent) as (keyof NewMedication)[]).every(
    (field) => JSON.stringify(saved[field]) === JSON.stringify(sent[field]),
  );
};

export const hasChosenDay = (draft: MedicineDraft) =>
  draft.repeatMode !== 'selected' || hasDay(draft.days, draft);

const hasSchedule = (draft: MedicineDraft) => {
  const { times, repeatMode, startDate, endDate, dateError } = draft;
  const hasDates = repeatMode === 'once' || (!dateError && (!endDate || endDate >= startDate));
  return times.length > 0 && hasChosenDay(draft) && hasDates;
};

const BEGINNING = ['scheduleTimes', 'daysOfWeek', 'repeatMode', 'startDate'] as const;
export const WHEN = [...BEGINNING, 'endDate'] as const;

/**
 * Whether the last dose has passed, so that what is saved now would never ring. `before` is the medicine as it is stored; a
 * new one has none.
 */
export const neverRings = (draft: MedicineDraft, before?: MedicineDraft, now = clock.now()) => {
  const input = medicineInput(draft, null);
  if (!hasSchedule(draft) || beginsAsBefore(input, before && medicineInput(before, null), BEGINNING)) {
    return false;
  }
  const medicine = { ...input, id: '', isActive: true, pushEnabled: true };
  return isOverOnceSaved((at) => medicineAlerts([medicine], at), now);
};

export const canBeSaved = (draft: MedicineDraft, before?: MedicineDraft, now = clock.now()) =>
  draft.name.trim() !== '' && hasSchedule(draft) && !neverRings(draft, before, now);
