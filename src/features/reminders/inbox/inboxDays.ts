import type { NotificationItem } from '../../../api/reminders/notifications';
import { type TextKey, translate } from '../../../i18n/translate';
import { addDays } from '../../../lib/dates/calendarDates';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import { localDateString } from '../../../lib/dates/localDate';

type InboxDay = 'today' | 'yesterday' | 'earlier';

export const DAY_TITLES = {
  today: 'ui.today.notifications.groupToday',
  yesterday: 'ui.today.notifications.groupYesterday',
  earlier: 'ui.today.notifications.groupEarlier',
} satisfies Record<InboxDay, TextKey>;

const dayOf = (item: NotificationItem, today: string): InboxDay => {
  const date = localDateString(item.createdAt);
  if (date === today) return 'today';
  return date === addDays(today, -1) ? 'yesterday' : 'earlier';
};

/** In the order of the list, without days that have nothing. `today` is the phone's date. */
export const inboxDays = (items: readonly NotificationItem[], today: string) =>
  (['today', 'yesterday', 'earlier'] as const)
    .map((day) => ({ day, items: items.filter((item) => dayOf(item, today) === day) }))
    .filter((group) => group.items.length > 0);

export const stampOf = ({ createdAt }: NotificationItem, day: InboxDay) => {
  const time = formatTimeOfDay(createdAt);
  if (day === 'today') return time;
  if (day === 'yesterday') return translate('ui.today.notifications.stampYesterday', { time });
  return translate('ui.today.notifications.stampDate', { date: formatShortDate(createdAt), time });
};
