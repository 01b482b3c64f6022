import {
  authenticateAsync,
  cancelAuthenticate,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
} from 'expo-local-authentication';
import { appState } from './appState';

export type Biometrics = {
  hasHardware(): Promise<boolean>;
  /** The phone knows a fingerprint or a face. */
  isEnrolled(): Promise<boolean>;
  /** Anything at all guards the phone, be it only a PIN. */
  hasScreenLock(): Promise<boolean>;
  /** Asks for the fingerprint or face; the phone's PIN passes as well. Tells whether the check was passed. */
  check(prompt: string): Promise<boolean>;
};

/** The phone's own page for the PIN is an absence, too, and its answer comes with the return. */
const ANSWER_MS = 1000;

export const biometrics: Biometrics = {
  hasHardware: hasHardwareAsync,
  isEnrolled: isEnrolledAsync,
  hasScreenLock: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,
  async check(promptMessage) {
    let end: ReturnType<typeof setTimeout> | undefined;
    // Where the app is left as it asks, the answer may never come, and until it does the phone asks nothing more.
    const stopWatching = appState.subscribe((phase) => {
      clearTimeout(end);
      if (phase === 'active') end = setTimeout(cancelAuthenticate, ANSWER_MS);
    });
    try {
      return (await authenticateAsync({ promptMessage })).success;
    } finally {
      stopWatching();
      clearTimeout(end);
    }
  },
};
