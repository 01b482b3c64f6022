import type { NavigationAction } from '@react-navigation/native';
import { todayAtIso } from '../lib/dates/clockTimes';
import type { NotificationTap } from '../platform/notificationTaps';
import { deepLinkFromPushData, openNotificationDeepLink } from './deepLinks';
import { openInTab } from './openInTab';
import type { MoreRoutes } from './tabRoutes';

/** What a tapped notification asks for: one dose of a medicine, or a link into the app. */
export type TapTarget = { occurrence: MoreRoutes['MedicineOccurrence'] } | { deepLink: string };

/**
 * Local notices name only the dose's clock time. They mean the dose nearest to when they appeared: that of 23:30 appears
 * after midnight on a slow phone, and after a flight all come by the clock of before.
 */
const doseTime = (clockTime: string, deliveredAt: number | null, now: Date): string | null => {
  if (deliveredAt === null) return todayAtIso(clockTime, now);
  const distance = (dose: string) => Math.abs(Date.parse(dose) - deliveredAt);
  const doses = [0, -1, 1].flatMap((days) => {
    const day = new Date(deliveredAt);
    day.setDate(day.getDate() + days);
    return todayAtIso(clockTime, day) ?? [];
  });
  return doses.sort((one, other) => distance(one) - distance(other))[0] ?? null;
};

const occurrenceOf = ({ data, deliveredAt }: NotificationTap, now: Date) => {
  const { kind, medicationId, scheduledFor, time } = (data ?? {}) as Record<string, unknown>;
  if (!String(kind ?? '').startsWith('medication')) return null;
  if (typeof medicationId !== 'string' || !medicationId) return null;
  const due =
    typeof scheduledFor === 'string'
      ? scheduledFor
      : typeof time === 'string' && doseTime(time, deliveredAt, now);
  return due ? { medicationId, scheduledFor: due } : null;
};

/** Null for a notification that only brings the app forward. */
export const tapTarget = (tap: NotificationTap, now: Date): TapTarget | null => {
  const occurrence = occurrenceOf(tap, now);
  if (occurrence) return { occurrence };
  const deepLink = deepLinkFromPushData(tap.data);
  return deepLink ? { deepLink } : null;
};

export const openTapTarget = (
  navigation: { dispatch(action: NavigationAction): void },
  target: TapTarget,
) => {
  if ('deepLink' in target) openNotificationDeepLink(navigation, target.deepLink);
  else navigation.dispatch(openInTab('More', 'MedicineOccurrence', target.occurrence));
};
