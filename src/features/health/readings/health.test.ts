import type { HealthDashboard, HealthMetricKey, HealthMetricPoint } from '../../../api/health/healthMetrics';
import { translate } from '../../../i18n/translate';
import { colors } from '../../../ui/theme/theme';
import { dayLabel } from './dayLabel';
import { hourlyHeartShapes } from './hourlyHeartShapes';
import { dayBarShapes } from './metric/dayBarShapes';
import { lastDays, periodFacts } from './metric/metricFacts';
import { readingsOf } from './readings';
import { formatDistance, pacePerKm, workoutFacts } from './workouts/workoutTexts';

const WEEK = lastDays(7, '2026-03-05');

test.each([
  ['2026-03-05', '2026-03-05', 'Today'],
  ['2026-03-04', '2026-03-05', 'Yesterday'],
  ['2026-03-03', '2026-03-05', 'Mar 3'],
  // The clocks of the test run's zone changed on the eighth.
  ['2026-03-08', '2026-03-09', 'Mar 8'],
])('a reading of %s, read on %s, is from "%s"', (date, today, label) => {
  expect(dayLabel(date, today, translate)).toBe(label);
});

test('tiles show what was measured, and never a 0 for what was not', () => {
  const shownIn = (data: HealthDashboard) =>
    readingsOf(data, colors, translate).map(({ shown }) => shown && [shown.value, shown.unit, shown.date]);
  expect(shownIn({ body: { bodyFatPercent: 20, at: '2026-03-04T12:00:00.000Z' } })).toEqual(
    Array(6).fill(null),
  );
  expect(
    shownIn({
      spo2: { value: 97, date: '2026-03-05' },
      bloodPressure: { systolic: 120, diastolic: 80, at: '2026-03-04T20:30:00Z' },
      hrv: { value: 48, date: '2026-03-05' },
      respiratoryRate: { value: 14.04, date: '2026-03-05' },
      body: { weightKg: 72.06, bodyFatPercent: 18.26, at: '2026-03-01T12:00:00.000Z' },
      vo2max: { value: 38, at: '2026-03-01T12:00:00.000Z' },
    }),
  ).toEqual([
    ['97%', '', '2026-03-05'],
    ['120/80', 'mmHg', '2026-03-04'],
    ['48', 'ms', '2026-03-05'],
    ['14', '/min', '2026-03-05'],
    ['72.1', 'kg · 18.3% fat', '2026-03-01'],
    ['38', 'ml/kg/min', '2026-03-01'],
  ]);
});

test.each([
  ['a calm day', [{ hour: 3, min: 70, max: 90 }], 50, 110],
  [
    'a low night and a run',
    [
      { hour: 3, min: 40, max: 45 },
      { hour: 18, min: 90, max: 150 },
    ],
    30,
    160,
  ],
  ['a very low night', [{ hour: 3, min: 32, max: 32 }], 30, 110],
])('the scale of %s', (_, hourly, low, high) => {
  const shapes = hourlyHeartShapes(hourly, 240, 100);
  expect([shapes.low, shapes.high]).toEqual([low, high]);
  expect(Math.min(...shapes.bars.map(({ height }) => height))).toBeGreaterThanOrEqual(2);
  expect(shapes.bars[0]).toMatchObject({ x: 32.75, width: 4.5 });
});

test.each<[HealthMetricKey, Omit<HealthMetricPoint, 'date'>[], string[]]>([
  ['steps', [{ value: 8000 }, { value: 10_000 }, { value: 12_001 }], ['10,000', '12,001', '8,000', '30,001']],
  ['distance', [{ value: 5000 }, { value: 7345 }], ['6.17 km', '7.35 km', '5 km', '12.35 km']],
  ['heartRate', [{ avg: 70, max: 150 }, { resting: 60 }, {}], ['65 bpm', '70 bpm', '60 bpm', '2']],
  [
    'bloodPressure',
    [{ systolic: 120, diastolic: 80 }, { systolic: 131, diastolic: 85 }, { systolic: 150 }],
    ['131/85', '126/83', '2'],
  ],
  ['weight', [{ value: null }], []],
])('what days of %s come to', (metric, figures, facts) => {
  const points = figures.map((point, index) => ({ date: WEEK[index]!, ...point }));
  expect(periodFacts(metric, points).map(({ value }) => value)).toEqual(facts);
});

test('a bar stands for a value, a span for what lies between two, and nothing for nothing', () => {
  // A plot of 100 points; a column of 40.
  const drawn = (metric: HealthMetricKey, ...figures: Omit<HealthMetricPoint, 'date'>[]) =>
    dayBarShapes(
      metric,
      WEEK,
      figures.map((point, index) => ({ date: WEEK[index]!, ...point })),
      280,
      118,
    );
  const steps = drawn('steps', { value: 1000 }, { value: 0 }, { value: null });
  expect(steps.shapes.map(({ box }) => Math.round(box.height))).toEqual([91, 2]);
  expect(steps.shapes[0]!.box).toMatchObject({ x: 11, width: 18, rx: 4 });

  const heart = drawn('heartRate', { min: 60, max: 100, avg: 80 }, { avg: 70 });
  expect([heart.bottom, heart.top]).toEqual([51, expect.closeTo(110)]);
  expect(heart.shapes.map(({ isSpan, dot }) => [isSpan, dot?.r])).toEqual([
    [true, 4],
    [false, undefined],
  ]);
  const pressure = drawn('bloodPressure', { systolic: 120, diastolic: 120 });
  expect(pressure.shapes[0]).toMatchObject({ isSpan: true, dot: null, box: { height: 3 } });
  // Nothing above 0 to begin the scale with.
  const lost = drawn('heartRate', { resting: 0 });
  expect(lost.bottom).toBeCloseTo(0.85 * lost.top);
});

test.each([
  ['a week', 7, 280, ['27', '28', '01', '02', '03', '04', '05']],
  ['a month on a wide screen', 30, 540, ['04', '11', '18', '25', '04', '05']],
  ['a month on a phone, where the last two would touch', 30, 300, ['04', '11', '18', '25', '05']],
])('the captions below %s', (_, count, width, texts) => {
  const { captions } = dayBarShapes('steps', lastDays(count, '2026-03-05'), [], width, 200);
  expect(captions.map(({ text }) => text)).toEqual(texts);
});

const workout = { id: 'w', startedAt: '2026-03-05T01:00:00Z', deviceName: 'A watch' };

test.each([
  [
    { activity: 'run', durationMin: 30, distanceM: 5000, activeCalories: 300, avgHr: 150 },
    '30 min · 5.00 km · 6:00 /km · 300 kcal · 150 bpm avg',
  ],
  [{ activity: 'cycle', durationMin: 95, distanceM: 12_345 }, '1 h 35 min · 12.3 km'],
  [{ activity: 'rowing', durationMin: 59.6, distanceM: 850 }, '1 h 00 min · 850 m'],
  [{ activity: 'strength', durationMin: 0.4, distanceM: 0, activeCalories: 0, avgHr: null }, '0 min'],
  [{ activity: 'walk', durationMin: -5, distanceM: 999.6 }, '0 min · 1000 m'],
])('the facts of %j', (figures, text) => {
  expect(workoutFacts({ ...workout, ...figures } as Parameters<typeof workoutFacts>[0], translate)).toBe(
    text,
  );
});

test.each([
  [9, 5000, null],
  [10, 150, null],
  [60, 1000, '60:00'],
  [61, 1000, null],
  [Number.NaN, 1000, null],
  [30, null, null],
])('%s minutes for %s metres are a pace of %s', (minutes, meters, pace) => {
  expect(pacePerKm(minutes, meters)).toBe(pace);
});

test('a distance that is none is not written', () => {
  expect([0, -1, Number.NaN, null, 1234].map(formatDistance)).toEqual(['', '', '', '', '1.23 km']);
});
