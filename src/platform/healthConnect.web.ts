import type { HealthConnect } from './healthConnect';

const missing = async (): Promise<never> => {
  throw new Error('A browser has no Health Connect.');
};

export const healthConnect: HealthConnect = {
  sdkStatus: missing,
  start: missing,
  granted: missing,
  requestReading: missing,
  revokeAll: missing,
  openSettings() {},
  total: missing,
  readPage: missing,
};
