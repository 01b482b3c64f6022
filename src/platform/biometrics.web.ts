import { appConfig } from './appConfig';
import type { Biometrics } from './biometrics';

// A browser has no check that this app could ask for. In a build with test tools a plain question
// stands in for the finger, for journeys and for whoever tries the lock by hand.
const { testTools } = appConfig;

export const biometrics: Biometrics = {
  hasHardware: async () => testTools,
  isEnrolled: async () => testTools,
  hasScreenLock: async () => testTools,
  check: async (prompt) => testTools && window.confirm(prompt),
};
