import { resetAppState, setAppPhase } from '../platform/appState.fake';
import { clearedLater } from './clearedLater';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  resetAppState();
  jest.useRealTimers();
});

test.each<[string, (task: ReturnType<typeof clearedLater>) => unknown]>([
  ['a second after the welcome page', () => jest.advanceTimersByTimeAsync(1000)],
  ['when the app is put aside', () => setAppPhase('background')],
  ['before the next member comes', (task) => task.signingIn?.('ravi')],
])('what a member leaves behind goes once, %s', async (_when, pass) => {
  const clear = jest.fn(async () => {});
  const task = clearedLater(clear);
  await task.signingIn?.('ravi');
  await task.signedOut?.();
  expect(clear).not.toHaveBeenCalled();
  await pass(task);
  expect(clear).toHaveBeenCalledTimes(1);

  // From here on the files are the next member's.
  await task.signingIn?.('ravi');
  await jest.advanceTimersByTimeAsync(5000);
  expect(clear).toHaveBeenCalledTimes(1);
  await task.signedOut?.();
  await jest.advanceTimersByTimeAsync(1000);
  expect(clear).toHaveBeenCalledTimes(2);
});
