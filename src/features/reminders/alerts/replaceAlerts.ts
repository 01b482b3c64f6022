import type { ListedNotification, Notifications } from '../../../platform/notifications';
import type { Alert } from './alert';

/** The kind of alerts that carry no data. */
export const REMINDERS = '';
export const kindOf = ({ data }: ListedNotification) => String(Object(data).kind ?? REMINDERS);

/** Of the 500 alerts that a phone keeps for an app. To miss a dose is worse than to miss a glass of water. */
const REMINDERS_BESIDE_MEDICINES = 150;

export const planAlert = (phone: Notifications, { when, ...notification }: Alert): Promise<void> =>
  when instanceof Date ? phone.scheduleAt(notification, when) : phone.scheduleWeekly(notification, when);

/** Goes on after what the phone refuses, and fails at the end. */
export const removeEach = async (alerts: ListedNotification[], remove: (id: string) => Promise<void>) => {
  let refused = 0;
  for (const { id } of alerts) {
    await remove(id).catch(() => {
      refused += 1;
    });
  }
  if (refused) throw new Error(`The phone keeps ${refused} alerts`);
};

/** Leaves exactly these alerts of a kind. Does nothing more once they are no longer wanted. */
export const replaceAlerts = async (
  phone: Notifications,
  kind: string,
  alerts: Alert[],
  areWanted: () => boolean,
) => {
  const cancel = async (id: string) => {
    if (areWanted()) await phone.cancel(id);
  };
  /** Gives those that the phone refuses. */
  const planEach = async (list: Alert[]) => {
    const refused: Alert[] = [];
    for (const alert of list) {
      if (!areWanted()) return [];
      await planAlert(phone, alert).catch(() => refused.push(alert));
    }
    return refused;
  };

  // What is left over goes last: an app that is closed in the middle leaves no dose without its alert.
  let refused = await planEach(alerts);
  const ids = new Set(alerts.map(({ id }) => id));
  const isLeftOver = (alert: ListedNotification) => kindOf(alert) === kind && !ids.has(alert.id);
  await removeEach((await phone.planned()).filter(isLeftOver), cancel);
  // A phone takes 500 at most: now there may be room.
  refused = await planEach(refused);
  if (refused.length && kind !== REMINDERS) {
    const reminders = (await phone.planned()).filter((alert) => kindOf(alert) === REMINDERS);
    const inTheWay = reminders.slice(REMINDERS_BESIDE_MEDICINES);
    // The phone also lists those that it has refused: without them there is no more room than before.
    while (refused.length && inTheWay.length) {
      await removeEach(inTheWay.splice(0, refused.length), cancel);
      refused = await planEach(refused);
    }
  }
  if (refused.length) throw new Error(`The phone refuses ${refused.length} alerts`);
};
