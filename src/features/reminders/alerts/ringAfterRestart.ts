import type { DueDose, Medication } from '../../../api/reminders/medications';
import { MINUTES_TO_TAKE_IT } from '../../../lib/reminders/timeToTake';
import { clock } from '../../../platform/clock';
import { keyValueStore } from '../../../platform/keyValueStore';
import { notifications } from '../../../platform/notifications';
import { uptime } from '../../../platform/uptime';
import { isOpen } from '../medicines/dueStatus';
import { scheduleSnoozeNotification } from './logDoseWithReminder';
import { isAlertEnabled } from './medicineAlerts';

/** How long the phone had been awake when this was last asked. After a restart it counts anew. */
const KEY = 'quvera.alerts.uptime';

/** Whoever has opened the app for this dose marks it first, and isn't disturbed. */
const RINGS_AFTER_MS = 60_000;

const mayStillBeTaken = (dose: DueDose, now: number) => {
  const late = now - Date.parse(dose.scheduledFor);
  return isOpen(dose) && late >= 0 && late <= MINUTES_TO_TAKE_IT * 60_000;
};

/** The phone still rings for it by itself. */
const isSnoozed = ({ snoozedUntil }: DueDose, now: number) =>
  !!snoozedUntil && Date.parse(snoozedUntil) > now;

/**
 * From a restart until it is unlocked a phone rings for nothing, and forgets what was due by then. Once after each restart it
 * rings for those of `doses` that may still be taken, unless they lie in its list: they came after it was unlocked.
 */
export const ringAfterRestart = async (
  medications: readonly Medication[],
  doses: readonly DueDose[],
): Promise<void> => {
  const awake = uptime();
  if (awake === null) return;
  if (awake < Number(await keyValueStore.get(KEY))) {
    const now = clock.now().getTime();
    const rung = new Set((await notifications.presented()).map(({ data }) => Object(data).medicationId));
    for (const dose of doses) {
      if (!mayStillBeTaken(dose, now) || isSnoozed(dose, now) || rung.has(dose.medicationId)) continue;
      const medication = medications.find(({ id }) => id === dose.medicationId);
      if (!medication || !isAlertEnabled(medication)) continue;
      await scheduleSnoozeNotification(medication, dose.scheduledFor, new Date(now + RINGS_AFTER_MS));
    }
  }
  await keyValueStore.set(KEY, String(awake));
};
