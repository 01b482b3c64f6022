import type { MindfulnessLog } from '../../../api/health/mindfulnessLogs';
import { readNumber } from '../../../lib/typedNumbers';

export type MindfulnessForm = { durationMinutes: string; type: string; note: string };

export const EMPTY_SESSION: MindfulnessForm = { durationMinutes: '', type: '', note: '' };

/** Null until the duration is a whole number of minutes. */
export const sessionOf = ({ durationMinutes, type, note }: MindfulnessForm): MindfulnessLog | null => {
  const minutes = readNumber(durationMinutes);
  if (minutes === undefined || !Number.isInteger(minutes) || minutes <= 0) return null;
  return {
    durationMinutes: minutes,
    type: type.trim() || undefined,
    note: note.trim() || undefined,
  };
};

/** What was typed while the session was on its way belongs to the next one. */
export const afterLogging = (form: MindfulnessForm, sent: MindfulnessForm): MindfulnessForm => ({
  durationMinutes: form.durationMinutes === sent.durationMinutes ? '' : form.durationMinutes,
  type: form.type === sent.type ? '' : form.type,
  note: form.note === sent.note ? '' : form.note,
});
