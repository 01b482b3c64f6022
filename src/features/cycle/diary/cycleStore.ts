import { createSerialQueue } from '../../../lib/createSerialQueue';
import { type CycleDoc, fieldsOf, parseDoc } from './cycleDoc';

/** A phone's vault takes some 2,000 bytes a value. */
export const CHUNK_BYTES = 1800;

export type CycleStorage = {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  del(key: string): Promise<void>;
};

export type CycleLoadResult =
  { status: 'ok'; doc: CycleDoc } | { status: 'empty' } | { status: 'unreadable' };

type Slot = 0 | 1;
type Manifest = { slot: Slot; count: number };

/** Where a member's values lie. Ids come from the server, and a vault's keys know few characters. */
export const memberKey = (memberId: string) =>
  `quvera.cycle.v1.${memberId.replace(/[^\w-]/g, (unit) => `.${unit.charCodeAt(0).toString(16)}`)}`;

const manifestKey = (memberId: string) => `${memberKey(memberId)}.m`;
const chunkKey = (memberId: string, slot: Slot, index: number) => `${memberKey(memberId)}.s${slot}.${index}`;

const bytesOf = (codePoint: number) => {
  if (codePoint < 0x80) return 1;
  if (codePoint < 0x800) return 2;
  return codePoint < 0x10000 ? 3 : 4;
};

/** Cuts a text into pieces of at most so many bytes of UTF-8, never within a character. */
export const splitBytes = (text: string, limit: number): string[] => {
  const chunks: string[] = [];
  let [start, at, bytes] = [0, 0, 0];
  while (at < text.length) {
    const codePoint = text.codePointAt(at)!;
    const size = bytesOf(codePoint);
    if (bytes + size > limit) {
      chunks.push(text.slice(start, at));
      [start, bytes] = [at, 0];
    }
    bytes += size;
    at += codePoint > 0xffff ? 2 : 1;
  }
  if (start < text.length) chunks.push(text.slice(start));
  return chunks;
};

const parseManifest = (text: string): Manifest | null => {
  try {
    const { slot, count } = fieldsOf(JSON.parse(text)) ?? {};
    const known = (slot === 0 || slot === 1) && Number.isInteger(count) && (count as number) >= 1;
    return known ? { slot, count: count as number } : null;
  } catch {
    return null;
  }
};

/**
 * Keeps each member's document in pieces, in one of two slots. A save fills the other slot and then changes
 * the manifest, which names the slot that counts: whenever the phone stops, one whole document is there.
 */
export const createCycleStore = (storage: CycleStorage) => {
  const enqueue = createSerialQueue();

  /** From the end, so that what an interruption leaves is found again from the beginning. */
  const purge = async (memberId: string, slot: Slot) => {
    let count = 0;
    while ((await storage.get(chunkKey(memberId, slot, count))) !== null) count += 1;
    for (let index = count - 1; index >= 0; index -= 1) await storage.del(chunkKey(memberId, slot, index));
  };

  const purgeBoth = async (memberId: string) => {
    await purge(memberId, 0);
    await purge(memberId, 1);
  };

  const read = async (memberId: string): Promise<CycleLoadResult> => {
    const stored = await storage.get(manifestKey(memberId));
    if (stored === null) {
      // An erasure that stopped with the app looks finished to the member, so it has to be.
      await purgeBoth(memberId).catch(() => undefined);
      return { status: 'empty' };
    }
    const manifest = parseManifest(stored);
    if (!manifest) return { status: 'unreadable' };
    const chunks = await Promise.all(
      Array.from({ length: manifest.count }, (_, index) =>
        storage.get(chunkKey(memberId, manifest.slot, index)),
      ),
    );
    const doc = chunks.includes(null) ? null : parseDoc(JSON.parse(chunks.join('')), memberId);
    return doc ? { status: 'ok', doc } : { status: 'unreadable' };
  };

  /** Gives the slot of the document before this one, which is left to be purged. */
  const write = async (memberId: string, doc: CycleDoc): Promise<Slot | undefined> => {
    const stored = await storage.get(manifestKey(memberId));
    const current = stored === null ? null : parseManifest(stored);
    const slot: Slot = current?.slot === 0 ? 1 : 0;
    const chunks = splitBytes(JSON.stringify(doc), CHUNK_BYTES);
    await purge(memberId, slot);
    for (const [index, chunk] of chunks.entries()) await storage.set(chunkKey(memberId, slot, index), chunk);
    // On a full disk, Android takes an entry and loses it with the app. Only a removal fails there, also one of nothing.
    await storage.del(chunkKey(memberId, slot, chunks.length));
    await storage.set(manifestKey(memberId), JSON.stringify({ slot, count: chunks.length }));
    return current?.slot;
  };

  const erase = async (memberId: string) => {
    await storage.del(manifestKey(memberId));
    await purgeBoth(memberId);
  };

  const succeeds = (work: Promise<void>) =>
    work.then(
      () => true,
      () => false,
    );

  return {
    load: (memberId: string) =>
      enqueue(() => read(memberId)).catch((): CycleLoadResult => ({ status: 'unreadable' })),
    /** Gives whether the document was stored. */
    save: (memberId: string, doc: CycleDoc) =>
      new Promise<boolean>((resolve) => {
        enqueue(async () => {
          const former = await write(memberId, doc);
          // Two thirds of the work are still to come, and a slow vault would keep the member waiting for them.
          resolve(true);
          // What stays behind after a failure, the next save but one removes.
          if (former !== undefined) await purge(memberId, former);
        }).catch(() => resolve(false));
      }),
    /** Gives whether nothing of the member is left. */
    clear: (memberId: string) => succeeds(enqueue(() => erase(memberId))),
  };
};

export type CycleStore = ReturnType<typeof createCycleStore>;
