import { translate } from '../i18n/translate';
import { BRAND_NAME } from '../lib/brand';
import { type AppPhase, appState } from '../platform/appState';
import { biometrics } from '../platform/biometrics';
import { clock } from '../platform/clock';
import { createListeners } from '../platform/createListeners';
import { secureStore } from '../platform/secureStore';

const ENABLED_KEY = 'quvera.biometricLockEnabled';
const IDLE_MINUTES_KEY = 'quvera.biometricLockIdleTimeoutMinutes';

/** Minutes away after which the app locks; 0 locks it at every return. */
export const BIOMETRIC_LOCK_IDLE_TIMEOUT_OPTIONS = [0, 1, 5, 15, 30] as const;
type IdleMinutes = (typeof BIOMETRIC_LOCK_IDLE_TIMEOUT_OPTIONS)[number];

export type AppLockState = {
  isBiometricHardwareChecked: boolean;
  isBiometricHardwareReady: boolean;
  isBiometricLockEnabled: boolean;
  /** The check has been passed since the app last locked. */
  isUnlocked: boolean;
  biometricLockIdleTimeoutMinutes: IdleMinutes;
};

export const isLocked = ({ isBiometricLockEnabled, isUnlocked }: AppLockState) =>
  isBiometricLockEnabled && !isUnlocked;

export const parseIdleMinutes = (stored: string | null): IdleMinutes => {
  const minutes = Number.parseInt(stored ?? '', 10);
  return BIOMETRIC_LOCK_IDLE_TIMEOUT_OPTIONS.find((option) => option === minutes) ?? 0;
};

/** A phone whose clock was set back can't tell how long that was. */
const isAwayTooLong = (leftAt: number | null, now: number, idleMinutes: IdleMinutes) =>
  leftAt !== null && (now < leftAt || now - leftAt >= idleMinutes * 60_000);

export const isBiometricHardwareReady = async () => {
  const [hardware, enrolled] = await Promise.all([biometrics.hasHardware(), biometrics.isEnrolled()]);
  return hardware && enrolled;
};

const UNREAD: AppLockState = {
  isBiometricHardwareChecked: false,
  isBiometricHardwareReady: false,
  isBiometricLockEnabled: false,
  isUnlocked: true,
  biometricLockIdleTimeoutMinutes: 0,
};

const yes = () => true;
const no = () => false;

/**
 * The member's own lock. It belongs to the phone, not to the account: it outlives a sign-out and applies to
 * whoever signs in next.
 */
export const createAppLock = () => {
  let state = UNREAD;
  const listeners = createListeners();
  let leftAt: number | null = null;
  let checking = false;

  const publish = (changes: Partial<AppLockState>) => {
    state = { ...state, ...changes };
    listeners.tell();
  };

  const check = async (prompt: string) => {
    checking = true;
    try {
      return await biometrics.check(prompt);
    } finally {
      checking = false;
    }
  };

  const open = () => publish({ isBiometricLockEnabled: false, isUnlocked: true });

  const disableBiometricLock = async (): Promise<void> => {
    await secureStore.remove(ENABLED_KEY);
    open();
  };

  /** An app whose lock is on starts locked. */
  const restore = async () => {
    const [ready, enabled, idleMinutes] = await Promise.all([
      isBiometricHardwareReady().catch(no),
      // A setting that can't be read must not open the app to anybody.
      secureStore.get(ENABLED_KEY).then((stored) => stored === 'true', yes),
      secureStore.get(IDLE_MINUTES_KEY).then(parseIdleMinutes, () => 0 as const),
    ]);
    publish({
      isBiometricHardwareChecked: true,
      isBiometricHardwareReady: ready,
      isBiometricLockEnabled: enabled,
      isUnlocked: !enabled,
      biometricLockIdleTimeoutMinutes: idleMinutes,
    });
  };

  const readHardwareAgain = async () => {
    const ready = await isBiometricHardwareReady().catch(no);
    if (ready !== state.isBiometricHardwareReady) publish({ isBiometricHardwareReady: ready });
  };

  const phaseChanged = (phase: AppPhase) => {
    // Whoever was away may have been in the phone's settings, to add a fingerprint or to remove all of them.
    if (phase === 'active') void readHardwareAgain();
    if (!state.isBiometricLockEnabled) return;
    const now = clock.now().getTime();
    if (phase === 'active') {
      if (isAwayTooLong(leftAt, now, state.biometricLockIdleTimeoutMinutes)) publish({ isUnlocked: false });
      leftAt = null;
    } else if (!checking) {
      // While it checks, the phone may cover the app with a page of its own: that is no absence.
      leftAt = now;
    }
  };

  return {
    state: () => state,
    subscribe: listeners.subscribe,

    /** Reads the stored settings, then locks the app after every absence; gives the way to stop. */
    start: () => {
      restore();
      const unsubscribe = appState.subscribe(phaseChanged);
      return () => {
        unsubscribe();
        // A window that opens later begins like the app, locked, and shows nothing before it knows.
        state = UNREAD;
      };
    },

    /**
     * Without any screen lock on the phone nobody can pass the check any more. Having signed in is proof
     * enough then, and the only way back in.
     */
    memberSignsIn: async (): Promise<void> => {
      if (!state.isBiometricLockEnabled || (await biometrics.hasScreenLock().catch(yes))) return;
      // On a full disk the lock comes back at the next start, and must not stay shut until then.
      await disableBiometricLock().catch(open);
    },

    actions: {
      /** Tells whether the lock was switched on; it isn't when the check fails. */
      enableBiometricLock: async (): Promise<boolean> => {
        const passed = await check(
          translate('ui.context.authContext.enableBiometricPrompt', { brand: BRAND_NAME }),
        );
        if (!passed) return false;
        await secureStore.set(ENABLED_KEY, 'true');
        publish({ isBiometricLockEnabled: true, isUnlocked: true });
        return true;
      },

      disableBiometricLock,

      /** Tells whether the check was passed. */
      unlock: async (): Promise<boolean> => {
        const passed = await check(translate('ui.context.authContext.unlockPrompt', { brand: BRAND_NAME }));
        if (passed) publish({ isUnlocked: true });
        return passed;
      },

      setBiometricLockIdleTimeout: async (minutes: IdleMinutes): Promise<void> => {
        await secureStore.set(IDLE_MINUTES_KEY, String(minutes));
        publish({ biometricLockIdleTimeoutMinutes: minutes });
      },
    },
  };
};

export type AppLock = ReturnType<typeof createAppLock>;
