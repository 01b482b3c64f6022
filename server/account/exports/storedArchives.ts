import { createEventLoopYield } from '../../frame/eventLoopYield';
import type { Db } from '../../store/database';

const PART_BYTES = 1_000_000;

type Part = { memberId: string; exportId: string; number: number };

export const storedArchives = (db: Db) => {
  const remove = async (parts: Part[]) => {
    const yieldToOthers = createEventLoopYield();
    for (const { memberId, exportId, number } of parts) {
      db.exportParts.remove({ memberId, exportId, number });
      await yieldToOthers();
    }
  };

  return {
    /** For an archive that comes in pieces. */
    begin: (memberId: string, exportId: string) => {
      const yieldToOthers = createEventLoopYield();
      let pieces: Buffer[] = [];
      let [number, length, size] = [0, 0, 0];
      const store = () => {
        db.exportParts.insert({ memberId, exportId, number, bytes: Buffer.concat(pieces) });
        [pieces, length] = [[], 0];
        number += 1;
      };
      return {
        write: async (bytes: Buffer) => {
          pieces.push(bytes);
          length += bytes.length;
          size += bytes.length;
          if (length < PART_BYTES) return;
          store();
          await yieldToOthers();
        },
        /** Gives the size of the whole. */
        end: () => {
          store();
          return size;
        },
      };
    },

    removeExpired: (now: string) => remove(db.exportParts.expired(now)),
    /** For a start of the server, before anybody asks for an export: those being made have no name yet either. */
    removeUnnamed: () => remove(db.exportParts.unnamed()),
    removeUnnamedOf: (memberId: string) => remove(db.exportParts.unnamedOf(memberId)),

    /** Fails where a newer export has taken the place of this one, so that nobody keeps half an archive. */
    read: (memberId: string, exportId: string, size: number) => {
      let [number, left] = [0, size];
      return new ReadableStream<Uint8Array>({
        pull: (controller) => {
          const part = db.exportParts.find({ memberId, exportId, number });
          if (!part) return controller.error(new Error('This archive was replaced'));
          controller.enqueue(part.bytes);
          number += 1;
          left -= part.bytes.length;
          if (left <= 0) controller.close();
        },
      });
    },
  };
};
