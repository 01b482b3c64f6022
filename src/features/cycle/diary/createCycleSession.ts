import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';
import { createListeners } from '../../../platform/createListeners';
import { type CycleDoc, emptyDoc } from './cycleDoc';
import type { CycleStore } from './cycleStore';
import { reminderTime, summarize } from './cycleSummary';

export type CycleSessionState = {
  memberId: string | null;
  status: 'idle' | 'loading' | 'ready' | 'unreadable';
  /** None in a session that is ready: the member has no diary yet. */
  doc: CycleDoc | null;
  /** What of it the phone is known to hold. */
  saved: CycleDoc | null;
};

type Services = {
  store: CycleStore;
  /** Plans the one reminder, or none. */
  remind: (time: Date | null) => Promise<unknown>;
  clearBackupCopies: () => Promise<unknown>;
};

const IDLE: CycleSessionState = { memberId: null, status: 'idle', doc: null, saved: null };

/** The diary that is open: one member's at a time. Changes show at once and are taken back if they can't be saved. */
export const createCycleSession = ({ store, remind, clearBackupCopies }: Services) => {
  let state = IDLE;
  let lastLoad = 0;
  let putAway: string | null = null;
  const erasing = new Map<string, number>();
  const listeners = createListeners();

  const publish = (next: CycleSessionState) => {
    state = next;
    listeners.tell();
  };

  const syncReminder = (doc: CycleDoc | null) => {
    const isOutOfSight = state.memberId === putAway;
    void remind(
      doc && !isOutOfSight ? reminderTime(doc, summarize(doc, localDateString()), clock.now()) : null,
    );
  };

  /** The diary of a member whose answers speak against one stays on the phone, but reminds them of nothing. */
  const putAwayCycle = (memberId: string, isAway: boolean) => {
    if (isAway === (putAway === memberId)) return;
    putAway = isAway ? memberId : null;
    if (state.memberId === memberId && state.status === 'ready') syncReminder(state.doc);
  };

  const loadCycle = async (memberId: string, force = false): Promise<void> => {
    if (!force && state.memberId === memberId && state.status !== 'idle') return;
    lastLoad += 1;
    const load = lastLoad;
    publish({ ...IDLE, memberId, status: 'loading' });
    const result = await store.load(memberId);
    // An older answer may lack what has been saved since, and the next change would be built on it.
    if (load !== lastLoad) return;
    const doc = result.status === 'ok' ? result.doc : null;
    publish({ memberId, status: result.status === 'unreadable' ? 'unreadable' : 'ready', doc, saved: doc });
    syncReminder(doc);
  };

  /** Gives whether the changed diary was saved. */
  const updateCycle = async (memberId: string, change: (doc: CycleDoc) => CycleDoc): Promise<boolean> => {
    // A change made during an erasure would be saved after it and bring the whole diary back.
    if (state.memberId !== memberId || state.status !== 'ready' || erasing.has(memberId)) return false;
    const doc = change(state.doc ?? emptyDoc(memberId));
    publish({ ...state, doc });
    const isSaved = await store.save(memberId, doc);
    if (state.memberId !== memberId || state.status !== 'ready') return isSaved;
    if (isSaved) {
      publish({ ...state, saved: doc });
      syncReminder(doc);
    } else if (state.doc === doc) {
      // Not to the document before this one, which may itself not have been saved.
      publish({ ...state, doc: state.saved });
    }
    return isSaved;
  };

  /** The diary itself stays on the phone, for when the member signs in again. */
  const forgetCycleSession = async (): Promise<void> => {
    lastLoad += 1;
    publish(IDLE);
    await remind(null);
  };

  /** Gives whether nothing is left; after a failure a second try finishes the work. */
  const deleteCycleData = async (memberId: string): Promise<boolean> => {
    erasing.set(memberId, (erasing.get(memberId) ?? 0) + 1);
    try {
      if (!(await store.clear(memberId))) return false;
      // Somebody else may be signed in by now, whose reminder it is.
      if (state.memberId === memberId) await remind(null);
      await clearBackupCopies();
      if (state.memberId === memberId) {
        lastLoad += 1;
        publish({ ...IDLE, memberId, status: 'ready' });
      }
      return true;
    } finally {
      const others = (erasing.get(memberId) ?? 1) - 1;
      if (others) erasing.set(memberId, others);
      else erasing.delete(memberId);
    }
  };

  return {
    /** Whether the member's diary is open, and not about to go. */
    hasCycleData: (memberId: string) =>
      state.memberId === memberId && state.doc !== null && !erasing.has(memberId),
    loadCycle,
    putAwayCycle,
    updateCycle,
    forgetCycleSession,
    deleteCycleData,
    getCycleState: () => state,
    subscribeCycle: listeners.subscribe,
  };
};
