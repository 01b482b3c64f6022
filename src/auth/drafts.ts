import { createSerialQueue } from '../lib/createSerialQueue';
import { withTimeout } from '../lib/withTimeout';
import { type KeyValueStore, keyValueStore } from '../platform/keyValueStore';

type DraftKind = 'meal' | 'aiCoach';

/** Shows whose draft is meant. It is void from the moment that member signs out. */
export type DraftOwner = { userId: string; epoch: number };

export type OwnedDraftRecord = { v: 2; userId: string; data: unknown };

export const SIGN_OUT_CLEANUP_WAIT_MS = 3000;

const PREFIXES: Record<DraftKind, string> = {
  meal: 'quvera.draft.v2.meal:',
  aiCoach: 'quvera.draft.v2.aiCoach:',
};
/** Lists the members whose drafts a sign-out could not remove. */
const PENDING_CLEAR_KEY = 'quvera.draft.v2.pendingClear';
/** Drafts of earlier versions, which belonged to nobody in particular. */
const OLDER_KEYS = ['logMeal.draft.v1', 'vantorel.aiCoach.draft'];

const keysOf = (userId: string) => Object.values(PREFIXES).map((prefix) => prefix + userId);

class CorruptMarkerError extends Error {
  constructor() {
    super('unreadable pending-clear marker');
  }
}

const parseMarker = (text: string | null): string[] => {
  if (text === null) return [];
  let list: unknown;
  try {
    list = JSON.parse(text);
  } catch {
    throw new CorruptMarkerError();
  }
  if (!Array.isArray(list) || !list.every((id) => typeof id === 'string')) throw new CorruptMarkerError();
  return list;
};

/**
 * Unsent work on a phone that several members may share. A draft is only ever read or written by the
 * member it belongs to; a sign-out removes it, or leaves a marker that removes it later.
 */
export const createDraftStore = (store: KeyValueStore) => {
  const queue = createSerialQueue();
  let markerProcessed = false;
  let activeUserId: string | null = null;
  const epochs = new Map<string, number>();
  /** Members whose drafts must be gone before they may be read or written again. */
  const purging = new Set<string>();
  /** Members whom the marker should list but could not be written with. */
  const unsavedAdditions = new Set<string>();

  const enqueue = <T>(operation: () => Promise<T>, otherwise: T): Promise<T> =>
    queue(operation).catch(() => otherwise);

  const epochOf = (userId: string) => epochs.get(userId) ?? 0;
  const readMarker = async () => parseMarker(await store.get(PENDING_CLEAR_KEY));

  const updateMarker = async ({ add = [], remove = [] }: { add?: string[]; remove?: string[] }) => {
    const listed = new Set([...(await readMarker()), ...unsavedAdditions, ...add]);
    for (const userId of remove) listed.delete(userId);
    if (listed.size) await store.set(PENDING_CLEAR_KEY, JSON.stringify([...listed]));
    else await store.remove(PENDING_CLEAR_KEY);
    unsavedAdditions.clear();
  };

  /** Nobody can say any more whose drafts had to go, so all of them do. */
  const removeEverybodysDrafts = async () => {
    const drafts = (await store.keys()).filter((key) =>
      Object.values(PREFIXES).some((prefix) => key.startsWith(prefix)),
    );
    await store.remove(...drafts, PENDING_CLEAR_KEY);
    unsavedAdditions.clear();
  };

  const finishPendingClears = async (userIds: string[]) => {
    for (const userId of userIds) purging.add(userId);
    try {
      await store.remove(...userIds.flatMap(keysOf));
      await updateMarker({ remove: userIds });
      for (const userId of userIds) purging.delete(userId);
    } catch {
      // They stay listed: the next start or the member's next draft finishes it.
    }
  };

  /** Gives whether drafts may be read and written: only once the marker of earlier runs is known. */
  const ready = async (): Promise<boolean> => {
    if (markerProcessed) return true;
    try {
      const userIds = await readMarker();
      markerProcessed = true;
      if (userIds.length) await finishPendingClears(userIds);
      return true;
    } catch (error) {
      if (!(error instanceof CorruptMarkerError)) return false;
    }
    try {
      await removeEverybodysDrafts();
      markerProcessed = true;
      return true;
    } catch {
      return false;
    }
  };

  const stillOwned = ({ userId, epoch }: DraftOwner) =>
    userId === activeUserId && epoch === epochOf(userId) && !purging.has(userId);

  const clearDraftsForSignOut = (userId: string): Promise<boolean> => {
    // At once, so that reads and writes already waiting in the queue see the sign-out.
    epochs.set(userId, epochOf(userId) + 1);
    if (activeUserId === userId) activeUserId = null;
    purging.add(userId);

    return enqueue(async () => {
      await ready();
      // Finishing an earlier sign-out of the same member may just have let go of them.
      purging.add(userId);
      await updateMarker({ add: [userId] }).catch(() => unsavedAdditions.add(userId));
      await store.remove(...keysOf(userId), ...OLDER_KEYS);
      unsavedAdditions.delete(userId);
      await updateMarker({ remove: [userId] }).then(
        () => purging.delete(userId),
        () => undefined,
      );
      return true;
    }, false);
  };

  return {
    initDrafts: (): Promise<void> =>
      enqueue(async () => {
        await ready();
        await store.remove(...OLDER_KEYS);
      }, undefined),

    setActiveDraftUser: (userId: string | null): void => {
      activeUserId = userId;
    },

    draftOwner: (userId: string): DraftOwner => ({ userId, epoch: epochOf(userId) }),

    readOwnedDraft: (kind: DraftKind, owner: DraftOwner): Promise<unknown> =>
      enqueue(async () => {
        if (!(await ready()) || !stillOwned(owner)) return null;
        const key = PREFIXES[kind] + owner.userId;
        const text = await store.get(key);
        if (text === null || !stillOwned(owner)) return null;
        const record: Partial<OwnedDraftRecord> | null = JSON.parse(text);
        if (record?.v === 2 && record.userId === owner.userId) return record.data;
        await store.remove(key);
        return null;
      }, null),

    writeOwnedDraft: (kind: DraftKind, owner: DraftOwner, data: unknown): Promise<boolean> =>
      enqueue(async () => {
        const { userId, epoch } = owner;
        if (epoch !== epochOf(userId) || !(await ready())) return false;
        if (purging.has(userId)) {
          await store.remove(...keysOf(userId));
          await updateMarker({ remove: [userId] });
          if (epoch !== epochOf(userId)) return false;
          purging.delete(userId);
        }
        const record: OwnedDraftRecord = { v: 2, userId, data };
        await store.set(PREFIXES[kind] + userId, JSON.stringify(record));
        return true;
      }, false),

    clearOwnedDraft: (kind: DraftKind, { userId }: DraftOwner): Promise<void> =>
      enqueue(() => store.remove(PREFIXES[kind] + userId), undefined),

    clearDraftsForSignOut,

    /** A clean-up that takes longer goes on without anybody waiting for it. */
    clearDraftsForSignOutWithin: (userId: string, wait = SIGN_OUT_CLEANUP_WAIT_MS): Promise<boolean> =>
      withTimeout(wait, clearDraftsForSignOut(userId)).catch(() => false),
  };
};

export const {
  initDrafts,
  setActiveDraftUser,
  draftOwner,
  readOwnedDraft,
  writeOwnedDraft,
  clearOwnedDraft,
  clearDraftsForSignOut,
  clearDraftsForSignOutWithin,
} = createDraftStore(keyValueStore);
