import * as v from 'valibot';
import type {
  NotificationCategory,
  NotificationItem,
  NotificationPage,
} from '../../src/api/reminders/notifications';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { oneOf, queryInteger, text } from '../frame/schemas';
import { catchUp } from './catchUp';

const KINDS = {
  workouts: 'workout',
  nutrition: 'nutrition',
} satisfies Record<NotificationCategory, NotificationItem['kind']>;

type Cursor = { createdAt: string; number: number };

/** Names the place of the last notice shown, not the notice: the member may dismiss it before the next page. */
const toCursor = ({ createdAt, number }: Cursor) => `${createdAt}_${number}`;
const cursor = v.pipe(
  text(60),
  v.regex(/^[\d:.TZ-]+_\d{1,15}$/),
  v.transform((written): Cursor => {
    const [createdAt = '', number] = written.split('_');
    return { createdAt, number: Number(number) };
  }),
);
/** Later than any. */
const START: Cursor = { createdAt: '9999', number: 0 };

const query = v.object({
  filter: v.optional(v.literal('unread')),
  category: v.optional(oneOf<NotificationCategory>()(['workouts', 'nutrition'])),
  cursor: v.optional(cursor),
  limit: v.optional(queryInteger(1, 100), '50'),
});

export const notifications = area('/notifications', (tools) => {
  const { get, post, member, db, clock } = tools;

  get('/', { query }, ({ query: { filter, category, cursor: { createdAt, number } = START, limit } }) => {
    const memberId = member().id;
    catchUp(tools, memberId);
    const kind = category ? KINDS[category] : null;
    // One more than asked for tells whether the next page has anything.
    const found = db.notifications.page(memberId, createdAt, number, filter === 'unread', kind, limit + 1);
    const shown = found.slice(0, limit);
    const last = shown.at(-1);
    return {
      items: shown.map(({ memberId: _, number, ...item }): NotificationItem => item),
      nextCursor: last && found.length > limit ? toCursor(last) : null,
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
