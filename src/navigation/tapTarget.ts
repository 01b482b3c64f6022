import type { NavigationAction } from '@react-navigation/native';
import { todayAtIso } from '../lib/dates/clockTimes';
import type { NotificationTap } from '../platform/notificationTaps';
import { deepLinkFromPushData, openNotificationDeepLink } from './deepLinks';
import { openInTab } from './openInTab';
import type { MoreRoutes } from './tabRoutes';

/** What a tapped notification asks for: one dose of a medicine, or a link into the app. */
export type TapTarget = { occurrence: MoreRoutes['MedicineOccurrence'] } | { deepLink: string };

/**
 * Local notices name only the dose's clock time. The one of 23:30, tapped after midnight, means the dose of
 * the evening before: the last such time that had come when the notice appeared.
 */
const doseTime = (clockTime: string, deliveredAt: number | null, now: Date): string | null => {
  const sameDay = todayAtIso(clockTime, new Date(deliveredAt ?? now));
  if (!sameDay || deliveredAt === null || Date.parse(sameDay) <= deliveredAt) return sameDay;
  const dose = new Date(sameDay);
  dose.setDate(dose.getDate() - 1);
  return dose.toISOString();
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
