import { barShapes, labelsApart, linePath, linePlaces, spokenChart } from './chartSeries';

const series = (...values: number[]) => values.map((value) => ({ label: `${value}`, value }));

test.each([
  { name: 'stands on zero', values: [0, 5, 10], heights: [2, 63, 126] },
  { name: 'shows a lone zero as a stub', values: [0], heights: [2] },
  { name: 'measures from the lowest value when one is negative', values: [-5, 0, 5], heights: [2, 63, 126] },
  { name: 'keeps fractions of one small', values: [0.5], heights: [63] },
])('a bar chart $name', ({ values, heights }) => {
  const bars = barShapes(series(...values), 320, 160);
  expect(bars.map((bar) => bar.height)).toEqual(heights);
  for (const bar of bars) expect(bar.y + bar.height).toBeCloseTo(138);
});

test.each([
  [7, 25.37],
  [3, 28],
])('%i bars are %d wide and centred in their slots', (count, width) => {
  const bars = barShapes(series(...Array(count).fill(1)), 320, 160);
  expect(bars[0]?.width).toBeCloseTo(width, 2);
  expect(bars[0]?.center).toBeCloseTo(12 + 296 / count / 2);
  expect(bars.at(-1)?.center).toBeCloseTo(308 - 296 / count / 2);
});

test.each([
  { values: [0, 5, 10], fromZero: true, path: 'M12.0,138.0 L160.0,75.0 L308.0,12.0' },
  { values: [70, 72], fromZero: false, path: 'M12.0,88.7 L308.0,61.3' },
  { values: [4], fromZero: true, path: 'M160.0,12.0' },
  { values: [3, 3], fromZero: false, path: 'M12.0,75.0 L308.0,75.0' },
  { values: [-40, -40], fromZero: false, path: 'M12.0,75.0 L308.0,75.0' },
])('the line of $values (from zero: $fromZero)', ({ values, fromZero, path }) => {
  expect(linePath(linePlaces(series(...values), 320, 160, fromZero))).toBe(path);
});

test('a chart speaks every value as it is', () => {
  const data = [
    { label: 'Mon', value: 7.25 },
    { label: 'Tue', value: 12000 },
    { label: 'Wed', value: -1 },
  ];
  expect(spokenChart('Sleep', data)).toBe('Sleep. Mon 7.25, Tue 12000, Wed -1');
  expect(spokenChart('Sleep', [])).toBe('Sleep. ');
});

test.each([
  { count: 7, label: 'Mon', letters: 10, shown: 7 },
  { count: 12, label: '12/10', letters: 10, shown: 6 },
  { count: 52, label: '12/10', letters: 10, shown: 8 },
  { count: 52, label: '12/10', letters: 15, shown: 6 },
])(
  'of $count labels like $label, $letters points high, $shown fit below 320',
  ({ count, label, letters, shown }) => {
    const bars = barShapes(series(...Array(count).fill(1)), 320, 160);
    const labels = labelsApart(
      bars.map(({ center }) => ({ x: center, text: label })),
      letters,
    );
    expect(labels).toHaveLength(shown);
    expect(labels[0]!.x).toBe(bars[0]!.center);
  },
);
