import { queryOptions } from '@tanstack/react-query';
import { localOffsetFor } from '../../lib/dates/localOffsetFor';
import { clock } from '../../platform/clock';
import { deleteAndConfirm } from '../deleteAndConfirm';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type MealTiming = 'before_food' | 'after_food';
export type MedicationRepeat = 'once' | 'daily' | 'selected';

export type Medication = {
  id: string;
  name: string;
  dosage: string;
  form: string | null;
  /** HH:MM, sorted, each once. */
  scheduleTimes: string[];
  /** 0 is Sunday. */
  daysOfWeek: number[];
  /** The first ten characters are the local date, also of the end. */
  startDate: string;
  endDate: string | null;
  notes: string | null;
  isActive: boolean;
  repeatMode: MedicationRepeat;
  mealTiming: MealTiming | null;
  // How its notifications come.
  pushEnabled: boolean;
  soundEnabled: boolean;
  vibrationEnabled: boolean;
  /** The lock screen may name the medicine. */
  detailedPreview: boolean;
};

export type NewMedication = Omit<Medication, 'id'>;

export type DoseStatus = 'pending' | 'missed' | 'snoozed' | 'taken' | 'skipped';

export type DueDose = {
  medicationId: string;
  /** The medicine's. Where another one has the same, the dosage is a part of it, and empty below. */
  name: string;
  dosage: string;
  /** Goes back as it came when the dose is marked. */
  scheduledFor: string;
  status: DoseStatus;
  /** When it was marked. One that is skipped without it was taken at another time, and closed by that. */
  loggedAt?: string | null;
  snoozedUntil?: string | null;
};

export type DoseMark =
  | { scheduledFor: string; status: 'taken' | 'skipped' }
  | { scheduledFor: string; status: 'snoozed'; snoozedUntil: string };

/** Counts of doses over the last `days` days. */
export type MedicationAdherence = { days: number; taken: number; skipped: number; missed: number };

export const fetchMedications = async () =>
  (await apiClient.get<{ items: Medication[] }>('/medications')).data.items;

export const createMedication = async (medication: NewMedication) =>
  (await apiClient.post<Medication>('/medications', medication)).data;

export const updateMedication = async (medicationId: string, change: Partial<NewMedication>) =>
  (await apiClient.patch<Medication>(path`/medications/${medicationId}`, change)).data;

export const deleteMedication = (medicationId: string) =>
  deleteAndConfirm(fetchMedications, path`/medications/${medicationId}`, medicationId);

/** The doses of a local date YYYY-MM-DD, by the clock of that day: 8:00 is 8:00 also where it changes tonight. */
export const fetchDueMedications = async (date: string) =>
  (
    await apiClient.get<{ items: DueDose[] }>('/medications/due', {
      params: { date, tzOffsetMinutes: localOffsetFor(date) },
    })
  ).data;

export const fetchMedicationAdherence = async (medicationId: string) =>
  (
    await apiClient.get<MedicationAdherence>(path`/medications/${medicationId}/adherence`, {
      params: { tzOffsetMinutes: clock.offsetMinutes() },
    })
  ).data;

/** Of a dose that the phone shows as still open: where another one has marked it since, the server refuses. */
const UNLESS_MARKED = { 'If-None-Match': '*' };
const ONLY_SNOOZED = { 'If-Match': '"snoozed"' };

export const logMedicationDose = async (
  medicationId: string,
  mark: DoseMark,
  { corrects = false }: { corrects?: boolean } = {},
) => {
  const headers = corrects ? undefined : UNLESS_MARKED;
  await apiClient.post(path`/medications/${medicationId}/doses`, mark, { headers });
};

/** Takes back what was marked, or only a snooze. */
export const clearMedicationDose = async (
  medicationId: string,
  scheduledFor: string,
  { endsSnooze = false }: { endsSnooze?: boolean } = {},
) => {
  await apiClient.delete(path`/medications/${medicationId}/doses`, {
    params: { scheduledFor },
    headers: endsSnooze ? ONLY_SNOOZED : undefined,
  });
};

/** The list's own key; every day's doses and every adherence begin with it. */
export const MEDICATIONS_KEY = ['medications'] as const;

export const medicationsQuery = () => queryOptions({ queryKey: MEDICATIONS_KEY, queryFn: fetchMedications });

export const dueMedicationsQuery = (date: string) =>
  queryOptions({ queryKey: [...MEDICATIONS_KEY, 'due', date], queryFn: () => fetchDueMedications(date) });

export const medicationAdherenceQuery = (medicationId: string) =>
  queryOptions({
    queryKey: [...MEDICATIONS_KEY, 'adherence', medicationId],
    queryFn: () => fetchMedicationAdherence(medicationId),
  });
