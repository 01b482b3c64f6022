import { HttpError } from './httpErrors';

/** Three clips, or the photos of many check-ins. */
const MOST_BYTES = 30_000_000;
/** A phone has a handful of connections. */
const MOST_IN_LINE = 100;

type Room = { taken: number; line: { bytes: number; enter: () => void }[] };

/**
 * What a member sends waits in memory for its turn. More than this of one member is left on the line until there is room: it
 * comes later, and nothing has to be sent twice. Whatever is small enough passes by.
 */
export const createWaitingBytes = () => {
  const rooms = new Map<string, Room>();
  return async <Result>(memberId: string, size: number, work: () => Promise<Result>): Promise<Result> => {
    const bytes = Math.min(size, MOST_BYTES);
    const room = rooms.get(memberId) ?? { taken: 0, line: [] };
    rooms.set(memberId, room);
    if (room.taken + bytes <= MOST_BYTES) {
      room.taken += bytes;
    } else {
      if (room.line.length >= MOST_IN_LINE) {
        throw new HttpError(429, 'too_much_at_once', "That's too much at once. Wait a minute and try again.");
      }
      await new Promise<void>((enter) => room.line.push({ bytes, enter }));
    }
    try {
      return await work();
    } finally {
      room.taken -= bytes;
      room.line = room.line.filter((next) => {
        if (room.taken + next.bytes > MOST_BYTES) return true;
        room.taken += next.bytes;
        next.enter();
        return false;
      });
      if (room.taken === 0) rooms.delete(memberId);
    }
  };
};
