import { randomUUID } from 'node:crypto';
import type { NotificationItem } from '../../src/api/reminders/notifications';
import type { Services } from './services';

type Notice = Pick<NotificationItem, 'kind' | 'title' | 'body'> & { deepLink?: string };

/**
 * Puts a notice into the member's inbox, at the place of the moment it is about: what happened while nobody asked is
 * written down later. No push service is connected, so phones stay silent.
 */
export const notify = (
  { db, clock }: Pick<Services, 'db' | 'clock'>,
  memberId: string,
  notice: Notice,
  happenedAt = clock.now(),
) => {
  const id = randomUUID();
  db.notifications.insert({ id, memberId, createdAt: happenedAt.toISOString(), ...notice });
  return id;
};
