import type { MindfulnessLog } from '../../src/api/health/mindfulnessLogs';
import type { RecoveryEntry } from '../../src/api/health/recovery';
import type { HealthReading } from '../../src/api/progress/healthspan';
import type { Measurement, MeasurementField } from '../../src/api/progress/measurements';
import { loggedDates } from './loggedDates';
import type { Sql } from './sql';

export type StoredMeasurement = Pick<Measurement, 'id' | 'loggedAt'> & {
  [Field in MeasurementField]: number | null;
};

type Filled<Entry> = { [Field in keyof Entry]-?: Exclude<Entry[Field], undefined> };
type StoredRecoveryLog = Filled<RecoveryEntry> & {
  id: string;
  memberId: string;
  loggedAt: string;
  /** When each was told last. */
  sorenessAt: string | null;
  energyAt: string | null;
};

type StoredMindfulnessLog = Filled<MindfulnessLog> & { id: string; loggedAt: string };

type StoredReading = Filled<Omit<HealthReading, 'source' | 'deviceName'>> & { memberId: string };

export const healthTables = (sql: Sql) => ({
  measurements: {
    ...sql.table<StoredMeasurement & { memberId: string }>('measurements'),
    newestFirst: sql.all<StoredMeasurement & { memberId: string }>(
      'SELECT * FROM measurements WHERE member_id = ? ORDER BY logged_at DESC, rowid DESC',
    ),
    /** Oldest first. */
    weighIns: sql.all<{ loggedAt: string; weightKg: number }>(`
      SELECT logged_at, weight_kg FROM measurements WHERE member_id = ? AND weight_kg IS NOT NULL
      ORDER BY logged_at, rowid`),
    latestWeight: sql.first<{ weightKg: number; loggedAt: string }>(`
      SELECT weight_kg, logged_at FROM measurements WHERE member_id = ? AND weight_kg IS NOT NULL
      ORDER BY logged_at DESC, rowid DESC`),
    latestWaist: sql.first<{ waistCm: number }>(`
      SELECT waist_cm FROM measurements WHERE member_id = ? AND waist_cm IS NOT NULL
      ORDER BY logged_at DESC, rowid DESC`),
  },
  healthspanAnswers: sql.table<{ memberId: string; answers: string }>('healthspan_answers'),
  healthReadings: {
    ...sql.table<StoredReading>('health_readings'),
    newestFirst: sql.all<StoredReading>(`
      SELECT * FROM health_readings WHERE member_id = ? AND kind = ? ORDER BY measured_at DESC, rowid DESC`),
  },
  recoveryLogs: {
    ...sql.table<StoredRecoveryLog>('recovery_logs'),
    /** From the first date to the second, newest first. */
    between: sql.all<StoredRecoveryLog>(
      'SELECT * FROM recovery_logs WHERE member_id = ? AND date >= ? AND date <= ? ORDER BY date DESC',
    ),
  },
  mindfulnessLogs: {
    ...sql.table<StoredMindfulnessLog & { memberId: string }>('mindfulness_logs'),
    dates: loggedDates(sql, 'mindfulness_logs'),
    /** From the first moment up to the second, oldest first. */
    between: sql.all<StoredMindfulnessLog>(`
      SELECT id, duration_minutes, type, note, logged_at FROM mindfulness_logs
      WHERE member_id = ? AND logged_at >= ? AND logged_at < ? ORDER BY logged_at, rowid`),
  },
});
