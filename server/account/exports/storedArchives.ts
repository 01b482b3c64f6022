import { createPauses } from '../../frame/pauses';
import type { Db } from '../../store/database';

const PART_BYTES = 1_000_000;

type Part = { memberId: string; exportId: string; number: number };

export const storedArchives = (db: Db) => {
  const remove = async (parts: Part[]) => {
    const pause = createPauses();
    for (const { memberId, exportId, number } of parts) {
      db.exportParts.remove({ memberId, exportId, number });
      await pause();
    }
  };

  return {
    save: async (memberId: string, exportId: string, archive: Buffer) => {
      const pause = createPauses();
      for (let number = 0; number * PART_BYTES < archive.length; number += 1) {
        const bytes = archive.subarray(number * PART_BYTES, (number + 1) * PART_BYTES);
        db.exportParts.insert({ memberId, exportId, number, bytes });
        await pause();
      }
    },

    removeExpired: (now: string) => remove(db.exportParts.expired(now)),
    removeOthers: (memberId: string, exportId: string) => remove(db.exportParts.others(memberId, exportId)),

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
