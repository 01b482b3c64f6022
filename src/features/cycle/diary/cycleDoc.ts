import type { OnboardingProfile } from '../../../api/account/onboarding';
import { isYmd } from './isYmd';

export const FLOWS = ['spotting', 'light', 'medium', 'heavy'] as const;
export const SYMPTOMS = [
  'cramps',
  'headache',
  'bloating',
  'backPain',
  'tenderBreasts',
  'acne',
  'fatigue',
  'nausea',
] as const;
export const MOODS = ['good', 'okay', 'low', 'irritable', 'anxious'] as const;

export type Flow = (typeof FLOWS)[number];
export type Symptom = (typeof SYMPTOMS)[number];
export type Mood = (typeof MOODS)[number];

export const NOTE_MAX_CHARS = 200;
/** Days; `start` is what the questions begin with. */
export const USUAL_CYCLE = { min: 15, max: 60, start: 28 };
export const USUAL_PERIOD = { min: 1, max: 14, start: 5 };

export const GENDER_FOR_CYCLE = 'female';
/** Marks the reminder among the phone's planned notifications, of which others are planned anew at times. */
export const PRIVATE_REMINDER_KIND = 'private-reminder';

/** What is known of one day; at least one field is there. */
export type CycleDayLog = {
  flow?: Flow;
  /** A day of the period whose flow nobody noted. */
  period?: true;
  symptoms?: Symptom[];
  mood?: Mood;
  note?: string;
};

export type CycleDays = { readonly [date: string]: CycleDayLog };
export type UsualLengths = { usualCycle: number | null; usualPeriod: number | null };

/** All that a member has told about her cycle. It is kept on the phone and nowhere else. */
export type CycleDoc = {
  v: 1;
  memberId: string;
  setup: { done: boolean } & UsualLengths;
  prefs: { hidden: boolean; reminder: boolean; todayLine: boolean };
  days: CycleDays;
};

export const emptyDoc = (memberId: string): CycleDoc => ({
  v: 1,
  memberId,
  setup: { done: false, usualCycle: null, usualPeriod: null },
  prefs: { hidden: false, reminder: false, todayLine: true },
  days: {},
});

type Fields = Record<string, unknown>;
export const fieldsOf = (value: unknown): Fields | null =>
  typeof value === 'object' && value !== null ? (value as Fields) : null;

const oneOf = <Value extends string>(values: readonly Value[], value: unknown): Value | undefined =>
  values.find((known) => known === value);

const cleanNote = (value: unknown): string => {
  if (typeof value !== 'string') return '';
  const note = value.trim().slice(0, NOTE_MAX_CHARS);
  // A cut through the middle of an emoji leaves half a character, which no font can draw.
  return /[\uD800-\uDBFF]$/.test(note) ? note.slice(0, -1) : note;
};

/** What counts of a day's log, wherever it comes from; null when that is nothing. */
export const cleanDay = (input: unknown): CycleDayLog | null => {
  const given = fieldsOf(input);
  if (!given) return null;
  const flow = oneOf(FLOWS, given.flow);
  const named: unknown[] = Array.isArray(given.symptoms) ? given.symptoms : [];
  const symptoms = SYMPTOMS.filter((symptom) => named.includes(symptom));
  const mood = oneOf(MOODS, given.mood);
  const note = cleanNote(given.note);
  const log: CycleDayLog = {
    ...(flow ? { flow } : given.period === true && { period: true }),
    ...(symptoms.length > 0 && { symptoms }),
    ...(mood && { mood }),
    ...(note && { note }),
  };
  return Object.keys(log).length > 0 ? log : null;
};

const inRange = (value: unknown, { min, max }: { min: number; max: number }): number | null =>
  Number.isInteger(value) && (value as number) >= min && (value as number) <= max ? (value as number) : null;

export const cleanUsualLengths = (setup: unknown): UsualLengths => {
  const given = fieldsOf(setup);
  return {
    usualCycle: inRange(given?.usualCycle, USUAL_CYCLE),
    usualPeriod: inRange(given?.usualPeriod, USUAL_PERIOD),
  };
};

export const cleanDays = (days: unknown): CycleDays => {
  const clean: Record<string, CycleDayLog> = {};
  for (const [date, value] of Object.entries(fieldsOf(days) ?? {})) {
    const log = isYmd(date) && cleanDay(value);
    if (log) clean[date] = log;
  }
  return clean;
};

/** The member's document in a stored value; null when it holds none, or another member's. */
export const parseDoc = (value: unknown, memberId: string): CycleDoc | null => {
  const stored = fieldsOf(value);
  if (stored?.v !== 1 || stored.memberId !== memberId) return null;
  const prefs = fieldsOf(stored.prefs);
  return {
    v: 1,
    memberId,
    setup: { done: fieldsOf(stored.setup)?.done === true, ...cleanUsualLengths(stored.setup) },
    prefs: {
      hidden: prefs?.hidden === true,
      reminder: prefs?.reminder === true,
      todayLine: prefs?.todayLine !== false,
    },
    days: cleanDays(stored.days),
  };
};

/** The document with one day set, or taken out when its log is empty. Days to come can't be logged. */
export const withDay = (doc: CycleDoc, date: string, log: CycleDayLog | null, today: string): CycleDoc => {
  if (!isYmd(date) || date > today) return doc;
  const { [date]: _former, ...days } = doc.days;
  const clean = cleanDay(log);
  return { ...doc, days: clean ? { ...days, [date]: clean } : days };
};

/** Spotting alone makes no period. */
export const isPeriodDay = (log: CycleDayLog | null | undefined): boolean =>
  !!log && (log.period === true || (log.flow !== undefined && log.flow !== 'spotting'));

export const hasDetails = (log: CycleDayLog | null | undefined): boolean =>
  !!log && !!(log.symptoms?.length || log.mood || log.note);

export const isCycleEligible = (gender: OnboardingProfile['gender'] | null | undefined): boolean =>
  gender === GENDER_FOR_CYCLE;
