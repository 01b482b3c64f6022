import type { DueDose, Medication } from '../../../api/reminders/medications';
import { translate } from '../../../i18n/translate';
import { lockScreenBody, lockScreenCopy } from '../../../lib/reminders/medicationCopy';
import type { LocalNotification, NotificationChannel } from '../../../platform/notifications';
import { type Alert, alertsFor } from './alert';
import { DAYS_AHEAD, earlyDoses, withoutToday } from './earlyDoses';
import type { Schedule, TimeOfDay } from './planSchedule';

export const MEDICATION_KIND = 'medication';
export const SNOOZE_KIND = 'medication-snooze';

/** The page of today's doses, for a tap that doesn't say which one it is about. */
const DEEP_LINK = '/medicine/due';
const VIBRATION = [0, 250, 250, 250];
const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];

const SOUND_ONLY = 'medicine-sound';
const VIBRATION_ONLY = 'medicine-vibration';

/** The phone's common channel rings and shakes, whatever an alert asks for. */
export const medicineChannels = (): NotificationChannel[] => [
  { id: SOUND_ONLY, name: translate('ui.more.medicationForm.soundTitle'), importance: 'high' },
  {
    id: VIBRATION_ONLY,
    name: translate('ui.more.medicationForm.vibrationTitle'),
    importance: 'high',
    isSilent: true,
    vibration: VIBRATION,
  },
];

const contentOf = (medication: Medication) => {
  const { name, detailedPreview, soundEnabled: sound, vibrationEnabled } = medication;
  const copy = lockScreenCopy(detailedPreview, name);
  return {
    title: copy.title,
    body: lockScreenBody(copy),
    sound,
    ...(vibrationEnabled && { vibration: VIBRATION }),
    ...(sound !== vibrationEnabled && { channel: sound ? SOUND_ONLY : VIBRATION_ONLY }),
  } satisfies Partial<LocalNotification>;
};

const timeOfDay = (text: string): TimeOfDay[] => {
  const [, hour, minute] = /^([01]?\d|2[0-3]):([0-5]\d)$/.exec(text) ?? [];
  return hour ? [{ hour: Number(hour), minute: Number(minute) }] : [];
};

/** One alert for each dose but those of today that are `done` before their time. */
export const medicineAlerts = (
  medications: Medication[],
  now: Date,
  done: readonly DueDose[] = [],
): Alert[] => {
  const early = earlyDoses(done, now);
  const plans = medications
    // Older records say nothing about it.
    .filter(({ isActive, pushEnabled }) => isActive && pushEnabled !== false)
    .map((medication) => {
      const { id, scheduleTimes, repeatMode, startDate, endDate, daysOfWeek } = medication;
      const dates =
        repeatMode === 'once'
          ? { startDate, endDate: startDate, daysOfWeek: EVERY_DAY }
          : { startDate, endDate, daysOfWeek };
      const times = scheduleTimes.flatMap(timeOfDay);
      const usual = { ...dates, times: times.filter((time) => !early.has(id, time)) };
      const { others, sameWeekday } = withoutToday(
        { ...dates, times: times.filter((time) => early.has(id, time)) },
        now,
      );
      const alerts = (schedule: Schedule, windowDays?: number) =>
        alertsFor(
          `medicine/${id}`,
          schedule,
          now,
          (time) => ({
            ...contentOf(medication),
            data: { kind: MEDICATION_KIND, medicationId: id, time, deepLink: DEEP_LINK },
          }),
          windowDays,
        );
      return { next: [...alerts(usual), ...alerts(others)], later: alerts(sameWeekday, DAYS_AHEAD) };
    });
  // Where the phone has no room for all, the next days come first.
  return [...plans.flatMap(({ next }) => next), ...plans.flatMap(({ later }) => later)];
};

/** A dose goes by its date and time: its text also says where the clocks stood, which a flight changes. */
export const snoozeId = (medicationId: string, scheduledFor: string) =>
  `snooze/${medicationId}/${scheduledFor.slice(0, 16)}`;

export const snoozeAlert = (medication: Medication, scheduledFor: string, at: Date): Alert => ({
  ...contentOf(medication),
  id: snoozeId(medication.id, scheduledFor),
  data: { kind: SNOOZE_KIND, medicationId: medication.id, scheduledFor, deepLink: DEEP_LINK },
  when: at,
});
