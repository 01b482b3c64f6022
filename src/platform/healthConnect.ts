import {
  aggregateRecord,
  getGrantedPermissions,
  getSdkStatus,
  initialize,
  openHealthConnectSettings,
  type RecordResult,
  readRecords,
  requestPermission,
  revokeAllPermissions,
} from 'react-native-health-connect';

/** What is read as a sum over a span of time. */
export type HealthTotal = 'Steps' | 'ActiveCaloriesBurned' | 'Distance';

type Span = { startTime: string; endTime: string };
export type Beat = { time: string; bpm: number };

/** What is read record by record, and what is taken of each. */
export type HealthReadings = {
  RestingHeartRate: Beat;
  HeartRate: { samples: Beat[] };
  HeartRateVariabilityRmssd: { time: string; ms: number };
  SleepSession: Span & { stages: (Span & { stage: number })[] };
  OxygenSaturation: { time: string; percent: number };
  Weight: { time: string; kg: number };
  BloodPressure: { time: string; systolic: number; diastolic: number };
  Vo2Max: { time: string; value: number };
  ExerciseSession: Span & { exerciseType: number; title?: string };
  BodyFat: { time: string; percent: number };
  RespiratoryRate: { time: string; rate: number };
};
export type HealthReading = keyof HealthReadings;

export type HealthConnectRecordType = HealthTotal | HealthReading;
export type HealthPermission = { accessType: string; recordType?: string };
/** ISO texts; the end is not part of it. */
export type TimeRange = { start: string; end: string };

const PAGE_SIZE = 1000;

/** The phone's own store of health data, as it answers: what the app makes of it is no matter of this file. */
export type HealthConnect = {
  sdkStatus(): Promise<number>;
  /** To be asked once before everything below; false when it couldn't start. */
  start(): Promise<boolean>;
  granted(): Promise<HealthPermission[]>;
  /** Shows the phone's own dialog and gives what is allowed afterwards. */
  requestReading(types: readonly HealthConnectRecordType[]): Promise<HealthPermission[]>;
  /** What was allowed stays so until the app's process ends. */
  revokeAll(): Promise<void>;
  openSettings(): void;
  /** Null where no app has written anything. */
  total(type: HealthTotal, range: TimeRange): Promise<number | null>;
  /** The newest records come first, a thousand to a page. */
  readPage<Type extends HealthReading>(
    type: Type,
    range: TimeRange,
    pageToken?: string,
  ): Promise<{ readings: HealthReadings[Type][]; nextPage?: string }>;
};

const spanOf = ({ startTime, endTime }: Span) => ({ startTime, endTime });

const TAKEN: { [Type in HealthReading]: (record: RecordResult<Type>) => HealthReadings[Type] } = {
  RestingHeartRate: ({ time, beatsPerMinute }) => ({ time, bpm: beatsPerMinute }),
  HeartRate: ({ samples }) => ({
    samples: samples.map(({ time, beatsPerMinute }) => ({ time, bpm: beatsPerMinute })),
  }),
  HeartRateVariabilityRmssd: ({ time, heartRateVariabilityMillis }) => ({
    time,
    ms: heartRateVariabilityMillis,
  }),
  SleepSession: ({ stages = [], ...session }) => ({
    ...spanOf(session),
    stages: stages.map((part) => ({ ...spanOf(part), stage: part.stage })),
  }),
  OxygenSaturation: ({ time, percentage }) => ({ time, percent: percentage }),
  Weight: ({ time, weight }) => ({ time, kg: weight.inKilograms }),
  BloodPressure: ({ time, systolic, diastolic }) => ({
    time,
    systolic: systolic.inMillimetersOfMercury,
    diastolic: diastolic.inMillimetersOfMercury,
  }),
  Vo2Max: ({ time, vo2MillilitersPerMinuteKilogram }) => ({ time, value: vo2MillilitersPerMinuteKilogram }),
  ExerciseSession: ({ exerciseType, title, ...session }) => ({ ...spanOf(session), exerciseType, title }),
  BodyFat: ({ time, percentage }) => ({ time, percent: percentage }),
  RespiratoryRate: ({ time, rate }) => ({ time, rate }),
};

const between = ({ start, end }: TimeRange) =>
  ({ operator: 'between', startTime: start, endTime: end }) as const;

export const healthConnect: HealthConnect = {
  sdkStatus: () => getSdkStatus(),
  start: () => initialize(),
  granted: getGrantedPermissions,
  requestReading: (types) =>
    requestPermission(types.map((recordType) => ({ accessType: 'read', recordType }))),
  revokeAll: async () => {
    await revokeAllPermissions();
  },
  openSettings: openHealthConnectSettings,
  async total(recordType, range) {
    const timeRangeFilter = between(range);
    if (recordType === 'Steps') {
      const { dataOrigins, COUNT_TOTAL } = await aggregateRecord({ recordType, timeRangeFilter });
      return dataOrigins.length ? COUNT_TOTAL : null;
    }
    if (recordType === 'Distance') {
      const { dataOrigins, DISTANCE } = await aggregateRecord({ recordType, timeRangeFilter });
      return dataOrigins.length ? DISTANCE.inMeters : null;
    }
    const { dataOrigins, ACTIVE_CALORIES_TOTAL } = await aggregateRecord({ recordType, timeRangeFilter });
    return dataOrigins.length ? ACTIVE_CALORIES_TOTAL.inKilocalories : null;
  },
  async readPage(type, range, pageToken) {
    const page = await readRecords(type, {
      timeRangeFilter: between(range),
      ascendingOrder: false,
      pageSize: PAGE_SIZE,
      ...(pageToken && { pageToken }),
    });
    return { readings: page.records.map(TAKEN[type]), nextPage: page.pageToken };
  },
};
