import { onTextsChange, translate } from '../../../i18n/translate';
import { BRAND_NAME } from '../../../lib/brand';
import { clock } from '../../../platform/clock';
import { notifications } from '../../../platform/notifications';
import { fieldsOf, PRIVATE_REMINDER_KIND } from './cycleDoc';

let wish: { time: Date | null } = { time: null };
let working: Promise<void> | null = null;

const cancelAll = async () => {
  for (const { id, data } of await notifications.planned()) {
    if (fieldsOf(data)?.kind === PRIVATE_REMINDER_KIND) await notifications.cancel(id);
  }
};

/** The title is all that a locked phone shows, so it says nothing private, and there is no more to read. */
const plan = (time: Date) =>
  notifications.scheduleAt(
    {
      id: PRIVATE_REMINDER_KIND,
      title: translate('ui.cycle.settings.reminderNotification', { brand: BRAND_NAME }),
      data: { kind: PRIVATE_REMINDER_KIND },
    },
    time,
  );

const ignore = () => undefined;

const work = async () => {
  let done: typeof wish | null = null;
  while (done !== wish) {
    const current: typeof wish = wish;
    await cancelAll().catch(ignore);
    if (current === wish && current.time) await plan(current.time).catch(ignore);
    done = current;
  }
  working = null;
};

/**
 * Leaves one reminder, or none. Of wishes that overlap the newest counts: the phone is asked one thing at a
 * time, and never keeps a reminder for somebody who has signed out meanwhile.
 */
export const scheduleCycleReminder = (time: Date | null): Promise<void> => {
  wish = { time };
  working ??= work();
  return working;
};

export const cancelCycleReminder = () => scheduleCycleReminder(null);

// What is planned already speaks another language.
onTextsChange(() => {
  if (wish.time && wish.time > clock.now()) void scheduleCycleReminder(wish.time);
});
