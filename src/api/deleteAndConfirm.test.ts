import { startFakeServer, stopFakeServer } from './http/fakeServer';
import { deleteMedication } from './reminders/medications';

afterEach(stopFakeServer);

test.each([
  ['is gone, though the answer was lost', 'no answer', [], true],
  ['was gone already', [404], [], true],
  ['may still be there', 'no answer', [{ id: 'pills' }], false],
  ['may not be deleted', [403], [], false],
] as const)('what %s', async (_what, answer, left, isDeleted) => {
  startFakeServer(({ line }) => {
    if (line.startsWith('GET')) return [200, { items: left }];
    return answer === 'no answer' ? answer : [answer[0]];
  });
  const deletion = deleteMedication('pills').then(
    () => true,
    () => false,
  );
  expect(await deletion).toBe(isDeleted);
});
