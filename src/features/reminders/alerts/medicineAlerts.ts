import type { DueDose, Medication } from '../../../api/reminders/medications';
import { translate } from '../../../i18n/translate';
import { DAY_MS } from '../../../lib/dates/calendarDates';
import { lockScreenBody, lockScreenCopy } from '../../../lib/reminders/medicationCopy';
import type { LocalNotification, NotificationChannel } from '../../../platform/notifications';
import { type Alert, alertsFor } from './alert';
import { dosesOfToday } from './earlyDoses';
import type { TimeOfDay } from './planSchedule';

export const MEDICATION_KIND = 'medication';
export const SNOOZE_KIND = 'medication-snooze';

/** The page of today's doses, for a tap that doesn't say which one it is about. */
const DEEP_LINK = '/medicine/due';
const VIBRATION = [0, 250, 250, 250];
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];

const SOUND_AND_VIBRATION = 'medicine';
const SOUND_ONLY = 'medicine-sound';
const VIBRATION_ONLY = 'medicine-vibration';

/** Each rings or shakes whatever an alert asks for. The phone's common one also has what a member may want to switch off. */
export const medicineChannels = (): NotificationChannel[] => {
  const name = translate('ui.more.reminders.medicine');
  return [
    { id: SOUND_AND_VIBRATION, name, importance: 'high', vibration: VIBRATION },
    {
      id: SOUND_ONLY,
      name: `${name} · ${translate('ui.more.medicationForm.soundTitle')}`,
      importance: 'high',
    },
    {
      id: VIBRATION_ONLY,
      name: `${name} · ${translate('ui.more.medicationForm.vibrationTitle')}`,
      importance: 'high',
      isSilent: true,
      vibration: VIBRATION,
    },
  ];
};

const channelOf = ({ soundEnabled, vibrationEnabled }: Medication) => {
  if (soundEnabled === vibrationEnabled) return SOUND_AND_VIBRATION;
  return soundEnabled ? SOUND_ONLY : VIBRATION_ONLY;
};

const contentOf = (medication: Medication) => {
  const { name, detailedPreview, soundEnabled: sound, vibrationEnabled } = medication;
  const copy = lockScreenCopy(detailedPreview, name);
  return {
    title: copy.title,
    body: lockScreenBody(copy),
    sound,
    ...(vibrationEnabled && { vibration: VIBRATION }),
    channel: channelOf(medication),
  } satisfies Partial<LocalNotification>;
};

const timeOfDay = (text: string): TimeOfDay[] => {
  const [, hour, minute] = /^([01]?\d|2[0-3]):([0-5]\d)$/.exec(text) ?? [];
  return hour ? [{ hour: Number(hour), minute: Number(minute) }] : [];
};

/**
 * For how many days ahead a phone is told of single doses, for a member who never opens the app again: half a year, since
 * newer phones silence an app that hasn't been opened for some three months.
 */
const REACH_DAYS = 182;
/** Of the 500 alerts that a phone keeps for an app. The others are for reminders. */
const MOST_ALERTS = 350;
const TWO_MONTHS_MS = 60 * DAY_MS;

const nextTime = ({ when }: Alert) => (when instanceof Date ? when.getTime() : 0);
const weekdayOf = ({ when }: Alert) => (when instanceof Date ? when.getDay() : when.weekday);

type Wish = {
  alerts: Alert[];
  /** What the phone is told where it has no room for these. */
  otherwise: Alert[];
  wrongFrom: number;
};

/** For one time on one day of the week: `endless` is the same without an end. */
const wishesFor = (alerts: Alert[], endless: Alert[]): Wish[] => {
  const rhythm = endless.filter(({ when }) => !(when instanceof Date));
  if (rhythm.length) return [{ alerts, otherwise: rhythm, wrongFrom: Math.max(...alerts.map(nextTime)) }];
  // What returns each week would ring before the course begins. To miss a dose is worse than to hear of one too many.
  return alerts.map((alert) => ({
    alerts: [alert],
    otherwise: [],
    wrongFrom: nextTime(alert) - TWO_MONTHS_MS,
  }));
};

/** Gives the room to what would go wrong first: a course that finds none left rings each week, and so past its end. */
const thatFit = (wishes: Wish[]): Alert[] => {
  const placesMore = ({ alerts, otherwise }: Wish) => Math.max(0, alerts.length - otherwise.length);
  let room = MOST_ALERTS - wishes.reduce((sum, wish) => sum + wish.alerts.length - placesMore(wish), 0);
  return wishes
    .sort((one, other) => one.wrongFrom - other.wrongFrom)
    .flatMap((wish) => {
      const more = placesMore(wish);
      if (more > Math.max(0, room)) return wish.otherwise;
      room -= more;
      return wish.alerts;
    });
};

/** Whether the phone rings for a medicine. Older records say nothing about `pushEnabled`. */
export const isAlertEnabled = ({ isActive, pushEnabled }: Medication) => isActive && pushEnabled !== false;

/** What a member will hear of their medicines: an alert for each dose but those of today that must stay `silent`. */
export const medicineAlerts = (
  medications: Medication[],
  now: Date,
  silent: readonly DueDose[] = [],
): Alert[] => {
  const isSilent = dosesOfToday(silent, now);
  const wishes = medications.filter(isAlertEnabled).flatMap((medication) => {
    const { id, scheduleTimes, repeatMode, startDate, endDate } = medication;
    const isOnce = repeatMode === 'once';
    const daysOfWeek = isOnce ? EVERY_DAY : medication.daysOfWeek;
    const content = contentOf(medication);
    const alertsUntil = (end: string | null | undefined, time: TimeOfDay) =>
      alertsFor(
        `medicine/${id}`,
        { startDate, endDate: end, daysOfWeek, times: [time] },
        now,
        (text) => ({
          ...content,
          data: { kind: MEDICATION_KIND, medicationId: id, time: text, deepLink: DEEP_LINK },
        }),
        { windowDays: REACH_DAYS, isSilentToday: () => isSilent(id, time) },
      );
    return scheduleTimes.flatMap(timeOfDay).flatMap((time) => {
      const [alerts, endless] = [alertsUntil(isOnce ? startDate : endDate, time), alertsUntil(null, time)];
      return daysOfWeek.flatMap((weekday) => {
        const isThen = (alert: Alert) => weekdayOf(alert) === weekday;
        return wishesFor(alerts.filter(isThen), endless.filter(isThen));
      });
    });
  });
  // Where the phone has no room for all, the next days come first.
  return thatFit(wishes).sort((one, other) => nextTime(one) - nextTime(other));
};

const snoozesOf = (medicationId: string) => `snooze/${medicationId}/`;

/** A dose goes by its date and time: its text also says where the clocks stood, which a flight changes. */
export const snoozeId = (medicationId: string, scheduledFor: string) =>
  snoozesOf(medicationId) + scheduledFor.slice(0, 16);

/** Knows the alerts of snoozed doses by their ids. */
export const isSnoozeOf = (medications: readonly Medication[]) => {
  const starts = medications.map(({ id }) => snoozesOf(id));
  return (alertId: string) => starts.some((start) => alertId.startsWith(start));
};

export const snoozeAlert = (medication: Medication, scheduledFor: string, at: Date): Alert => ({
  ...contentOf(medication),
  id: snoozeId(medication.id, scheduledFor),
  data: { kind: SNOOZE_KIND, medicationId: medication.id, scheduledFor, deepLink: DEEP_LINK },
  when: at,
});
