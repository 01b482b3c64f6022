import { chartWeeks } from './chartWeeks';

test('weeks are named by their first day and measured in tenths of a kilometre', () => {
  const weeks = [
    { weekStart: '2024-12-30', distanceMeters: 12_350 },
    { weekStart: '2025-03-03', distanceMeters: 0 },
  ];
  expect(chartWeeks(weeks)).toEqual([
    { label: '30/12', value: 12.4 },
    { label: '3/3', value: 0 },
  ]);
});
