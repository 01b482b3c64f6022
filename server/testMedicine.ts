/** Due every morning, for tests and journeys. */
export const A_MEDICINE = {
  name: 'Metformin',
  dosage: '500 mg',
  form: null,
  scheduleTimes: ['08:00'],
  daysOfWeek: [0, 1, 2, 3, 4, 5, 6],
  startDate: '2020-01-01',
  endDate: null,
  notes: null,
  isActive: true,
  repeatMode: 'daily',
  mealTiming: 'after_food',
  pushEnabled: true,
  soundEnabled: true,
  vibrationEnabled: false,
  detailedPreview: true,
};
