import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { path } from '../http/path';
import { LONG_TIMEOUT } from '../http/timeouts';
import { DEVICES_KEY, type Device } from './devices';

export type WorkoutActivity =
  'run' | 'walk' | 'hike' | 'cycle' | 'swim' | 'strength' | 'yoga' | 'hiit' | 'cardio' | 'sport' | 'other';

export type DeviceSyncWorkout = {
  start: string;
  end: string;
  activity: WorkoutActivity;
  /** The phone's own code of the exercise, 0 when it has none. */
  exerciseType: number;
  title?: string;
  distanceM?: number;
  activeCalories?: number;
  avgHr?: number;
};

/** One local day. What has no value is left out, never null. */
export type DeviceSyncSample = {
  date: string;
  steps?: number;
  activeCalories?: number;
  restingHr?: number;
  hrvMs?: number;
  sleepHours?: number;
  sleepStart?: string;
  sleepEnd?: string;
  sleepInBedMin?: number;
  sleepAwakeMin?: number;
  sleepLightMin?: number;
  sleepDeepMin?: number;
  sleepRemMin?: number;
  spo2?: number;
  weightKg?: number;
  systolicBp?: number;
  diastolicBp?: number;
  vo2max?: number;
  bodyFatPercent?: number;
  respiratoryRate?: number;
  distanceM?: number;
  hrMin?: number;
  hrMax?: number;
  hrAvg?: number;
  hrLatest?: number;
  hrLatestAt?: string;
  /** Only the hours, 0 to 23, that have readings. */
  hrHourly?: { hour: number; min: number; max: number; avg: number }[];
  activeMinutes?: number;
  workouts?: DeviceSyncWorkout[];
  /** 0 to 100, typed in by the member. */
  stressScore?: number;
};

export type DeviceSyncBatch = {
  samples: DeviceSyncSample[];
  /** The span whose workouts the batch lists in full, also when there were none. */
  workoutsWindow?: { start: string; end: string };
  /** Stays the same when its member signs in anew: each phone takes back only what it sent itself. */
  phone?: string;
  /** By the member, who corrects with it whatever was read. */
  isTyped?: boolean;
  batteryPct?: number;
  /** Why the phone's health data couldn't be read; comes without samples. */
  error?: string;
};

export type DeviceSyncStatus = {
  device: Pick<Device, 'id' | 'name' | 'lastSyncAt' | 'permissions'>;
  latestRun: {
    status: 'success' | 'error';
    startedAt: string;
    finishedAt: string | null;
    recordsIngested: number;
  } | null;
};

/** The latest value of one kind of data: hours for sleep, kilograms, the resting heart rate. */
export type DataStream = {
  key: 'steps' | 'heart_rate' | 'sleep' | 'calories' | 'spo2' | 'weight';
  label: string;
  value: number | null;
  date: string | null;
  stale: boolean;
  source: 'device' | 'manual';
  deviceName?: string | null;
};

export type DeviceWorkout = {
  id: string;
  activity: WorkoutActivity;
  title?: string | null;
  durationMin: number;
  distanceM?: number | null;
  activeCalories?: number | null;
  avgHr?: number | null;
  startedAt: string;
  deviceName: string;
};

/** The answer is the device as the upload left it. */
export const syncDevice = async (deviceId: string, batch: DeviceSyncBatch) =>
  (await apiClient.post<Device>(path`/devices/${deviceId}/sync`, batch, LONG_TIMEOUT)).data;

export const fetchDeviceSyncStatus = async () =>
  (await apiClient.get<{ items: DeviceSyncStatus[] }>('/devices/sync-status')).data.items;

export const fetchDataStreams = async () =>
  (await apiClient.get<{ items: DataStream[] }>('/devices/streams')).data.items;

export const fetchDeviceWorkouts = async (days = 30) =>
  (await apiClient.get<{ items: DeviceWorkout[] }>('/devices/workouts', { params: { days } })).data.items;

export const deviceSyncStatusQuery = () =>
  queryOptions({ queryKey: [...DEVICES_KEY, 'sync-status'], queryFn: fetchDeviceSyncStatus });

export const dataStreamsQuery = () =>
  queryOptions({ queryKey: [...DEVICES_KEY, 'streams'], queryFn: fetchDataStreams });

/** Begins the key of every list of recorded workouts. */
export const DEVICE_WORKOUTS_KEY = ['device-workouts'] as const;

export const deviceWorkoutsQuery = () =>
  queryOptions({
    queryKey: [...DEVICE_WORKOUTS_KEY, 30],
    queryFn: () => fetchDeviceWorkouts(30),
  });
