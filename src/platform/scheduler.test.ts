type Scheduler = typeof import('scheduler') & {
  unstable_scheduleCallback: (priority: number, work: () => void) => void;
  unstable_shouldYield: () => boolean;
};
const USUAL_PRIORITY = 3;

// Nothing else would show it: the app works, but in a browser its pages come three times as late.
test("React still lets index.ts say how long a browser's steps are", async () => {
  const folderFor = (user: string) =>
    require.resolve('scheduler/package.json', { paths: [require.resolve(user)] });
  expect(folderFor('react-dom')).toBe(folderFor('../../index'));

  // By its full name it is the one for browsers.
  const scheduler: Scheduler = jest.requireActual('scheduler/index.js');
  scheduler.unstable_forceFrameRate(12);
  const now = jest.spyOn(performance, 'now').mockReturnValue(0);
  const isOver = await new Promise((give) => {
    scheduler.unstable_scheduleCallback(USUAL_PRIORITY, () => {
      give(
        [50, 100].map((milliseconds) => {
          now.mockReturnValue(milliseconds);
          return scheduler.unstable_shouldYield();
        }),
      );
    });
  });
  now.mockRestore();
  expect(isOver).toEqual([false, true]);
});
