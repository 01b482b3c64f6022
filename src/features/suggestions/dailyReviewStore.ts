import { useSyncExternalStore } from 'react';
import { createSerialQueue } from '../../lib/createSerialQueue';
import type { DailyReviewMode } from '../../lib/suggestions/dailySuggestions';
import { pruneDecisions, type SuggestionDecision } from '../../lib/suggestions/decisions';
import { SUGGESTION_KIND_TITLE } from '../../lib/suggestions/suggestion';
import { createListeners } from '../../platform/createListeners';
import { type KeyValueStore, keyValueStore } from '../../platform/keyValueStore';

const MODE = 'vantorel.dailyReview.mode';
const DECISIONS = 'vantorel.dailyReview.decisions';
/** Whose those under the plain key are: earlier versions kept one member's at a time. */
const OWNER = 'vantorel.dailyReview.member';

const keyOf = (memberId: string) => `${DECISIONS}.${memberId}`;

const MODES: readonly DailyReviewMode[] = ['ask', 'weekly', 'off'];

export type DailyReviewState = {
  /** False until the phone has read what it keeps of this member. */
  ready: boolean;
  mode: DailyReviewMode;
  /** Oldest first. */
  decisions: readonly SuggestionDecision[];
};

const isDecision = (entry: Partial<SuggestionDecision> | null): entry is SuggestionDecision =>
  typeof entry?.key === 'string' &&
  typeof entry.date === 'string' &&
  typeof entry.kind === 'string' &&
  entry.kind in SUGGESTION_KIND_TITLE;

const parsed = (text: string | null): SuggestionDecision[] => {
  try {
    const list: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(list) ? pruneDecisions(list.filter(isDecision)) : [];
  } catch {
    return [];
  }
};

/** A later answer to the same idea on the same day takes the place of the earlier one. */
const joined = (earlier: readonly SuggestionDecision[], later: readonly SuggestionDecision[]) => {
  const isAnsweredAnew = ({ key, date }: SuggestionDecision) =>
    later.some((decision) => decision.key === key && decision.date === date);
  return pruneDecisions([...earlier.filter((decision) => !isAnsweredAnew(decision)), ...later]);
};

const ignore = () => undefined;

/**
 * How often the member wants ideas, which holds for the phone, and what they said to each. Those answers tell of their
 * health: the next member on the phone finds none of them, and they themselves find them again.
 */
export const createDailyReviewStore = (store: KeyValueStore) => {
  const listeners = createListeners();
  const enqueue = createSerialQueue();
  let state: DailyReviewState = { ready: false, mode: 'ask', decisions: [] };
  let member: string | null = null;
  let chosen = false;

  const apply = (change: Partial<DailyReviewState>) => {
    state = { ...state, ...change };
    listeners.tell();
  };

  const readMode = async () => {
    const stored = await store.get(MODE).catch(() => null);
    const mode = MODES.find((each) => each === stored);
    // A choice made while the phone was still reading is the newer one.
    if (mode && !chosen) apply({ mode });
  };

  const readDecisions = async (memberId: string) => {
    const own = await store.get(keyOf(memberId));
    if (own !== null) return parsed(own);
    const owner = await store.get(OWNER);
    // What was kept before there was a name is that of the member who finds it.
    if (owner === null) await store.set(OWNER, memberId);
    return (owner ?? memberId) === memberId ? parsed(await store.get(DECISIONS)) : [];
  };

  const memberReady = async (memberId: string) => {
    if (member === memberId) return;
    member = memberId;
    apply({ ready: false, decisions: [] });
    const reading = enqueue(() => readDecisions(memberId)).catch(() => []);
    const [decisions] = await Promise.all([reading, readMode()]);
    if (member === memberId) apply({ ready: true, decisions });
  };

  return {
    subscribe: listeners.subscribe,
    state: () => state,
    memberReady,

    signedOut: async () => {
      member = null;
      apply({ ready: false, decisions: [] });
    },

    erase: (memberId: string) =>
      enqueue(async () => {
        await store.remove(keyOf(memberId));
        if ((await store.get(OWNER)) === memberId) await store.remove(DECISIONS, OWNER);
      }),

    record: (decision: SuggestionDecision) => {
      const memberId = member;
      if (!memberId) return;
      const decisions = joined(state.decisions, [decision]);
      apply({ decisions });
      enqueue(async () => {
        // There may be some that couldn't be read before.
        const stored = await readDecisions(memberId);
        await store.set(keyOf(memberId), JSON.stringify(joined(stored, decisions)));
      }).catch(ignore);
    },

    setMode: (mode: DailyReviewMode) => {
      chosen = true;
      apply({ mode });
      enqueue(() => store.set(MODE, mode)).catch(ignore);
    },
  };
};

export const dailyReviewStore = createDailyReviewStore(keyValueStore);

export const { record: recordSuggestionDecision, setMode: setSuggestionMode } = dailyReviewStore;

export const useDailyReviewStore = (): DailyReviewState =>
  useSyncExternalStore(dailyReviewStore.subscribe, dailyReviewStore.state);
