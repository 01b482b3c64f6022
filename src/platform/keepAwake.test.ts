const { keepAwake } = jest.requireActual<typeof import('./keepAwake')>('./keepAwake.ts');

/** As the phone's module keeps them: it tells the window only of the first hold and of the last one's end. */
const mockHolds = new Set<string>();
let mockWindow: { staysOn: boolean } | null = { staysOn: false };

jest.mock('expo-keep-awake', () => {
  const openWindow = () => {
    if (!mockWindow) throw new Error('The app has no window.');
    return mockWindow;
  };
  return {
    async activateKeepAwakeAsync(hold: string) {
      const window = openWindow();
      if (!mockHolds.size) window.staysOn = true;
      mockHolds.add(hold);
    },
    async deactivateKeepAwake(hold: string) {
      const window = openWindow();
      if (mockHolds.size === 1 && mockHolds.has(hold)) window.staysOn = false;
      mockHolds.delete(hold);
    },
  };
});

const settle = () => new Promise(setImmediate);

test('the screen also stays on in a window that opens after another one was closed in the middle of a workout', async () => {
  const endFirst = keepAwake();
  await settle();
  expect(mockWindow?.staysOn).toBe(true);
  mockWindow = null;
  endFirst();
  await settle();
  mockWindow = { staysOn: false };
  const end = keepAwake();
  await settle();
  expect(mockWindow.staysOn).toBe(true);
  end();
  await settle();
  expect(mockWindow.staysOn).toBe(false);
});
