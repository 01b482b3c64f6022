import type { Biometrics } from './biometrics';

const no = async () => false;

// A browser has no check that this app could ask for.
export const biometrics: Biometrics = { hasHardware: no, isEnrolled: no, hasScreenLock: no, check: no };
