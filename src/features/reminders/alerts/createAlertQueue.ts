import { createSerialQueue } from '../../../lib/createSerialQueue';
import type { KeyValueStore } from '../../../platform/keyValueStore';
import type { ListedNotification, Notifications, ShownNotification } from '../../../platform/notifications';
import type { Alert } from './alert';
import { kindOf, planAlert, REMINDERS, removeEach, replaceAlerts } from './replaceAlerts';

/** In the phone's store: whose alerts it holds, or nobody's. With the mark behind it, those of others may still be there. */
const OWNER_KEY = 'quvera.alerts.member';
const UNFINISHED = '?';
const NOBODY = '';

type Wanted = () => Alert[] | Promise<Alert[]>;
type Sync = { wanted: Wanted; done: Promise<void> };

/** From one sign-in to its end: whoever comes back is another one. */
type SignedInMember = {
  id: string;
  /** Whether everybody else's alerts are known to be gone from the phone. */
  othersAreGone: boolean;
  /** By kind, the syncs that haven't begun. */
  waitingSyncs: Map<string, Sync>;
};

const prefixOf = (memberId: string) => `${memberId}/`;
const ownAlert = (memberId: string, alert: Alert): Alert => ({ ...alert, id: prefixOf(memberId) + alert.id });

/**
 * Tells the phone what to ring for, one thing at a time: of two syncs that overlap, each would plan everything. The phone
 * keeps its alerts whatever becomes of the app, so the id of each begins with its member's.
 */
export const createAlertQueue = (phone: Notifications, store: KeyValueStore) => {
  const enqueue = createSerialQueue();
  let signedIn: SignedInMember | null = null;

  /** For what concerns nobody once the member has left. */
  const inTurnIfStillSignedIn = (work: (member: SignedInMember) => Promise<void>): Promise<void> => {
    const member = signedIn;
    return enqueue(async () => {
      if (member && member === signedIn) await work(member);
    });
  };

  /** Also from the list of what has rung: it may name a medicine. */
  const removeAlerts = async (isMeant: (id: string) => boolean) => {
    const isOurs = (alert: ListedNotification) =>
      (kindOf(alert) === REMINDERS || kindOf(alert).startsWith('medication')) && isMeant(alert.id);
    await removeEach((await phone.planned()).filter(isOurs), phone.cancel);
    await removeEach((await phone.presented()).filter(isOurs), phone.remove);
  };

  /** What can't be finished now is finished at the next occasion. */
  const removeAllBut = async (memberId: string) => {
    await store.set(OWNER_KEY, memberId + UNFINISHED);
    await removeAlerts((id) => !id.startsWith(prefixOf(memberId)));
    await store.set(OWNER_KEY, memberId);
  };

  const removeOthers = async (member: SignedInMember) => {
    if (member.othersAreGone) return;
    if ((await store.get(OWNER_KEY)) !== member.id) await removeAllBut(member.id);
    member.othersAreGone = true;
  };

  return {
    /** What is asked for while nobody is signed in isn't planned. */
    memberId: () => signedIn?.id ?? null,

    /** Leaves exactly these of a kind. Of the syncs that wait for their turn only the newest counts. */
    sync(kind: string, wanted: Wanted): Promise<void> {
      const waiting = signedIn?.waitingSyncs.get(kind);
      if (waiting) {
        waiting.wanted = wanted;
        return waiting.done;
      }
      const sync: Sync = {
        wanted,
        done: inTurnIfStillSignedIn(async (member) => {
          member.waitingSyncs.delete(kind);
          // Once more, where the phone has refused it.
          await removeOthers(member).catch(() => {});
          if (member !== signedIn) return;
          const alerts = (await sync.wanted()).map((alert) => ownAlert(member.id, alert));
          await replaceAlerts(phone, kind, alerts, () => member === signedIn);
        }),
      };
      signedIn?.waitingSyncs.set(kind, sync);
      return sync.done;
    },

    plan: (alert: Alert) => inTurnIfStillSignedIn(({ id }) => planAlert(phone, ownAlert(id, alert))),

    /** Also when the member has left meanwhile: the alerts of a session that merely ended stay. */
    cancel(id: string): Promise<void> {
      const member = signedIn;
      return enqueue(async () => {
        if (member) await phone.cancel(prefixOf(member.id) + id);
      });
    },

    /** Of what is planned of a kind, only what is still meant stays. */
    cancelUnless: (kind: string, isMeant: (id: string) => boolean) =>
      inTurnIfStillSignedIn(async (member) => {
        const prefix = prefixOf(member.id);
        const isOver = (alert: ListedNotification) =>
          kindOf(alert) === kind && alert.id.startsWith(prefix) && !isMeant(alert.id.slice(prefix.length));
        await removeEach((await phone.planned()).filter(isOver), phone.cancel);
      }),

    /** Takes from the phone's list what is over of the alerts that have rung. */
    removeShown: (isOver: (alert: ShownNotification) => boolean) =>
      inTurnIfStillSignedIn(async ({ id }) => {
        const shown = (await phone.presented()).filter((alert) => alert.id.startsWith(prefixOf(id)));
        await removeEach(shown.filter(isOver), phone.remove);
      }),

    // The session calls these four, as its tasks of the same names.

    /** Another member's alerts go. */
    memberReady(memberId: string): Promise<void> {
      const member: SignedInMember = { id: memberId, othersAreGone: false, waitingSyncs: new Map() };
      signedIn = member;
      return enqueue(() => removeOthers(member));
    },

    /** Whoever signs out takes their alerts along. */
    unregister(): Promise<void> {
      signedIn = null;
      return enqueue(() => removeAllBut(NOBODY));
    },

    /** A session that merely ended leaves its alerts. */
    signedOut(): Promise<void> {
      signedIn = null;
      return enqueue(async () => {
        const owner = await store.get(OWNER_KEY);
        if (owner?.endsWith(UNFINISHED)) await removeAllBut(owner.slice(0, -UNFINISHED.length));
      });
    },

    /** The account is gone, whoever is signed in. */
    erase(memberId: string): Promise<void> {
      if (signedIn?.id === memberId) signedIn = null;
      return enqueue(async () => {
        const owner = await store.get(OWNER_KEY);
        if (owner === memberId || owner === memberId + UNFINISHED) await removeAllBut(NOBODY);
        else await removeAlerts((id) => id.startsWith(prefixOf(memberId)));
      });
    },
  };
};
