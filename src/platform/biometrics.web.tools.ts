import type { Biometrics } from './biometrics';

const yes = async () => true;

/** A plain question stands in for the finger, for journeys and for whoever tries the lock by hand. */
export const biometrics: Biometrics = {
  hasHardware: yes,
  isEnrolled: yes,
  hasScreenLock: yes,
  check: async (prompt) => window.confirm(prompt),
};
