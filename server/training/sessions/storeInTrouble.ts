import { setTimeout } from 'node:timers/promises';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { SetLog } from '../../../src/api/training/workoutSessions';
import type { ServerContext } from '../../frame/area';
import { HttpError } from '../../frame/httpErrors';
import type { Db } from '../../store/database';

/** The app gives up after 10 seconds. */
const HELD_BACK_MS = 15_000;

/** In the middle of the answer: cut off before it, a browser sends the request again by itself. */
const cutOff = ({ env }: ServerContext) => {
  env.outgoing.writeHead(200, { 'Content-Type': 'application/json' });
  env.outgoing.write('{', () => env.incoming.socket.destroy());
  return RESPONSE_ALREADY_SENT;
};

/** A body that comes late: until the handler is done, the member's next requests would wait with it. */
const heldBack = (stored: SetLog) => {
  const body = new ReadableStream<Uint8Array>({
    pull: async (controller) => {
      await setTimeout(HELD_BACK_MS, null, { ref: false });
      controller.enqueue(Buffer.from(JSON.stringify(stored)));
      controller.close();
    },
  });
  return new Response(body, { headers: { 'Content-Type': 'application/json' } });
};

/**
 * Stores a set, and lets go wrong what test controls ask for. Whatever is stored is stored at once: a set that arrives
 * after the app has given up on it would be there twice.
 */
export const storeInTrouble = (db: Db, memberId: string, context: ServerContext, store: () => SetLog) => {
  const names = db.forcedFailures.list({ memberId }).map(({ name }) => name);
  if (names.includes('set refused')) {
    throw new HttpError(503, 'unavailable', "We couldn't save that set. Please try again.");
  }
  const stored = store();
  if (names.includes('set held back')) return heldBack(stored);
  return names.includes('set cut off') ? cutOff(context) : stored;
};
