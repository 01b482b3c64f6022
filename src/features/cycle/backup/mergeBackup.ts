import { type CycleDayLog, type CycleDoc, cleanDay } from '../diary/cycleDoc';
import { isYmd } from '../diary/isYmd';
import type { CycleBackupContent } from './backupFile';

export type BackupMergeResult = { doc: CycleDoc; added: number };

/** Adds the file's days to the phone's diary. Whatever the phone has already stays as it is. */
export const mergeBackup = (
  doc: CycleDoc,
  { setup, days }: CycleBackupContent,
  today: string,
): BackupMergeResult => {
  const merged: Record<string, CycleDayLog> = { ...doc.days };
  let added = 0;
  for (const [date, value] of Object.entries(days)) {
    if (!isYmd(date) || date > today || merged[date]) continue;
    const log = cleanDay(value);
    if (!log) continue;
    merged[date] = log;
    added += 1;
  }
  return {
    doc: { ...doc, setup: doc.setup.done ? doc.setup : { done: true, ...setup }, days: merged },
    added,
  };
};
