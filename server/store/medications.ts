import type { DoseMark, Medication } from '../../src/api/reminders/medications';
import type { Sql } from './sql';

/** When the doses of a medicine are due, and from which moment on that has held. */
export type Schedule = Pick<
  Medication,
  'scheduleTimes' | 'daysOfWeek' | 'startDate' | 'endDate' | 'repeatMode' | 'isActive'
> & { scheduledAt: string };

export type StoredMedication = Medication & Schedule & { memberId: string };

type FormerSchedule = Schedule & { memberId: string; medicationId: string; endedAt: string };

export type StoredDoseMark = {
  memberId: string;
  medicationId: string;
  /** Of the dose, where the member was. */
  date: string;
  time: string;
  status: DoseMark['status'];
  snoozedUntil: string | null;
  loggedAt: string;
};

export const medicationTables = (sql: Sql) => ({
  medications: sql.table<StoredMedication>('medications'),
  formerSchedules: {
    ...sql.table<FormerSchedule>('former_schedules'),
    /** Those of a medicine that held at some time between two moments, the first one first. */
    between: sql.all<FormerSchedule>(
      'SELECT * FROM former_schedules WHERE medication_id = ? AND ended_at >= ? AND scheduled_at < ? ORDER BY ended_at',
    ),
    countBetween: sql.first<{ count: number }>(`
      SELECT count(*) AS count FROM medications JOIN former_schedules ON medication_id = id
      WHERE medications.member_id = ? AND ended_at > ? AND ended_at <= ?`),
  },
  doseMarks: sql.table<StoredDoseMark>('dose_marks'),
});
