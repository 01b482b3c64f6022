import { type ActivityInput, createActivity } from '../../../api/activity/activities';
import { extractErrorStatus, isRefusal } from '../../../api/http/errors';
import { createRetrySchedule } from '../../../lib/retrySchedule';
import { createListeners } from '../../../platform/createListeners';
import { keyValueStore } from '../../../platform/keyValueStore';

/** A long ride's route takes 150,000 characters: in one entry together, two weeks of them couldn't be read back. */
const KEY_START = 'quvera.unsentActivity.';

const TOO_MANY_REQUESTS = 429;

export const isRefused = (error: unknown) =>
  isRefusal(error) && extractErrorStatus(error) !== TOO_MANY_REQUESTS;

/** The server, too, knows an activity by its start: sent again, it takes the place of what may have arrived. */
type Start = Pick<ActivityInput, 'kind' | 'startedAt'>;

const nameOf = ({ kind, startedAt }: Start) => `${kind} ${startedAt}`;
const keysOf = (memberId: string) => `${KEY_START}${memberId} `;

const parsed = (text: string | null): ActivityInput[] => {
  try {
    const activity: Partial<ActivityInput> | null = JSON.parse(text ?? 'null');
    return activity?.kind && activity.startedAt ? [activity as ActivityInput] : [];
  } catch {
    return [];
  }
};

/**
 * What the member has saved and the server isn't known to have: runs end where there is no signal. It stays on the
 * phone until the server has it or the member gives it up.
 */
export const createUnsentActivities = () => {
  const changes = createListeners();
  const arrivals = createListeners<[ActivityInput]>();
  const retries = createRetrySchedule(() => sendAll());
  /** Each activity's last request; the next one for the same start waits for its end. */
  const requests = new Map<string, Promise<unknown>>();
  let member: string | null = null;
  let kept: readonly ActivityInput[] = [];
  /** Without those that are on their first way to the server. */
  let waiting: readonly ActivityInput[] = [];
  /** For these the phone had no room, though it may have some for a shorter one. They go with the app, or with the member. */
  const refused = new WeakSet<ActivityInput>();

  const isSame = (one: Start) => (other: Start) => nameOf(one) === nameOf(other);
  const without = (list: readonly ActivityInput[], start: Start) =>
    list.filter((activity) => !isSame(start)(activity));

  const show = (activities: readonly ActivityInput[]) => {
    waiting = activities;
    changes.tell();
  };

  const remove = async (start: Start) => {
    const owner = member;
    kept = without(kept, start);
    show(without(waiting, start));
    if (owner) await keyValueStore.remove(keysOf(owner) + nameOf(start)).catch(() => {});
  };

  /** A full disk must not keep it from being sent. */
  const store = async (activity: ActivityInput) => {
    if (!member) return;
    try {
      await keyValueStore.set(keysOf(member) + nameOf(activity), JSON.stringify(activity));
      refused.delete(activity);
    } catch {
      refused.add(activity);
    }
    show([...waiting]);
  };

  const request = async (activity: ActivityInput) => {
    // Given up, or written anew, while it waited for its turn.
    if (!kept.includes(activity)) return;
    try {
      await createActivity(activity);
    } catch (error) {
      if (kept.includes(activity)) {
        show([...without(waiting, activity), activity]);
        // There may be room by now, and until it is sent only the phone has it.
        if (refused.has(activity)) void store(activity);
        if (!isRefused(error)) retries.plan();
      }
      throw error;
    }
    const latest = kept.find(isSame(activity));
    if (latest && latest !== activity) return;
    await remove(activity);
    arrivals.tell(activity);
  };

  const send = (activity: ActivityInput): Promise<void> => {
    const name = nameOf(activity);
    const before = requests.get(name) ?? Promise.resolve();
    const sent = before.catch(() => {}).then(() => request(activity));
    requests.set(name, sent);
    const end = () => {
      if (requests.get(name) === sent) requests.delete(name);
    };
    sent.then(end, end);
    return sent;
  };

  const sendAll = async () => {
    retries.cancel();
    for (const activity of kept) {
      if (requests.has(nameOf(activity))) continue;
      try {
        await send(activity);
        retries.reset();
      } catch (error) {
        // Without a network the others would only wait in vain, one after the other.
        if (!isRefused(error)) return;
      }
    }
  };

  return {
    /** Takes up what this member has left on the phone. */
    async memberReady(memberId: string) {
      member = memberId;
      const keys = (await keyValueStore.keys()).filter((key) => key.startsWith(keysOf(memberId)));
      const found = (await Promise.all(keys.map(keyValueStore.get))).flatMap(parsed);
      if (member !== memberId) return;
      const others = found.filter((activity) => !kept.some(isSame(activity)));
      kept = [...others, ...kept];
      show([...others, ...waiting]);
      void sendAll();
    },

    async signedOut() {
      member = null;
      kept = [];
      retries.cancel();
      show([]);
    },

    async erase(memberId: string) {
      const keys = (await keyValueStore.keys()).filter((key) => key.startsWith(keysOf(memberId)));
      await keyValueStore.remove(...keys);
    },

    /** Fails if the server doesn't have it at the end; it is sent again then, whatever becomes of the page. */
    async save(activity: ActivityInput) {
      kept = [...without(kept, activity), activity];
      await store(activity);
      await send(activity);
    },

    giveUp: (start: Start) => void remove(start),
    /** It has been saved: whatever becomes of the page, it is sent. */
    has: (start: Start) => kept.some(isSame(start)),
    /** Those that the phone has no room for. */
    unstored: () => kept.filter((activity) => refused.has(activity)),
    sendAll,
    waiting: () => waiting,
    subscribe: changes.subscribe,
    /** Told of each that the server has, also of one that was given up too late. */
    onArrival: arrivals.subscribe,
  };
};

export const unsentActivities = createUnsentActivities();
