import type { DeviceSyncSample, DeviceSyncStatus, DeviceSyncWorkout } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import type { HealthConnection } from '../../src/api/health/healthConnections';
import type { Sql } from './sql';

export type StoredDevice = Device & {
  memberId: string;
  latestRun: DeviceSyncStatus['latestRun'];
  isRemoved: boolean;
};

type Filled<Record> = { [Field in keyof Record]-?: Exclude<Record[Field], undefined> | null };
export type SampleValues = Filled<Omit<DeviceSyncSample, 'date' | 'workouts'>>;
export type StoredSample = SampleValues & {
  deviceId: string;
  memberId: string;
  date: string;
  receivedAt: string;
  /** The phone that read it; null where several did, and for what was typed in. */
  sentBy: string | null;
};

type StoredWorkout = Filled<Pick<DeviceSyncWorkout, 'title' | 'distanceM' | 'activeCalories' | 'avgHr'>> &
  Pick<DeviceSyncWorkout, 'activity' | 'exerciseType'> & {
    deviceId: string;
    memberId: string;
    startedAt: string;
    endedAt: string;
    /** The phone that sent it last; null for what came before this was kept. */
    sentBy: string | null;
  };

export const deviceTables = (sql: Sql) => ({
  devices: sql.table<StoredDevice>('devices'),
  deviceSamples: sql.table<StoredSample>('device_samples'),
  deviceWorkouts: {
    ...sql.table<StoredWorkout>('device_workouts'),
    /** Removes those of one phone that start from the first moment up to the second, and gives their starts. */
    removeBetween: sql.all<Pick<StoredWorkout, 'startedAt'>>(`
      DELETE FROM device_workouts WHERE device_id = ? AND sent_by = ? AND started_at >= ? AND started_at < ?
      RETURNING started_at`),
    /** Of one activity, in whatever part, between the last two moments; those that began after the first. */
    during: sql.all<StoredWorkout>(`
      SELECT * FROM device_workouts
      WHERE device_id = ? AND activity = ? AND started_at > ? AND ended_at > ? AND started_at < ?`),
    /** Something if more than a number of them began between two moments. */
    moreThan: sql.first<Pick<StoredWorkout, 'startedAt'>>(`
      SELECT started_at FROM device_workouts WHERE device_id = ? AND started_at > ? AND started_at < ?
      LIMIT 1 OFFSET ?`),
    /** Newest first, with the name of the device, also of one that was removed since; more than anybody does in a year. */
    since: sql.all<StoredWorkout & { deviceName: string }>(`
      SELECT device_workouts.*, devices.name AS device_name FROM device_workouts
      JOIN devices ON devices.id = device_id
      WHERE device_workouts.member_id = ? AND started_at >= ?
      ORDER BY started_at DESC, ended_at DESC LIMIT 5000`),
  },
  healthConnections: sql.table<HealthConnection & { memberId: string }>('health_connections'),
});
