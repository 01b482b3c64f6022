import { createTurns } from '../../../lib/createTurns';
import type { KeyValueStore } from '../../../platform/keyValueStore';
import type { ListedNotification, Notifications, ShownNotification } from '../../../platform/notifications';
import type { Alert } from './alert';

/** Whose alerts the phone holds, or nobody's; with the mark behind it, somebody else's may be left. */
const OWNER_KEY = 'quvera.alerts.member';
const UNSETTLED = '?';

/** Of what is planned; reminders carry no data and so have none. */
const kindOf = (data: unknown) => String(Object(data).kind ?? '');
const REMINDERS = '';
const isOurs = (kind: string) => kind === REMINDERS || kind.startsWith('medication');

/** Of the 500 alerts that a phone keeps for an app. To miss a dose is worse than to miss a glass of water. */
const REMINDERS_BESIDE_MEDICINES = 150;

type Wanted = () => Alert[] | Promise<Alert[]>;
type Sync = { wanted: Wanted; done: Promise<void> };

/**
 * Tells the phone what to ring for, one thing at a time: of two syncs that overlap, each would plan everything. The phone
 * keeps its alerts whatever becomes of the app, so each also says in its id whose it is.
 */
export const createAlertQueue = (phone: Notifications, store: KeyValueStore) => {
  const inTurn = createTurns();
  /** By kind, those that haven't begun. */
  const waiting = new Map<string, Sync>();
  let present: { memberId: string } | null = null;
  let isSettled = false;

  const become = (memberId: string | null) => {
    present = memberId === null ? null : { memberId };
    isSettled = false;
    waiting.clear();
  };

  const tell = ({ when, ...alert }: Alert, { memberId }: { memberId: string }) => {
    const notification = { ...alert, id: `${memberId}/${alert.id}` };
    return when instanceof Date
      ? phone.scheduleAt(notification, when)
      : phone.scheduleWeekly(notification, when);
  };

  /** Goes on after what the phone refuses, and fails at the end. */
  const eachOf = async (
    list: ListedNotification[],
    isMeant: (id: string, kind: string) => boolean,
    act: (id: string) => Promise<void>,
  ) => {
    let refused = 0;
    for (const { id, data } of list) {
      if (!isMeant(id, kindOf(data))) continue;
      await act(id).catch(() => {
        refused += 1;
      });
    }
    if (refused) throw new Error(`The phone keeps ${refused} alerts`);
  };

  const replace = async (kind: string, alerts: Alert[], by: { memberId: string }) => {
    const isHere = () => present === by;
    const tellAll = async (list: Alert[]) => {
      const refused: Alert[] = [];
      for (const alert of list) {
        if (!isHere()) return [];
        await tell(alert, by).catch(() => refused.push(alert));
      }
      return refused;
    };
    // What is left over goes last: an app that is closed in the middle leaves no dose without its alert.
    const refused = await tellAll(alerts);
    const ids = new Set(alerts.map(({ id }) => `${by.memberId}/${id}`));
    const isLeftOver = (id: string, planned: string) => isHere() && planned === kind && !ids.has(id);
    await eachOf(await phone.planned(), isLeftOver, phone.cancel);
    // A phone takes 500 at most: now there may be room.
    let lost = await tellAll(refused);
    if (lost.length && kind !== REMINDERS) {
      const reminders = (await phone.planned()).filter(({ data }) => kindOf(data) === REMINDERS);
      const inTheWay = reminders.slice(REMINDERS_BESIDE_MEDICINES);
      // The phone also lists those that it has refused: without them there is no more room than before.
      while (lost.length && inTheWay.length) {
        await eachOf(inTheWay.splice(0, lost.length), isHere, phone.cancel);
        lost = await tellAll(lost);
      }
    }
    if (lost.length) throw new Error(`The phone refuses ${lost.length} alerts`);
  };

  /** Also from the list of what has rung: it may name a medicine. */
  const forget = async (isGone: (id: string) => boolean) => {
    const isMeant = (id: string, kind: string) => isOurs(kind) && isGone(id);
    await eachOf(await phone.planned(), isMeant, phone.cancel);
    await eachOf(await phone.presented(), isMeant, phone.remove);
  };

  /** Leaves only the alerts of a member, or none. What can't be finished now is finished at the next occasion. */
  const settle = async (owner: string) => {
    await store.set(OWNER_KEY, owner + UNSETTLED);
    await forget((id) => !owner || !id.startsWith(`${owner}/`));
    await store.set(OWNER_KEY, owner);
  };

  const settleFor = async ({ memberId }: { memberId: string }) => {
    if (isSettled) return;
    if ((await store.get(OWNER_KEY)) !== memberId) await settle(memberId);
    isSettled = present?.memberId === memberId;
  };

  return {
    /** Of what is planned of a kind, only what is still meant stays. */
    keepOnly(kind: string, isMeant: (id: string) => boolean): Promise<void> {
      const by = present;
      return inTurn(async () => {
        if (!by || present !== by) return;
        const start = `${by.memberId}/`;
        const isGone = (id: string, planned: string) =>
          planned === kind && id.startsWith(start) && !isMeant(id.slice(start.length));
        await eachOf(await phone.planned(), isGone, phone.cancel);
      });
    },

    /** Takes from the phone's list what is over of the alerts that have rung. */
    tidy(isOver: (alert: ShownNotification) => boolean): Promise<void> {
      const by = present;
      return inTurn(async () => {
        if (!by || present !== by) return;
        const ours = (await phone.presented()).filter(({ id }) => id.startsWith(`${by.memberId}/`));
        await eachOf(ours.filter(isOver), () => present === by, phone.remove);
      });
    },

    /** Who is signed in. What is asked for in the name of nobody isn't planned. */
    member: () => present?.memberId ?? null,

    /** Leaves exactly these of a kind. Of the syncs that wait for their turn only the newest counts. */
    sync(kind: string, wanted: Wanted): Promise<void> {
      const by = present;
      if (!by) return Promise.resolve();
      const next = waiting.get(kind);
      if (next) {
        next.wanted = wanted;
        return next.done;
      }
      const sync: Sync = {
        wanted,
        done: inTurn(async () => {
          if (present !== by) return;
          waiting.delete(kind);
          // Once more, where the phone has refused it.
          await settleFor(by).catch(() => {});
          if (present === by) await replace(kind, await sync.wanted(), by);
        }),
      };
      waiting.set(kind, sync);
      return sync.done;
    },

    plan(alert: Alert): Promise<void> {
      const by = present;
      return inTurn(async () => {
        if (by && present === by) await tell(alert, by);
      });
    },

    cancel(id: string): Promise<void> {
      const by = present;
      return inTurn(async () => {
        if (by) await phone.cancel(`${by.memberId}/${id}`);
      });
    },

    /** Another member's alerts go. */
    comes(memberId: string): Promise<void> {
      become(memberId);
      return inTurn(() => settleFor({ memberId }));
    },

    /** Whoever signs out takes their alerts along. */
    leaves(): Promise<void> {
      become(null);
      return inTurn(() => settle(''));
    },

    /** A session that merely ended leaves its alerts. */
    isOut(): Promise<void> {
      become(null);
      return inTurn(async () => {
        const owner = await store.get(OWNER_KEY);
        if (owner?.endsWith(UNSETTLED)) await settle(owner.slice(0, -1));
      });
    },

    /** The account is gone, whoever is signed in. */
    erase(memberId: string): Promise<void> {
      if (present?.memberId === memberId) become(null);
      return inTurn(async () => {
        const owner = await store.get(OWNER_KEY);
        if (owner === memberId || owner === memberId + UNSETTLED) await settle('');
        else await forget((id) => id.startsWith(`${memberId}/`));
      });
    },
  };
};
