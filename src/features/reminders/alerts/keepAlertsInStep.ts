import { type Query, type QueryClient, QueryObserver } from '@tanstack/react-query';
import {
  type DueDose,
  dueMedicationsQuery,
  type Medication,
  medicationsQuery,
} from '../../../api/reminders/medications';
import {
  type NotificationPreferences,
  notificationPreferencesQuery,
} from '../../../api/reminders/notificationPreferences';
import { type Reminder, remindersQuery } from '../../../api/reminders/reminders';
import { onTextsChange } from '../../../i18n/translate';
import { DAY_MS } from '../../../lib/dates/calendarDates';
import { localDateString } from '../../../lib/dates/localDate';
import { clock } from '../../../platform/clock';
import { notifications, type ShownNotification } from '../../../platform/notifications';
import { onForeground } from '../../../platform/onForeground';
import { isOpen } from '../medicines/dueStatus';
import { mayNotify } from '../permission/requestNotificationPermissions';
import { alertQueue } from './alertQueue';
import { earlyMarks, noticesOf } from './earlyDoses';
import { cancelSnoozeNotification } from './logDoseWithReminder';
import { isAlertEnabled } from './medicineAlerts';
import { applyReminderPreferences } from './reminderAlerts';
import { ringAfterRestart } from './ringAfterRestart';
import { syncMedicationNotifications, syncScheduledNotifications } from './syncAlerts';

/** The app has opened by then, and what the phone rang for before, it still rings for. */
const AFTER_START_MS = 2000;
const REFRESH_EVERY_MS = 6 * 3_600_000;
const ASK_AGAIN_MS = 15_000;

const ignore = () => {};

/** Android shows 50 notices of an app, on some phones 25, and drops every further one without a word: also a medicine's. */
const isOld = ({ shownAt }: ShownNotification) => clock.now().getTime() - shownAt > DAY_MS;

type Lists = {
  reminders?: Reminder[];
  preferences?: NotificationPreferences;
  medications?: Medication[];
  done?: DueDose[];
  /** The only ones of them that change what is planned. */
  early?: string;
};

/**
 * Where all answers stay away for a while, pages go on to show a dose as due that was taken. Nobody should have to leave the
 * app and come back to learn better. A page that has nothing to show yet says so, and would flicker.
 */
const askedUntilKnown = {
  refetchInterval: ({ state }: Pick<Query, 'state'>) =>
    state.data !== undefined && state.isInvalidated && ASK_AGAIN_MS,
};

/** Only what is done with: other news of a dose changes no alert. */
const doneQuery = (date: string) => ({
  ...dueMedicationsQuery(date),
  ...askedUntilKnown,
  select: ({ items }: { items: DueDose[] }) => items.filter((dose) => !isOpen(dose)),
});

/**
 * Keeps the member's lists open and tells the phone of every change, whatever screen it comes from; and now and then of
 * everything anew, since it plans only some days ahead and forgets its alarms when it is made to stop the app. Gives the
 * way to stop.
 */
export const keepAlertsInStep = (cache: QueryClient) => {
  const reminders = new QueryObserver(cache, remindersQuery());
  const preferences = new QueryObserver(cache, notificationPreferencesQuery());
  const medications = new QueryObserver(cache, { ...medicationsQuery(), ...askedUntilKnown });
  let day = localDateString();
  const done = new QueryObserver(cache, doneQuery(day));
  const observers = [reminders, preferences, medications, done] as const;
  let told: Lists = {};
  /**
   * An alarm is set for a moment: where the clocks have changed since, it is for the wrong one. A clock that was ahead has let the
   * next day's alarms ring already.
   */
  let lastRun: { at: number; offset: number } | null = null;

  const runAgainSoon = () => {
    lastRun = null;
  };

  const tellOfReminders = async (list: Reminder[], wishes: NotificationPreferences) => {
    // Allowed in the phone's settings, they must come at the member's return.
    if ((await notifications.permission()) !== 'granted') runAgainSoon();
    else await syncScheduledNotifications(applyReminderPreferences(list, wishes));
  };

  const followDay = () => {
    const today = localDateString();
    if (today === day) return;
    day = today;
    done.setOptions(doneQuery(day));
  };

  const tell = () => {
    followDay();
    const todays = done.getCurrentResult();
    const lists: Lists = {
      reminders: reminders.getCurrentResult().data,
      preferences: preferences.getCurrentResult().data,
      // Until it is known what is done with, a dose that was taken would get its alert back.
      medications: todays.isPending ? undefined : medications.getCurrentResult().data,
      done: todays.data,
      early: earlyMarks(todays.data ?? [], clock.now()),
    };
    const before = told;
    told = lists;
    // What hasn't been answered isn't empty.
    const hasNewReminders = lists.reminders !== before.reminders || lists.preferences !== before.preferences;
    if (hasNewReminders && lists.reminders && lists.preferences) {
      tellOfReminders(lists.reminders, lists.preferences).catch(runAgainSoon);
    }
    if (lists.done && lists.done !== before.done) {
      // Marked on another phone, or with only the answer lost, it may still have its snooze.
      for (const { medicationId, scheduledFor } of lists.done) {
        void cancelSnoozeNotification(medicationId, scheduledFor);
      }
      // Whoever finds it there later would think that the dose is still to be taken.
      alertQueue.removeShown(noticesOf(lists.done)).catch(ignore);
    }
    const hasNewDoses = lists.medications !== before.medications || lists.early !== before.early;
    if (hasNewDoses && lists.medications) {
      syncMedicationNotifications(lists.medications, lists.done).catch(runAgainSoon);
    }
  };

  const tellAnew = () => {
    told = {};
    tell();
  };

  const tellWhatWasSilent = async () => {
    const doses = cache.getQueryData(dueMedicationsQuery(day).queryKey)?.items;
    const list = medications.getCurrentResult().data;
    if (doses && list) await ringAfterRestart(list, doses);
  };

  /** At a start the lists have just been opened, and ask by themselves for what Today hasn't asked for already. */
  const refresh = async ({ isStart = false } = {}) => {
    const now = { at: clock.now().getTime(), offset: clock.offsetMinutes() };
    const since = lastRun ? now.at - lastRun.at : -1;
    if (since >= 0 && since < REFRESH_EVERY_MS && now.offset === lastRun?.offset) return;
    lastRun = now;
    alertQueue.removeShown(isOld).catch(ignore);
    tellAnew();
    const asked = isStart ? observers.filter((each) => each.getCurrentResult().isFetching) : observers;
    const answers = await Promise.all(asked.map((each) => each.refetch({ cancelRefetch: false })));
    if (answers.some(({ isError }) => isError)) runAgainSoon();
    else await tellWhatWasSilent().catch(runAgainSoon);
  };

  /** Entered on another phone, a medicine would be silent here, where nobody has been asked. */
  const askWhereOneRings = async () => {
    if (medications.getCurrentResult().data?.some(isAlertEnabled)) await mayNotify().catch(ignore);
  };

  let stops: (() => void)[] = [];
  const timer = setTimeout(() => {
    stops = [
      ...observers.map((each) => each.subscribe(tell)),
      onForeground(() => {
        followDay();
        // All of it may have changed on another phone.
        const answers = observers.map((each) => each.refetch({ cancelRefetch: false }));
        void Promise.all(answers).then(askWhereOneRings);
        void refresh();
      }),
      // What is planned already speaks another language.
      onTextsChange(tellAnew),
    ];
    void refresh({ isStart: true }).then(askWhereOneRings);
  }, AFTER_START_MS);
  return () => {
    clearTimeout(timer);
    for (const stop of stops) stop();
  };
};
