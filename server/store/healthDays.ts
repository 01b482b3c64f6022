import { PHONES_DEVICE } from '../../src/lib/health/healthProviders';
import type { StoredSample } from './devices';
import type { Sql } from './sql';

type Figure =
  | 'restingHeartRate'
  | 'hrvMs'
  | 'soreness'
  | 'energyLevel'
  | 'stressScore'
  | 'sleepHours'
  | 'sleepInBedMin'
  | 'sleepAwakeMin'
  | 'sleepLightMin'
  | 'sleepDeepMin'
  | 'sleepRemMin'
  | 'steps'
  | 'activeCalories'
  | 'spo2'
  | 'weightKg';

/**
 * What the member's own log, their check-in or one device says of one day. The log's energy comes by itself: the soreness may have been
 * told at another time.
 */
export type DaySource = { [Name in Figure]: number | null } & {
  date: string;
  at: string;
  /** Null for what the member has typed. */
  deviceName: string | null;
  sleepStart: string | null;
  sleepEnd: string | null;
};

/** What one device has measured on one day. */
type DeviceReading = {
  deviceId: string;
  deviceName: string;
  date: string;
  systolic: number | null;
  diastolic: number | null;
  vo2max: number | null;
};

/** What one device says of a body on one day. */
export type BodyReading = {
  deviceId: string;
  deviceName: string;
  lastSyncAt: string | null;
  receivedAt: string;
  date: string;
  weightKg: number | null;
  bodyFatPercent: number | null;
};

const { provider, name } = PHONES_DEVICE;

/** What was typed goes before what a phone has read, and the member's log before all devices. */
const PLACE = `1 + (devices.provider = '${provider}' AND devices.name = '${name}')`;

/**
 * All give the newest date first, and within a date the source that counts most; of two typed ones, the latest.
 */
export const healthDayTables = (sql: Sql) => ({
  daySources: sql.all<DaySource>(`
    SELECT * FROM (
      SELECT member_id, date, logged_at AS at, 0 AS place, soreness_at AS told_at, NULL AS device_name,
        resting_heart_rate, hrv_ms, soreness, NULL AS energy_level, NULL AS stress_score,
        sleep_hours, sleep_start, sleep_end, NULL AS sleep_in_bed_min,
        NULL AS sleep_awake_min, NULL AS sleep_light_min, NULL AS sleep_deep_min, NULL AS sleep_rem_min,
        NULL AS steps, NULL AS active_calories, NULL AS spo2, NULL AS weight_kg
      FROM recovery_logs
      UNION ALL
      SELECT member_id, date, logged_at, 0, energy_at, NULL,
        NULL, NULL, NULL, energy_level, NULL,
        NULL, NULL, NULL, NULL,
        NULL, NULL, NULL, NULL,
        NULL, NULL, NULL, NULL
      FROM recovery_logs WHERE energy_level IS NOT NULL
      UNION ALL
      SELECT member_id, began_on, created_at, 0, created_at, NULL,
        NULL, NULL, soreness, energy, NULL,
        NULL, NULL, NULL, NULL,
        NULL, NULL, NULL, NULL,
        NULL, NULL, NULL, NULL
      FROM check_ins WHERE period = 'daily'
      UNION ALL
      SELECT device_samples.member_id, date, received_at, ${PLACE}, received_at, name,
        resting_hr, hrv_ms, NULL, NULL, stress_score,
        sleep_hours, sleep_start, sleep_end, sleep_in_bed_min,
        sleep_awake_min, sleep_light_min, sleep_deep_min, sleep_rem_min,
        steps, active_calories, spo2, weight_kg
      FROM device_samples JOIN devices ON devices.id = device_id
    )
    WHERE member_id = ? AND date >= ? AND date <= ? ORDER BY date DESC, place, told_at DESC`),
  /** The first date of which anything is known. */
  firstHealthDay: sql.first<{ date: string | null }>(`
    SELECT min(date) AS date FROM (
      SELECT member_id, date FROM recovery_logs UNION ALL SELECT member_id, date FROM device_samples
    ) WHERE member_id = ?`),
  deviceDays: sql.all<StoredSample>(`
    SELECT device_samples.* FROM device_samples JOIN devices ON devices.id = device_id
    WHERE device_samples.member_id = ? AND date >= ? AND date <= ?
    ORDER BY date DESC, ${PLACE}, received_at DESC`),
  deviceReadings: sql.all<DeviceReading>(`
    SELECT device_id, name AS device_name, date, systolic_bp AS systolic, diastolic_bp AS diastolic, vo2max
    FROM device_samples JOIN devices ON devices.id = device_id
    WHERE device_samples.member_id = ? AND (systolic_bp IS NOT NULL OR vo2max IS NOT NULL)
    ORDER BY date DESC, ${PLACE}, received_at DESC`),
  bodyReadings: sql.all<BodyReading>(`
    SELECT device_id, name AS device_name, last_sync_at, received_at, date, weight_kg, body_fat_percent
    FROM device_samples JOIN devices ON devices.id = device_id
    WHERE device_samples.member_id = ? AND (weight_kg IS NOT NULL OR body_fat_percent IS NOT NULL)
    ORDER BY date DESC, ${PLACE}, received_at DESC`),
  /** Newest date first. */
  weightsOnScale: sql.all<{ weightKg: number; date: string; deviceName: string }>(`
    SELECT weight_kg, date, name AS device_name FROM device_samples JOIN devices ON devices.id = device_id
    WHERE device_samples.member_id = ? AND weight_kg IS NOT NULL
    ORDER BY date DESC, ${PLACE}, received_at DESC`),
  latestOnScale: sql.first<{ weightKg: number; date: string; deviceName: string }>(`
    SELECT weight_kg, date, name AS device_name FROM device_samples JOIN devices ON devices.id = device_id
    WHERE device_samples.member_id = ? AND weight_kg IS NOT NULL
    ORDER BY date DESC, ${PLACE}, received_at DESC`),
});
