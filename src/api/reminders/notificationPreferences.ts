import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../http/client';

export type NotificationPreferences = {
  masterEnabled: boolean;
  workoutReminders: boolean;
  mealReminders: boolean;
  hydrationReminders: boolean;
  coachMessages: boolean;
  billing: boolean;
  marketing: boolean;
  /** 24-hour times, "22:00"; both set or both null. */
  quietHoursStart: string | null;
  quietHoursEnd: string | null;
  /** Notifications a day; null for no limit. */
  frequencyCap: 3 | 5 | 10 | 20 | null;
};

export const fetchNotificationPreferences = async () =>
  (await apiClient.get<NotificationPreferences>('/users/me/notification-preferences')).data;

export const updateNotificationPreferences = async (changes: Partial<NotificationPreferences>) =>
  (await apiClient.patch<NotificationPreferences>('/users/me/notification-preferences', changes)).data;

export const notificationPreferencesQuery = () =>
  queryOptions({ queryKey: ['notification-preferences'], queryFn: fetchNotificationPreferences });
