import { join } from 'node:path';
import { openDatabase } from '../store/database';
import { createAttempts } from './attempts';
import { createClock } from './clock';
import { createDailyBytes } from './dailyBytes';
import { createIdempotentRequests } from './idempotentRequests';
import { createMemberCache } from './memberCache';
import { createMemberQueues } from './memberQueues';
import { openOutbox } from './outbox';
import { createSessions } from './sessions';
import type { Settings } from './settings';
import { openVault } from './vault';
import { createWaitingBytes } from './waitingBytes';

/** What the areas work with. */
export const openServices = (settings: Settings, clock = createClock()) => {
  const db = openDatabase(settings.database);
  const vault = openVault(settings.dataFolder);
  return {
    settings,
    clock,
    db,
    vault,
    outbox: openOutbox(join(settings.dataFolder, 'outbox')),
    attempts: createAttempts(clock, settings.limits),
    dailyBytes: createDailyBytes(clock, settings.maxBytesADay),
    sessions: createSessions(db, clock),
    idempotentRequests: createIdempotentRequests(
      db,
      clock,
      vault,
      createDailyBytes(clock, settings.maxAnswerBytesADay),
    ),
    enqueueFor: createMemberQueues(),
    withRoomFor: createWaitingBytes(),
    ...createMemberCache(),
  };
};

export type Services = ReturnType<typeof openServices>;
