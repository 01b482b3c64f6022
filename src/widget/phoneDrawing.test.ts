import { NativeModules } from 'react-native';

/** What the phone is handed: it knows boxes and texts, and none of React. */
type Part = { type: string; props: { text?: string; clickAction?: string }; children?: Part[] };

const drawn: Part[] = [];
NativeModules.AndroidWidget = {
  getWidgetInfo: async () => [{ widgetName: 'TodayWidget', widgetId: 7, height: 250 }],
  drawWidgetById: ({ light }: { light: Part }) => drawn.push(light),
};
jest.mock('../platform/homeScreenWidget', () => jest.requireActual('../platform/homeScreenWidget.ts'));

const flat = (part: Part): Part[] => [part, ...(part.children ?? []).flatMap(flat)];

test('the phone gets a drawing that it can read, with its touches', async () => {
  const { publishTodayWidget } = require('./publishing') as typeof import('./publishing');
  const snapshot = {
    version: 1 as const,
    date: new Date().toLocaleDateString('en-CA'),
    updatedAt: new Date().toISOString(),
    workout: { state: 'rest' as const, name: null, time: null },
    water: { glasses: 3, goalGlasses: 8, unit: 'ml' as const },
    protein: { leftG: 40, targetG: 100 },
  };
  await publishTodayWidget({ snapshot, waterFetchedAt: Date.now(), session: 0 });
  const parts = flat(drawn[0]!);
  expect(parts.flatMap(({ props }) => props.clickAction ?? [])).toEqual(['OPEN_APP', 'LOG_WATER']);
  expect(parts.flatMap(({ props }) => props.text ?? [])).toEqual([
    'A',
    'Quvera',
    'Today',
    'Workout',
    'Rest day',
    'Water',
    '0.75 / 2 L',
    '+250 ml',
    'Protein',
    '40 g left of 100 g',
  ]);
});
