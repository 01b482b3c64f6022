import { DAY_MS } from '../../../lib/dates/calendarDates';
import {
  EMPTY_QUEUE,
  type OfflineQueueItem,
  type OfflineSetQueue,
  type RejectedSetNotice,
} from './offlineSetQueue';

const QUEUE_MAX_AGE_MS = 14 * DAY_MS;

type Fields = Record<string, unknown>;

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

const isInput = (value: unknown): boolean =>
  isObject(value) && typeof value.exerciseId === 'string' && typeof value.setNumber === 'number';

const isItemOfKind: Record<string, (item: Fields) => boolean> = {
  set: ({ localId, input, sentInput }) =>
    typeof localId === 'string' && isInput(input) && (sentInput == null || isInput(sentInput)),
  edit: ({ setId, change }) => typeof setId === 'string' && isObject(change),
  delete: ({ setId }) => typeof setId === 'string',
  progress: ({ currentExerciseIndex }) => typeof currentExerciseIndex === 'number',
};

const isQueueItem = (value: unknown): value is OfflineQueueItem =>
  isObject(value) &&
  typeof value.userId === 'string' &&
  typeof value.sessionId === 'string' &&
  typeof value.kind === 'string' &&
  isItemOfKind[value.kind]?.(value) === true;

const isNotice = (value: unknown): value is RejectedSetNotice =>
  isObject(value) && typeof value.sessionId === 'string';

const jsonOf = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};

const listIn = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** Drops what is malformed or older than 14 days, which nobody misses any more. */
export const parseQueue = (text: string | null | undefined, now: number): OfflineSetQueue => {
  const stored = text ? jsonOf(text) : null;
  if (!isObject(stored)) return EMPTY_QUEUE;
  const isFresh = (time: unknown) => typeof time === 'string' && Date.parse(time) >= now - QUEUE_MAX_AGE_MS;
  return {
    ...EMPTY_QUEUE,
    items: listIn(stored.items)
      .filter(isQueueItem)
      .filter(({ queuedAt }) => isFresh(queuedAt)),
    rejected: listIn(stored.rejected)
      .filter(isNotice)
      .filter(({ at }) => isFresh(at)),
  };
};
