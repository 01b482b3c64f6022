import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';
import { ignoreNotFound } from '../http/errors';
import { path } from '../http/path';

export type NotificationItem = {
  id: string;
  kind: 'reminder' | 'workout' | 'nutrition' | 'coach' | 'billing' | 'system';
  title: string;
  body: string;
  createdAt: string;
  /** Empty while it is unread. */
  readAt?: string | null;
  /** The place in the app that it is about. */
  deepLink?: string | null;
};

export type NotificationPage = {
  items: NotificationItem[];
  /** None at the end. */
  nextCursor?: string | null;
  /** Of all the member's notifications, not of this page. */
  unreadCount: number;
};

export type NotificationCategory = 'workouts' | 'nutrition';

export const fetchNotifications = async ({
  filter,
  category,
  cursor,
  limit = 50,
}: {
  filter?: 'unread';
  category?: NotificationCategory;
  cursor?: string | null;
  limit?: number;
} = {}) =>
  (await apiClient.get<NotificationPage>('/notifications', { params: { filter, category, cursor, limit } }))
    .data;

export const markNotificationRead = async (notificationId: string) => {
  await apiClient.post(path`/notifications/${notificationId}/read`);
};

export const markAllNotificationsRead = async () => {
  await apiClient.post('/notifications/read-all');
};

export const dismissNotification = async (notificationId: string) => {
  await apiClient.post(path`/notifications/${notificationId}/dismiss`).catch(ignoreNotFound);
};

/** Begins the key of every list and count. */
export const NOTIFICATIONS_KEY = ['notifications'] as const;

/** Its `unreadCount` is what counts. */
export const notificationBadgeQuery = () =>
  queryOptions({
    queryKey: [...NOTIFICATIONS_KEY, 'badge'],
    queryFn: () => fetchNotifications({ filter: 'unread', limit: 1 }),
  });

export const recentNotificationsQuery = () =>
  queryOptions({
    queryKey: [...NOTIFICATIONS_KEY, 'recent'],
    queryFn: () => fetchNotifications({ limit: 20 }),
  });

export const notificationListQuery = (shown: 'all' | NotificationCategory) =>
  infiniteQueryOptions({
    queryKey: [...NOTIFICATIONS_KEY, shown],
    queryFn: ({ pageParam }) =>
      fetchNotifications({ category: shown === 'all' ? undefined : shown, cursor: pageParam }),
    initialPageParam: null as string | null,
    getNextPageParam: ({ nextCursor }) => nextCursor,
  });
