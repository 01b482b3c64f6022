import type { DeviceSyncSample } from '../../../../api/health/deviceSync';
import type { HealthReadings } from '../../../../platform/healthConnect';
import type { Exercise, HealthConnectDays } from '../reading/readHealthConnectDays';
import { buildSyncSamples } from './buildSyncSamples';
import { workoutActivity } from './workouts';

const DAY = '2026-12-10';
const BEFORE = '2026-12-09';
/** A moment of the phone's own day. */
const at = (time: string, date = DAY) => new Date(`${date}T${time}`).toISOString();
const span = (start: string, end: string, startDate = DAY) => ({
  startTime: at(start, startDate),
  endTime: at(end),
});
const beats = (count: number, from: string, bpmOf: (index: number) => number, seconds = 60) =>
  Array.from({ length: count }, (_, index) => ({
    time: new Date(Date.parse(from) + index * seconds * 1000).toISOString(),
    bpm: bpmOf(index),
  }));
const stage = (code: number, start: string, end: string, startDate = DAY) => ({
  ...span(start, end, startDate),
  stage: code,
});
const session = (start: string, end: string, stages: HealthReadings['SleepSession']['stages'] = []) => ({
  ...span(start, end, start > '20' ? BEFORE : DAY),
  stages,
});
const run = (start: string, end: string, more: Partial<Exercise> = {}): Exercise => ({
  ...span(start, end),
  exerciseType: 56,
  ...more,
});

const sampleOf = async (days: HealthConnectDays): Promise<DeviceSyncSample | undefined> => {
  const [sample, ...others] = await buildSyncSamples([DAY], days);
  expect(others).toEqual([]);
  return sample;
};

const NIGHT = session('23:00', '07:00', [
  stage(4, '23:00', '03:00', BEFORE),
  stage(5, '03:00', '04:00'),
  stage(1, '04:00', '04:30'),
  stage(6, '04:30', '09:00'), // clipped to the session
]);
const STAGES = { sleepAwakeMin: 30, sleepLightMin: 240, sleepDeepMin: 60, sleepRemMin: 150 };

test.each<[string, HealthConnectDays, Partial<DeviceSyncSample> | undefined]>([
  ['nothing at all', { steps: new Map([[BEFORE, 900]]), sleep: [], heartRate: [] }, undefined],
  [
    'totals are rounded, and left out where they cannot be right',
    {
      steps: new Map([[DAY, 8000.5]]),
      distance: new Map([[DAY, 5200.4]]),
      activeCalories: new Map([[DAY, 1e6]]),
    },
    { steps: 8001, distanceM: 5200 },
  ],
  [
    'means and latest readings, whatever their order',
    {
      hrv: [
        { time: at('05:00'), ms: 41 },
        { time: at('03:00'), ms: 42 },
        { time: 'never', ms: 300 },
      ],
      weight: [
        { time: at('21:00'), kg: 72.35 },
        { time: at('07:00'), kg: 71 },
        { time: at('22:00'), kg: Number.NaN },
      ],
      spo2: [
        { time: at('03:00', BEFORE), percent: 90 },
        { time: at('03:00'), percent: 96.5 },
      ],
    },
    { hrvMs: 42, weightKg: 72.4, spo2: 97 },
  ],
  ['a weight that rounds to nothing', { weight: [{ time: at('07:00'), kg: 0.04 }] }, undefined],
  [
    'the latest blood pressure counts, also when it is wrong',
    {
      bloodPressure: [
        { time: at('08:00'), systolic: 120, diastolic: 80 },
        { time: at('09:00'), systolic: 120, diastolic: 130 },
      ],
    },
    undefined,
  ],
  [
    'a night that began the day before, with its stages and a nap',
    { sleep: [session('14:20', '15:00'), NIGHT] },
    {
      sleepHours: 8.17,
      sleepStart: at('23:00', BEFORE),
      sleepEnd: at('07:00'),
      sleepInBedMin: 520,
      ...STAGES,
    },
  ],
  ['a nap alone, which tells nothing of the night', { sleep: [session('14:20', '15:50')] }, undefined],
  [
    'an hour at night, and a longer nap',
    { sleep: [session('05:00', '06:00'), session('14:20', '15:50')] },
    { sleepHours: 2.5, sleepStart: at('14:20'), sleepEnd: at('15:50'), sleepInBedMin: 150 },
  ],
  [
    'the sleep of somebody who works at night',
    { sleep: [session('09:30', '13:30')] },
    { sleepHours: 4, sleepStart: at('09:30'), sleepEnd: at('13:30'), sleepInBedMin: 240 },
  ],
  [
    'two recordings of one night: the time of both, the stages of one',
    { sleep: [session('22:30', '06:50'), NIGHT] },
    { sleepHours: 8, sleepStart: at('22:30', BEFORE), sleepEnd: at('07:00'), sleepInBedMin: 510, ...STAGES },
  ],
  [
    'more sleep than a day has hours says nothing',
    { sleep: [{ startTime: at('00:00', '2026-12-08'), endTime: at('10:00'), stages: [] }] },
    undefined,
  ],
  [
    'the heart rate by hours, and what is no heartbeat',
    {
      heartRate: [
        { time: at('09:59:59'), bpm: 70 },
        { time: at('10:00'), bpm: 81 },
        { time: at('10:30'), bpm: 90 },
        { time: at('10:40'), bpm: 241 },
        { time: at('08:00'), bpm: 60 },
      ],
    },
    {
      hrMin: 60,
      hrMax: 90,
      hrAvg: 75,
      hrLatest: 90,
      hrLatestAt: at('10:30'),
      hrHourly: [
        { hour: 8, min: 60, max: 60, avg: 60 },
        { hour: 9, min: 70, max: 70, avg: 70 },
        { hour: 10, min: 81, max: 90, avg: 86 },
      ],
    },
  ],
])('%s', async (_name, days, expected) => {
  expect(await sampleOf(days)).toEqual(expected && { date: DAY, ...expected });
});

test.each<[string, HealthConnectDays, number | undefined]>([
  [
    'is the mean of what a device worked out',
    {
      restingHr: [
        { time: at('08:00'), bpm: 51 },
        { time: at('09:00'), bpm: 54 },
      ],
    },
    53,
  ],
  [
    'is left out when that is wrong, though the beats would give one',
    { restingHr: [{ time: at('08:00'), bpm: 19 }], heartRate: beats(90, at('10:00'), () => 55) },
    undefined,
  ],
  [
    'is the lower quarter of the beats asleep',
    { sleep: [NIGHT], heartRate: beats(21, at('23:10', BEFORE), (index) => 50 + index) },
    55,
  ],
  [
    'is the lowest tenth of the day after a night without enough',
    { sleep: [NIGHT], heartRate: beats(61, at('10:00'), (index) => 60 + index) },
    66,
  ],
  ['needs an hour of beats', { heartRate: beats(59, at('10:00'), () => 60) }, undefined],
])('the resting heart rate %s', async (_name, days, expected) => {
  expect((await sampleOf(days))?.restingHr).toBe(expected);
});

test.each<[string, HealthConnectDays, { activeMinutes: number; workouts: object[] } | undefined]>([
  ['59 seconds are none', { exercise: [run('10:00:00', '10:00:59')] }, undefined],
  [
    'a run that two apps recorded is one, and knows what either knew',
    {
      exercise: [
        run('18:01', '18:39', { title: ' Evening run ', distanceM: 7000 }),
        run('18:00', '18:40', { activeCalories: 400, title: ' ' }),
      ],
    },
    {
      activeMinutes: 40,
      workouts: [{ start: at('18:00'), title: 'Evening run', distanceM: 7000, activeCalories: 400 }],
    },
  ],
  [
    'a walk during a run is another workout, whose minutes count once',
    { exercise: [run('18:00', '18:40'), run('18:30', '18:50', { exerciseType: 79 })] },
    { activeMinutes: 50, workouts: [{ activity: 'run' }, { activity: 'walk' }] },
  ],
  [
    'five beats give an average, four do not',
    {
      exercise: [run('10:00', '10:04'), run('11:00', '11:03')],
      heartRate: [...beats(5, at('10:00'), (index) => 140 + index), ...beats(4, at('11:00'), () => 150)],
    },
    { activeMinutes: 7, workouts: [{ avgHr: 142 }, { avgHr: undefined }] },
  ],
  [
    'unknown codes and long titles',
    { exercise: [run('10:00', '11:00', { exerciseType: 250, title: 'x'.repeat(81), distanceM: 0.4 })] },
    {
      activeMinutes: 60,
      workouts: [{ exerciseType: 0, activity: 'other', title: 'x'.repeat(80), distanceM: undefined }],
    },
  ],
])('workouts: %s', async (_name, days, expected) => {
  const sample = await sampleOf(days);
  expect(sample?.workouts?.length).toBe(expected?.workouts.length);
  if (expected) expect(sample).toMatchObject(expected);
});

test('of more than twenty workouts the first are sent, and the minutes of all', async () => {
  const exercise = Array.from({ length: 25 }, (_, index) =>
    run(
      `${String(index % 24).padStart(2, '0')}:${index === 24 ? '30' : '00'}`,
      `${String(index % 24).padStart(2, '0')}:${index === 24 ? '40' : '10'}`,
    ),
  );
  const sample = await sampleOf({ exercise });
  expect(sample).toMatchObject({ activeMinutes: 250 });
  expect(sample?.workouts).toHaveLength(20);
});

test.each([
  [57, 'run'],
  [9, 'cycle'],
  [70, 'strength'],
  [0, 'other'],
  [82, 'other'],
  [undefined, 'other'],
])('exercise %s is %s', (code, activity) => expect(workoutActivity(code)).toBe(activity));
