import { keepFactsWhole } from './keepFactsWhole';

test.each([
  ['38 min · 3.2 km · 137 bpm avg', '38_min_· 3.2_km_· 137_bpm_avg'],
  ['2 items · Logged at 4:19 pm', '2_items_· Logged at 4:19_pm'],
  [' · 5 ex', '_· 5_ex'],
  ['Logged at 8:32 AM', 'Logged at 8:32_AM'],
  ['Barbell Row: 12.5 kg × 8, 21 December', 'Barbell Row: 12.5_kg_×_8, 21 December'],
  ['Jan 3: 49.5 → Feb 2: 48.5 kg', 'Jan 3: 49.5 → Feb 2: 48.5_kg'],
  ['Rest for 5 amazing minutes', 'Rest for 5 amazing minutes'],
])('%s', (text, whole) => {
  expect(keepFactsWhole(text).replaceAll('\u00a0', '_')).toBe(whole);
});
