import type { MealPlan } from '../../../api/nutrition/mealPlans';
import type { DueDose } from '../../../api/reminders/medications';
import type { Reminder } from '../../../api/reminders/reminders';
import type { NextWorkout } from '../../../api/training/plans';
import { scheduleEvents } from './scheduleEvents';

const reminder = (label: string, hour: number, fields: Partial<Reminder> = {}) =>
  ({
    id: label,
    label,
    hour,
    minute: 0,
    daysOfWeek: [0, 3],
    category: 'water',
    isEnabled: true,
    endDate: '2026-03-31',
    ...fields,
  }) as Reminder;

const PLANNED = {
  reminders: [
    reminder('Evening', 20, { category: 'general' }),
    reminder('Off', 9, { isEnabled: false }),
    reminder('Mondays', 9, { daysOfWeek: [1] }),
    reminder('Morning', 8),
    reminder('Over', 9, { endDate: '2026-03-02' }),
    reminder('Later', 9, { startDate: '2026-03-09' }),
  ],
  doses: [
    { medicationId: 'iron', name: 'Iron', scheduledFor: '2026-03-04T08:00:00-05:00', status: 'taken' },
  ] as DueDose[],
  nextWorkout: { plan: {}, workout: { id: 'w', name: 'Legs', durationMinutes: 40 } } as NextWorkout,
};

const titles = (date: string, planned: Parameters<typeof scheduleEvents>[0]) =>
  scheduleEvents(planned, date).map(({ timeLabel, title }) => `${timeLabel.replace(/\s/, ' ')} ${title}`);

test('a day begins with its workout, and a reminder comes before the dose of the same minute', () => {
  expect(titles('2026-03-04', PLANNED)).toEqual([
    'Plan Legs',
    '8:00 AM Morning',
    '8:00 AM Iron',
    '8:00 PM Evening',
  ]);
  expect(scheduleEvents(PLANNED, '2026-03-04').map(({ subtitle }) => subtitle)).toEqual([
    '40 min • Your plan',
    'Hydration reminder',
    'Taken',
    'Reminder',
  ]);
  expect(titles('2026-03-08', { reminders: PLANNED.reminders })).toEqual([
    '8:00 AM Morning',
    '8:00 PM Evening',
  ]);
  expect(titles('2026-03-03', { reminders: PLANNED.reminders })).toEqual([]);
});

test.each([
  // The clocks change on 8 March.
  ['2026-03-03', 7, []],
  ['2026-03-04', 7, ['Breakfast Idli 1', 'Snack Fruit 1', 'Dinner Dal 1']],
  ['2026-03-05', 7, ['Breakfast Idli 2']],
  ['2026-03-11', 7, []],
])('on %s, a meal plan made late on the 4th for %i days has %j', (date, durationDays, meals) => {
  const item = (mealType: string, recipeName: string, dayNumber: number) => ({
    id: recipeName,
    mealType,
    recipeName: `${recipeName} ${dayNumber}`,
    dayNumber,
  });
  const mealPlan = {
    status: 'generated',
    createdAt: '2026-03-05T04:30:00Z',
    durationDays,
    items: [
      item('dinner', 'Dal', 1),
      item('snack', 'Fruit', 1),
      item('breakfast', 'Idli', 2),
      item('breakfast', 'Idli', 1),
    ],
  } as unknown as MealPlan;
  expect(titles(date, { mealPlan })).toEqual(meals);
  expect(titles(date, { mealPlan: { ...mealPlan, status: 'failed' } })).toEqual([]);
});
