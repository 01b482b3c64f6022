import { randomUUID } from 'node:crypto';
import type { NotificationItem } from '../../src/api/reminders/notifications';
import type { Services } from './services';

type Notice = Pick<NotificationItem, 'kind' | 'title' | 'body'> & { deepLink?: string };

/** Puts a notice into the member's inbox. No push service is connected, so phones stay silent. */
export const notify = ({ db, clock }: Services, memberId: string, notice: Notice) => {
  const id = randomUUID();
  db.notifications.insert({ id, memberId, createdAt: clock.now().toISOString(), ...notice });
  return id;
};
