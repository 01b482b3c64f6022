import { resetAppState, setAppPhase } from '../platform/appState.fake';
import { biometricPrompts, resetBiometrics, setBiometrics } from '../platform/biometrics.fake';
import { resetClock, setNow } from '../platform/clock.fake';
import { fillDisk, resetSecureStore, secureStore } from '../platform/secureStore.fake';
import { createAppLock, isLocked, parseIdleMinutes } from './appLock';

const { biometrics } =
  jest.requireActual<typeof import('../platform/biometrics')>('../platform/biometrics.ts');

let mockOpenPrompt: ((answer: { success: boolean }) => void) | undefined;

/** As the phone's module has it: as long as one prompt has no answer, there is no other. */
jest.mock('expo-local-authentication', () => ({
  authenticateAsync: async () =>
    mockOpenPrompt
      ? { success: false, error: 'app_cancel' }
      : new Promise((resolve) => {
          mockOpenPrompt = resolve;
        }),
  async cancelAuthenticate() {
    mockOpenPrompt?.({ success: false });
    mockOpenPrompt = undefined;
  },
}));

const ENABLED = 'quvera.biometricLockEnabled';

beforeEach(() => {
  resetSecureStore();
  resetBiometrics();
  resetAppState();
  resetClock();
});

const start = async () => {
  const lock = createAppLock();
  const restored = new Promise<void>((resolve) => {
    lock.subscribe(resolve);
  });
  lock.start();
  await restored;
  return lock;
};

const startedLock = async (stored: { enabled?: string; minutes?: string } = {}) => {
  if (stored.enabled) await secureStore.set(ENABLED, stored.enabled);
  if (stored.minutes) await secureStore.set('quvera.biometricLockIdleTimeoutMinutes', stored.minutes);
  return start();
};

const awayFor = (seconds: number) => {
  const left = Date.parse('2026-03-07T10:00:00Z');
  setNow(new Date(left));
  setAppPhase('inactive');
  setAppPhase('background');
  setNow(new Date(left + seconds * 1000));
  setAppPhase('active');
};

test.each([
  [null, 0],
  ['', 0],
  ['5', 5],
  ['15 minutes', 15],
  ['7', 0],
  ['soon', 0],
])('stored idle minutes %j count as %i', (stored, minutes) => {
  expect(parseIdleMinutes(stored)).toBe(minutes);
});

test.each([
  ['0', 0, true],
  ['5', 299, false],
  ['5', 300, true],
  // The phone's clock was set back meanwhile.
  ['0', -60, true],
  ['5', -60, true],
])('with %s idle minutes, %i seconds away lock the app: %s', async (minutes, seconds, locks) => {
  const lock = await startedLock({ enabled: 'true', minutes });
  expect(isLocked(lock.state())).toBe(true);
  expect(await lock.actions.unlock()).toBe(true);
  expect(isLocked(lock.state())).toBe(false);

  awayFor(seconds);
  expect(isLocked(lock.state())).toBe(locks);
});

test('without the lock no absence matters, and only the exact mark counts as on', async () => {
  const lock = await startedLock({ enabled: 'yes' });
  awayFor(100_000);
  expect(isLocked(lock.state())).toBe(false);
});

test('the page on which the phone asks for its PIN is no absence', async () => {
  const lock = await startedLock({ enabled: 'true' });
  setBiometrics({
    answer: () => {
      setAppPhase('background');
      return true;
    },
  });
  await lock.actions.unlock();
  setAppPhase('active');
  expect(isLocked(lock.state())).toBe(false);
});

test('a phone that has lost its prompt, since the app was left, asks again after the return', async () => {
  jest.useFakeTimers();
  const lost = biometrics.check('Unlock');
  setAppPhase('background');
  await jest.advanceTimersByTimeAsync(60_000);
  setAppPhase('active');
  await jest.advanceTimersByTimeAsync(1000);
  jest.useRealTimers();
  expect(await lost).toBe(false);

  const next = biometrics.check('Unlock');
  mockOpenPrompt?.({ success: true });
  expect(await next).toBe(true);
});

test('a check that fails changes nothing, whether it should open the app or switch the lock on', async () => {
  const lock = await startedLock();
  setBiometrics({ answer: () => false });
  expect(await lock.actions.enableBiometricLock()).toBe(false);
  expect(await secureStore.get(ENABLED)).toBeNull();

  setBiometrics({ answer: () => true });
  expect(await lock.actions.enableBiometricLock()).toBe(true);
  expect(await secureStore.get(ENABLED)).toBe('true');
  awayFor(1);
  setBiometrics({ answer: () => false });
  expect(await lock.actions.unlock()).toBe(false);
  expect(isLocked(lock.state())).toBe(true);
  expect(biometricPrompts.at(-1)).toBe('Unlock Quvera');

  await lock.actions.disableBiometricLock();
  expect(isLocked(lock.state())).toBe(false);
  expect(await secureStore.get(ENABLED)).toBeNull();
});

test('signing in opens the lock for good only on a phone that has no screen lock left', async () => {
  const lock = await startedLock({ enabled: 'true' });
  setBiometrics({ enrolled: false });
  await lock.memberSignsIn();
  expect(isLocked(lock.state())).toBe(true);

  setBiometrics({ screenLock: false });
  await lock.memberSignsIn();
  expect(isLocked(lock.state())).toBe(false);
  expect(await secureStore.get(ENABLED)).toBeNull();
});

test('on such a phone signing in opens the lock also when the disk is full', async () => {
  const lock = await startedLock({ enabled: 'true' });
  setBiometrics({ screenLock: false });
  fillDisk();
  await lock.memberSignsIn();
  expect(isLocked(lock.state())).toBe(false);
});

test('fingerprints that were added or removed in the meantime are known at the next return', async () => {
  const lock = await startedLock();
  for (const enrolled of [false, true]) {
    setBiometrics({ enrolled });
    awayFor(1);
    await new Promise(setImmediate);
    expect(lock.state().isBiometricHardwareReady).toBe(enrolled);
  }
});

test('a lock whose setting cannot be read stays shut', async () => {
  jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('busy'));
  const lock = await start();
  jest.restoreAllMocks();
  expect(lock.state()).toMatchObject({ isBiometricHardwareChecked: true, isUnlocked: false });
});
