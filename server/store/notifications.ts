import type { NotificationPreferences } from '../../src/api/reminders/notificationPreferences';
import type { NotificationItem } from '../../src/api/reminders/notifications';
import type { Reminder } from '../../src/api/reminders/reminders';
import type { Sql } from './sql';

type Notification = Required<NotificationItem> & { memberId: string };
type NumberedNotification = Notification & { number: number };
type PushToken = { token: string; memberId: string; sessionId: string; platform: string };

export const notificationTables = (sql: Sql) => ({
  notifications: {
    ...sql.table<Notification>('notifications'),
    /** Newest first, those before a moment and number, all or the unread ones, of one kind or any. */
    page: sql.all<NumberedNotification>(`
      SELECT * FROM notifications
      WHERE member_id = ? AND (created_at, number) < (?, ?) AND (read_at IS NULL OR NOT ?)
        AND kind = coalesce(?, kind)
      ORDER BY created_at DESC, number DESC LIMIT ?`),
    unread: sql.first<{ count: number }>(
      'SELECT count(*) AS count FROM notifications WHERE member_id = ? AND read_at IS NULL',
    ),
  },
  notificationPreferences: sql.table<Omit<NotificationPreferences, 'masterEnabled'> & { memberId: string }>(
    'notification_preferences',
  ),
  reminders: sql.table<Required<Reminder> & { memberId: string }>('reminders'),
  weekReviews: sql.table<{ memberId: string; monday: string }>('week_reviews'),
  pushTokens: {
    ...sql.table<PushToken>('push_tokens'),
    /** Whoever has it: a phone that changes hands keeps its token. */
    free: sql.run('DELETE FROM push_tokens WHERE token = ?'),
  },
});
