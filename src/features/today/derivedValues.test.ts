import type { Readiness } from '../../api/health/recovery';
import type { MealLog, MealType } from '../../api/nutrition/mealLogs';
import type { Reminder } from '../../api/reminders/reminders';
import { todayWorkoutTime } from '../../api/todayWorkoutTime';
import type { WorkoutSession } from '../../api/training/workoutSessions';
import { measuresIn, resolveUnits } from '../../lib/measures/measures';
import { mealOfHour, nextMeal } from '../../lib/nutrition/nextMeal';
import { recoveryDetails, workoutSuitsRecovery } from '../training/next/recoveryToday';
import { completedSummary, setsSoFar } from '../training/next/workoutTexts';
import { macrosLeft, proteinAimG } from './cards/eatingToday';
import { dayPartAt } from './dayPart';
import { weightGoalText } from './later/weightGoalText';

test('the greeting, its sign and the next meal change at hours of their own', () => {
  const spans: [string, number][] = [];
  for (let hour = 0; hour < 24; hour++) {
    const { greetingKey, dayPartIcon } = dayPartAt(hour);
    const span = [greetingKey.replace(/.*good/, ''), dayPartIcon, mealOfHour(hour)].join(' ');
    if (span !== spans.at(-1)?.[0]) spans.push([span, hour]);
  }
  expect(spans).toEqual([
    ['Morning sunrise breakfast', 0],
    ['Morning sunrise lunch', 10],
    ['Afternoon sun lunch', 12],
    ['Afternoon sun snack', 14],
    ['Evening moon dinner', 17],
  ]);
});

describe('food', () => {
  test('what is left of the targets, never less than nothing', () => {
    const meals = [{ proteinG: 100.4, carbsG: 250, fatG: null }] as MealLog[];
    expect(macrosLeft({ calories: 2000, proteinG: 150, carbsG: 200, fatG: 65 }, meals)).toEqual({
      protein: 50,
      carbs: 0,
      fat: 65,
      count: 1,
    });
  });

  test.each([
    [100, 'breakfast', 33],
    [200, 'breakfast', undefined],
    [45, 'dinner', 45],
    [46, 'dinner', undefined],
    [0, 'lunch', undefined],
    [20, 'snack', undefined],
  ] as const)('%i g of protein left at %s: aim for %s', (left, meal, aim) =>
    expect(proteinAimG(left, meal)).toBe(aim),
  );
});

describe('the weight goal', () => {
  test.each([
    [80, 75, 5, 'metric', '5.0 kg down · 5.0 kg to go'],
    [80, 84, 14, 'metric', '4.0 kg up · 14.0 kg to go'],
    [80, 70.04, 0, 'metric', '10.0 kg down · goal reached'],
    [82, 82.03, 12, 'metric', '12.0 kg to go'],
    [80, 75, 5, 'imperial', '11.0 lb down · 11.0 lb to go'],
  ] as const)('from %f to %f kg', (startWeightKg, currentWeightKg, remainingKg, system, text) => {
    const goal = {
      startedAt: '',
      startWeightKg,
      currentWeightKg,
      targetWeightKg: 70,
      percent: 0,
      remainingKg,
    };
    expect(weightGoalText(goal, measuresIn(resolveUnits({}, system)))).toBe(text);
  });
});

test.each([
  [
    { sleepHours: 7.999, hrvMs: 61.5, restingHeartRate: 52, soreness: 3 },
    'Sleep 8h 00m · HRV 62 ms · Resting HR 52 bpm · soreness moderate',
  ],
  [{ sleepHours: 6.05, hrvMs: null, soreness: 4 }, 'Sleep 6h 03m · soreness high'],
  [undefined, ''],
])('recovery %j', (metrics, text) => expect(recoveryDetails(metrics)).toBe(text));

test.each([
  [70, 'ready', 'advanced', true],
  [60, 'moderate', 'intermediate', true],
  [60, 'moderate', 'advanced', false],
  [30, 'rest', 'beginner', false],
  [null, 'ready', 'beginner', false],
] as const)('readiness %s, %s, suits a workout for the %s: %s', (score, band, intensity, suits) => {
  const workout = { id: 'w', name: '', durationMinutes: 30, intensity };
  expect(workoutSuitsRecovery({ score, band } as Readiness, workout)).toBe(suits);
  expect(workoutSuitsRecovery({ score, band } as Readiness, null)).toBe(false);
});

test('a completed workout in the units of the member, with what is known of it', () => {
  const session = {
    durationMinutes: null,
    totalVolumeKg: 0,
    completedAt: new Date(2026, 2, 5, 7, 5).toISOString(),
  } as WorkoutSession;
  const pounds = measuresIn(resolveUnits({ weight: 'lb' }, 'metric'));
  expect(completedSummary(session, pounds)).toMatch(/^finished 7:05\sAM$/);
  expect(completedSummary({ ...session, durationMinutes: 52, totalVolumeKg: 12_345.6 }, pounds)).toMatch(
    /^52 min · 27,217 lb · finished/,
  );
});

test('a workout of no programme goes without its name', () => {
  expect(setsSoFar({ programName: null, totalSets: 1 } as WorkoutSession)).toBe('1 set logged so far');
});

test('the earliest workout reminder of this weekday that is on', () => {
  const thursday = new Date(2026, 2, 5, 23, 30);
  const reminder = {
    category: 'workout',
    isEnabled: true,
    daysOfWeek: [4],
    hour: 18,
    minute: 30,
  } as Reminder;
  const reminders: Reminder[] = [
    reminder,
    { ...reminder, hour: 7, minute: 15 },
    { ...reminder, hour: 6, isEnabled: false },
    { ...reminder, hour: 5, category: 'water' },
    { ...reminder, hour: 4, daysOfWeek: [5] },
    { ...reminder, hour: 3, endDate: '2026-02-28' },
  ];
  expect(todayWorkoutTime(reminders, thursday)).toMatch(/^7:15\sAM$/);
  expect(todayWorkoutTime(reminders, new Date(2026, 2, 7))).toBeNull();
});

test.each<[number, MealType[], MealType]>([
  [12, ['breakfast'], 'lunch'],
  [9, ['breakfast'], 'lunch'],
  [13, ['lunch'], 'dinner'],
  [16, ['lunch', 'snack'], 'dinner'],
  [21, ['lunch', 'dinner'], 'snack'],
])('at %i o’clock, after %p, %s comes next', (hour, eaten, next) => {
  const meals = eaten.map((mealType) => ({ mealType }));
  expect(nextMeal(hour, meals)).toBe(next);
});
