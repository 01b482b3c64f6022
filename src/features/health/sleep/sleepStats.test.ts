import type { RecoveryTrendItem } from '../../../api/health/recovery';
import { translate } from '../../../i18n/translate';
import { sleepBarShapes, sleepWindowShapes, sparklinePath } from './charts/chartShapes';
import { nightLabel } from './nightLabel';
import { bedMinutes, bedWakeTimes, clockText, consistency } from './statistics/bedTimes';
import { hm, hoursAndMinutes } from './statistics/durations';
import {
  averageStages,
  efficiencyPct,
  lastNight,
  sleepVsNeed,
  stageShares,
  stagesOf,
} from './statistics/nights';
import { inPeriod, periodStat, series } from './statistics/periods';
import { changeText } from './trends/trendTexts';

const TODAY = '2025-12-17';
const slept = (date: string, sleepHours: number | null): RecoveryTrendItem => ({ date, sleepHours });
const december = (hours: Record<number, number | null>) =>
  Object.entries(hours).map(([day, value]) => slept(`2025-12-${day.padStart(2, '0')}`, value));
const pick = (item: RecoveryTrendItem) => item.sleepHours;
const local = (day: number, hour: number, minute = 0) => new Date(2025, 11, day, hour, minute).toISOString();

test('a period ends with its last day, and the one before it follows without a gap', () => {
  const items = december({ 3: 1, 4: 2, 10: 3, 11: 4, 17: 5, 18: 6 });
  expect(inPeriod(items, 7, TODAY).map(pick)).toEqual([4, 5]);
  expect(inPeriod(items, 7, TODAY, 7).map(pick)).toEqual([2, 3]);
  // Across the nights on which clocks change.
  expect(inPeriod([slept('2025-03-28', 1)], 3, '2025-03-30')).toHaveLength(1);
  expect(series(december({ 15: 7, 16: null, 17: 8 }), pick, 7, TODAY)).toEqual([
    { date: '2025-12-15', value: 7 },
    { date: TODAY, value: 8 },
  ]);
});

test.each([
  ['nothing now', { 5: 8 }, null],
  ['nothing before', { 16: 7, 17: 8 }, { avg: 7.5, n: 2, prevAvg: null, changePct: null }],
  ['nought before', { 5: 0, 17: 8 }, { avg: 8, n: 1, prevAvg: 0, changePct: null }],
  ['less than before', { 5: 8, 16: 7, 17: 8 }, { avg: 7.5, n: 2, prevAvg: 8, changePct: -6 }],
  ['an absent day is no nought', { 16: null, 17: 8 }, { avg: 8, n: 1, prevAvg: null, changePct: null }],
])('the mean of a period: %s', (_, hours, stat) => {
  expect(periodStat(december(hours), pick, 7, TODAY)).toEqual(stat);
});

test.each([
  [-6, 'week', '▼ 6% vs last week'],
  [3, '30 days', '▲ 3% vs last 30 days'],
  [0, 'week', 'Same as last week'],
  [0, '30 days', 'Same as last 30 days'],
  [null, 'week', null],
] as const)('a change of %s against the %s before', (changePct, period, text) => {
  expect(changeText({ avg: 1, n: 1, prevAvg: 1, changePct }, period, translate)).toBe(text);
});

test('the last night is the newest with hours, under the date on which it ended', () => {
  const items = december({ 14: 6, 15: 7, 16: null });
  expect(lastNight(items)?.date).toBe('2025-12-15');
  expect(lastNight(december({ 16: null }))).toBeNull();
  const labels = [TODAY, '2025-12-16', '2025-12-15'].map((date) => nightLabel(date, TODAY, translate));
  expect(labels).toEqual(['Last night', 'Night before last', expect.stringMatching(/Mon.*15 Dec/)]);
});

test('stages need more than time awake', () => {
  const light = { date: TODAY, sleepLightMin: 200 };
  const awake = { date: TODAY, sleepAwakeMin: 30 };
  expect(stagesOf(awake)).toBeNull();
  expect(stagesOf(light)).toEqual({ awake: 0, light: 200, deep: 0, rem: 0 });
  expect(averageStages([light, awake, { date: TODAY, sleepLightMin: 101, sleepRemMin: 60 }])).toEqual({
    awake: 0,
    light: 151,
    deep: 0,
    rem: 30,
    nights: 2,
  });
  expect(averageStages([awake])).toBeNull();
  expect(stageShares({ awake: 9, light: 200, deep: 100, rem: 0 })).toEqual({ light: 67, deep: 33, rem: 0 });
  expect(stageShares({ awake: 9, light: 0, deep: 0, rem: 0 })).toBeNull();
});

test.each([
  [7, 480, undefined, 88],
  [8, 480, undefined, null],
  [8, 480, 0, 100],
  [9, 480, 20, 100],
  [8, 0, 20, null],
  [null, 480, 20, null],
])('%s hours asleep in %s minutes, %s of them awake, are %s percent', (hours, inBed, awake, percent) => {
  const night = { date: TODAY, sleepHours: hours, sleepInBedMin: inBed, sleepAwakeMin: awake };
  expect(efficiencyPct(night)).toBe(percent);
});

test.each([
  [
    { 15: 6, 16: 8, 17: 9 },
    { nights: 3, avgHours: 23 / 3, metNights: 2, debtMin: 120 },
  ],
  [{ 17: 7.99 }, { nights: 1, avgHours: 7.99, metNights: 1, debtMin: 1 }],
  [{ 17: 7.98 }, { nights: 1, avgHours: 7.98, metNights: 0, debtMin: 1 }],
  [{ 17: null }, null],
])('nights %j against a need of 8 hours', (hours, summary) => {
  expect(sleepVsNeed(december(hours), 8)).toEqual(summary);
});

test('bedtimes lie on one scale across midnight', () => {
  const times = [local(16, 12), local(16, 23), local(17, 0, 30), local(17, 11, 59)];
  expect(times.map(bedMinutes)).toEqual([0, 660, 750, 1439]);

  const night = (day: number, start: string) => ({
    date: `2025-12-${String(day).padStart(2, '0')}`,
    sleepStart: start,
    sleepEnd: local(day, 7),
  });
  const three = [night(15, local(14, 23)), night(16, local(15, 23, 30)), night(17, local(17, 0, 30))];
  expect(consistency(three, TODAY)).toEqual({
    nights: 3,
    bedtimeSpreadMin: 37,
    wakeSpreadMin: 0,
    avgBedMin: 700,
    avgWakeMin: 420,
    label: 'Fairly consistent',
  });
  expect(consistency([...three.slice(1), { date: TODAY, sleepStart: local(16, 23) }], TODAY)).toBeNull();
  // Only the last seven count, so that a better habit shows.
  const late = night(10, local(10, 4));
  const regular = Array.from({ length: 7 }, (_, index) => night(11 + index, local(10 + index, 23)));
  expect(consistency([late, ...regular], TODAY)).toMatchObject({ nights: 7, bedtimeSpreadMin: 0 });
  // However much a page has loaded, odd nights before a pause of two weeks say nothing of these.
  const odd = [night(2, local(2, 4)), night(3, local(3, 3))];
  expect(consistency([...odd, ...regular.slice(-3)], TODAY, 30)).toMatchObject({
    nights: 3,
    bedtimeSpreadMin: 0,
  });
  // After a pause, they are the latest that a month can show.
  const former = [...odd, night(4, local(4, 3))];
  expect(consistency(former, TODAY)).toBeNull();
  expect(consistency(former, TODAY, 30)).toMatchObject({ nights: 3 });
});

test.each([
  ['to bed around noon', [11, 50], [12, 10], [19, 0], [19, 0]],
  ['up around midnight', [17, 0], [17, 0], [23, 50], [24, 10]],
])('whoever sleeps by day, %s, is as regular as others', (_, bed, laterBed, wake, laterWake) => {
  const nights = [15, 16, 17].map((day) => {
    const [[hour, minute], [wakeHour, wakeMinute]] = day === 16 ? [bed, wake] : [laterBed, laterWake];
    return {
      date: `2025-12-${day}`,
      sleepStart: local(day - 1, hour!, minute),
      sleepEnd: local(day - 1, wakeHour!, wakeMinute),
    };
  });
  expect(consistency(nights, TODAY)?.label).toBe('Very consistent');
});

test.each([
  ['23:00', '07:00', local(17, 23), local(18, 7)],
  ['01:00', '07:00', local(18, 1), local(18, 7)],
  ['07:00', '07:00', local(17, 7), local(18, 7)],
])('to bed at %s and up at %s', (bed, wake, sleepStart, sleepEnd) => {
  expect(bedWakeTimes(bed, wake, new Date(2025, 11, 18, 10))).toEqual({ sleepStart, sleepEnd });
});

test('durations and times are written as people say them', () => {
  expect([45, 59.5, 60, 455, 600, 0, -5].map(hm)).toEqual([
    '45m',
    '1h 00m',
    '1h 00m',
    '7h 35m',
    '10h 00m',
    '0m',
    '0m',
  ]);
  expect([7.5, 7.999, 6.25, 0.75].map((hours) => hoursAndMinutes(hours * 60))).toEqual([
    '7h 30m',
    '8h 00m',
    '6h 15m',
    '0h 45m',
  ]);
  expect(clockText(-30)).toBe(clockText(1410));
  expect(clockText(1380)).toMatch(/^11:00\sPM$/);
  expect(clockText(1440)).toMatch(/^12:00\sAM$/);
});

test('bars rise to the hours slept, with room for the need', () => {
  const [width, height] = [316, 150];
  const one = (hours: number) => sleepBarShapes([{ label: 'Mo', hours }], 8, width, height);
  // 10 hours fill the plot, 6 leave room for an hour above the need.
  expect(one(10).bars[0]).toMatchObject({ center: 158, met: true, bar: { y: 10, height: 120, width: 24 } });
  expect(one(6).bars[0]).toMatchObject({ met: false, bar: { y: 50, height: 80 } });
  expect(one(6).needY).toBeCloseTo(130 - (8 / 9) * 120);
  expect(one(0).bars[0]!.bar.height).toBe(2);
  const month = Array.from({ length: 100 }, () => ({ label: '', hours: 7 }));
  expect(sleepBarShapes(month, 8, width, height).bars[0]!.bar).toMatchObject({ width: 3, rx: 1.5 });
});

test.each([
  ['23:00 to 07:00', 660, 420, 300, 780],
  ['an early evening and a long morning', 300, 800, 0, 1080],
])('the window of %s', (_, bedMin, wakeMin, from, to) => {
  // A plot of 1,080 points shows a minute as one.
  const { bar } = sleepWindowShapes([{ label: '', bedMin, wakeMin }], 300, 1110).bars[0]!;
  expect([bar.y - 10, bar.y + bar.height - 10]).toEqual([from, to]);
});

test.each([
  [[5], null],
  [[3, 3], 'M2.0,12.0 L62.0,12.0'],
  [[0, 10, 5], 'M2.0,22.0 L32.0,2.0 L62.0,12.0'],
])('the line through %j', (values, path) => {
  expect(sparklinePath(values, 64, 24)).toBe(path);
});
