import * as v from 'valibot';
import type {
  NotificationCategory,
  NotificationItem,
  NotificationPage,
} from '../../src/api/reminders/notifications';
import { area } from '../frame/area';
import { notFound } from '../frame/failures';
import { wholeNumber } from '../frame/schemas';

const KINDS = {
  workouts: 'workout',
  nutrition: 'nutrition',
} satisfies Record<NotificationCategory, NotificationItem['kind']>;

const query = v.object({
  filter: v.optional(v.literal('unread')),
  category: v.optional(v.picklist(['workouts', 'nutrition'])),
  cursor: v.optional(wholeNumber(0)),
  limit: v.optional(wholeNumber(1, 100), '50'),
});

export const notifications = area('/notifications', ({ get, post, member, db, clock }) => {
  get('/', { query }, ({ query: { filter, category, cursor = Number.MAX_SAFE_INTEGER, limit } }) => {
    const memberId = member().id;
    const kind = category ? KINDS[category] : null;
    // One more than asked for tells whether the next page has anything.
    const found = db.notifications.page(memberId, cursor, filter === 'unread', kind, limit + 1);
    const shown = found.slice(0, limit);
    return {
      items: shown.map(({ memberId: _, number, ...item }): NotificationItem => item),
      nextCursor: found.length > limit ? String(shown.at(-1)?.number) : null,
      unreadCount: db.notifications.unread(memberId)?.count ?? 0,
    } satisfies NotificationPage;
  });

  post('/:notificationId/read', ({ params }) => {
    const own = { id: params.notificationId, memberId: member().id };
    const found = db.notifications.find(own);
    if (!found) throw notFound();
    if (!found.readAt) db.notifications.update(own, { readAt: clock.now().toISOString() });
  });

  post('/read-all', () => {
    db.notifications.update({ memberId: member().id, readAt: null }, { readAt: clock.now().toISOString() });
  });

  post('/:notificationId/dismiss', ({ params }) => {
    if (!db.notifications.remove({ id: params.notificationId, memberId: member().id })) throw notFound();
  });
});
