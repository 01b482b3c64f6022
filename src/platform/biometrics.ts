import {
  authenticateAsync,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
} from 'expo-local-authentication';

export type Biometrics = {
  hasHardware(): Promise<boolean>;
  /** The phone knows a fingerprint or a face. */
  isEnrolled(): Promise<boolean>;
  /** Anything at all guards the phone, be it only a PIN. */
  hasScreenLock(): Promise<boolean>;
  /** Asks for the fingerprint or face; the phone's PIN passes as well. Tells whether the check was passed. */
  check(prompt: string): Promise<boolean>;
};

export const biometrics: Biometrics = {
  hasHardware: hasHardwareAsync,
  isEnrolled: isEnrolledAsync,
  hasScreenLock: async () => (await getEnrolledLevelAsync()) !== SecurityLevel.NONE,
  check: async (promptMessage) => (await authenticateAsync({ promptMessage })).success,
};
