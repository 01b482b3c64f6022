import { join } from 'node:path';
import { openDatabase } from '../store/database';
import { createAttempts } from './attempts';
import { createClock } from './clock';
import { createDailyBytes } from './dailyBytes';
import { openOutbox } from './outbox';
import { createSessions } from './sessions';
import type { Settings } from './settings';
import { openVault } from './vault';

/** What the areas work with. */
export const openServices = (settings: Settings, clock = createClock()) => {
  const db = openDatabase(settings.database);
  return {
    settings,
    clock,
    db,
    vault: openVault(settings.dataFolder),
    outbox: openOutbox(join(settings.dataFolder, 'outbox')),
    attempts: createAttempts(clock, settings.limits),
    dailyBytes: createDailyBytes(clock, settings.maxBytesADay),
    sessions: createSessions(db, clock),
  };
};

export type Services = ReturnType<typeof openServices>;
