import type {
  HealthConnect,
  HealthConnectRecordType,
  HealthReading,
  HealthReadings,
  HealthTotal,
} from './healthConnect';

const MINUTE_MS = 60_000;
const PAGE_SIZE = 1000;
const DAYS_OF_DATA = 40;

type Written<Reading> = { start: number; end: number; reading: Reading };

const iso = (at: number) => new Date(at).toISOString();

/** What a watch, a phone and a scale wrote on one day. The same day always has the same readings. */
const writtenOn = (midnight: Date, beatSeconds: number) => {
  const number = Math.round(
    Date.UTC(midnight.getFullYear(), midnight.getMonth(), midnight.getDate()) / 864e5,
  );
  /** Hours of the local clock; below 0 it is the evening before. */
  const at = (hour: number, minute = 0) => new Date(midnight).setHours(hour, minute, 0, 0);
  const atOnce = <Reading>(time: number, reading: Reading): Written<Reading & { time: string }> => ({
    start: time,
    end: time,
    reading: { ...reading, time: iso(time) },
  });
  const during = <Reading>(start: number, end: number, reading: Reading) => ({
    start,
    end,
    reading: { ...reading, startTime: iso(start), endTime: iso(end) },
  });
  const stages = (from: number, lengths: [stage: number, minutes: number][]) => {
    let start = from;
    return lengths.map(([stage, minutes]) => {
      const startTime = iso(start);
      start += minutes * MINUTE_MS;
      return { startTime, endTime: iso(start), stage };
    });
  };

  const hasRun = number % 3 === 0;
  const wakes = at(6, 30 + (number % 4) * 10);
  const asleep = at(-1, 10);
  const night = (wakes - asleep) / MINUTE_MS;
  const restingBpm = 52 + (number % 5);
  const bpmAt = (time: number) => {
    const swing = Math.round(time / MINUTE_MS) % 7;
    if (time >= asleep && time < wakes) return restingBpm + swing;
    if (hasRun && time >= at(18) && time < at(18, 40)) return 145 + swing;
    return restingBpm + 18 + swing * 2;
  };
  // A record every five minutes, with as many beats as the watch takes in that time.
  const beats = Array.from({ length: 288 }, (_, index) => {
    const time = midnight.getTime() + index * 5 * MINUTE_MS;
    const samples = Array.from({ length: Math.ceil(300 / beatSeconds) }, (_beat, later) => {
      const beatAt = time + later * beatSeconds * 1000;
      return { time: iso(beatAt), bpm: bpmAt(beatAt) };
    });
    return { start: time, end: time, reading: { samples } };
  });

  return {
    HeartRate: beats,
    RestingHeartRate: number % 2 ? [atOnce(at(8), { bpm: restingBpm })] : [],
    HeartRateVariabilityRmssd: [1, 3, 5].map((hour) => atOnce(at(hour), { ms: 40 + (number % 9) + hour })),
    SleepSession: [
      // The phone's own guess, and on most days what the watch knows better.
      during(at(-1), wakes, { stages: [] }),
      ...(number % 4
        ? [
            during(asleep, wakes, {
              stages: stages(asleep, [
                [4, 120],
                [5, 70 + (number % 20)],
                [1, 10],
                [6, 80],
                [4, night - 280 - (number % 20)],
              ]),
            }),
          ]
        : []),
      ...(number % 5 === 0 ? [during(at(14), at(14, 35), { stages: [] })] : []),
    ],
    OxygenSaturation: [atOnce(at(3), { percent: 95 + (number % 4) })],
    Weight: number % 7 === 0 ? [atOnce(at(7), { kg: 68.4 - (number % 3) / 10 })] : [],
    BodyFat: number % 7 === 0 ? [atOnce(at(7), { percent: 24.5 })] : [],
    BloodPressure: number % 10 === 0 ? [atOnce(at(9), { systolic: 118, diastolic: 76 })] : [],
    Vo2Max: number % 14 === 0 ? [atOnce(at(19), { value: 41.5 })] : [],
    RespiratoryRate: [atOnce(at(4), { rate: 14.5 + (number % 3) })],
    // One run, recorded by the watch and by an app on the phone.
    ExerciseSession: hasRun
      ? [
          during(at(18), at(18, 40), { exerciseType: 56 }),
          during(at(18, 1), at(18, 39), { exerciseType: 56, title: 'Evening run' }),
        ]
      : [],
    steps: Array.from({ length: 32 }, (_, index) =>
      during(at(6, index * 30), at(6, index * 30 + 30), {
        count: 90 + ((number + index) % 11) * 25 + (hasRun && index === 24 ? 5200 : 0),
      }),
    ),
  } satisfies { [Type in HealthReading]: Written<HealthReadings[Type]>[] } & { steps: object };
};

const PER_STEP: Record<HealthTotal, number> = { Steps: 1, ActiveCaloriesBurned: 0.04, Distance: 0.72 };

export type SimulatedState = {
  /** 3 is available, 2 asks for an update. */
  sdkStatus: number;
  /** Every read fails with this message. */
  readError: string | null;
};

type Simulation = {
  now: () => Date;
  state: () => SimulatedState;
  granted: () => HealthConnectRecordType[];
  request: () => Promise<unknown>;
  revokeAll: () => void;
  openSettings: () => void;
  /** How far the beats of a watch are apart. */
  beatSeconds?: number;
};

/** Stands in for the phone's health data where there is none: 40 days of it, and every day that passes. */
export const simulateHealthConnect = ({
  now,
  state,
  granted,
  request,
  revokeAll,
  openSettings,
  beatSeconds = 300,
}: Simulation): HealthConnect => {
  const firstDay = now();
  firstDay.setHours(0, 0, 0, 0);
  firstDay.setDate(firstDay.getDate() - DAYS_OF_DATA + 1);

  const days = new Map<number, ReturnType<typeof writtenOn>>();
  const dayOf = (midnight: Date) => {
    const day = days.get(midnight.getTime()) ?? writtenOn(new Date(midnight), beatSeconds);
    days.set(midnight.getTime(), day);
    return day;
  };

  const written = <Kind extends keyof ReturnType<typeof writtenOn>>(
    kind: Kind,
    range: { start: string; end: string },
  ) => {
    const [start, end] = [Date.parse(range.start), Date.parse(range.end)];
    const found: ReturnType<typeof writtenOn>[Kind][number][] = [];
    const day = new Date(Math.max(start, firstDay.getTime()));
    day.setHours(0, 0, 0, 0);
    // One day more: a night is written on the day on which it ends.
    for (; day.getTime() < end + 864e5 && day <= now(); day.setDate(day.getDate() + 1)) {
      found.push(...dayOf(day)[kind]);
    }
    return found.filter((one) => one.start >= start && one.start < end && one.end <= now().getTime());
  };
  const checkRead = (type: HealthConnectRecordType) => {
    const { readError } = state();
    if (readError) throw new Error(readError);
    if (!granted().includes(type)) throw new Error(`Reading ${type} is not allowed.`);
  };
  const permissions = () => granted().map((recordType) => ({ accessType: 'read', recordType }));

  return {
    sdkStatus: async () => state().sdkStatus,
    start: async () => state().sdkStatus === 3,
    granted: async () => permissions(),
    async requestReading() {
      await request();
      return permissions();
    },
    revokeAll: async () => revokeAll(),
    openSettings,
    async total(type, range) {
      checkRead(type);
      const steps = written('steps', range);
      return steps.length
        ? steps.reduce((sum, { reading }) => sum + reading.count, 0) * PER_STEP[type]
        : null;
    },
    async readPage(type, range, pageToken) {
      checkRead(type);
      const from = Number(pageToken ?? 0);
      const newestFirst = written(type, range).sort((one, other) => other.start - one.start);
      const to = from + PAGE_SIZE;
      return {
        readings: newestFirst.slice(from, to).map(({ reading }) => reading as HealthReadings[typeof type]),
        nextPage: to < newestFirst.length ? String(to) : undefined,
      };
    },
  };
};
