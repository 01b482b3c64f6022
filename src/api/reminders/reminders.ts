import { queryOptions } from '@tanstack/react-query';
import { deleteAndConfirm } from '../deleteAndConfirm';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type ReminderCategory = 'workout' | 'meal' | 'water' | 'measurement' | 'general';

export type Reminder = {
  id: string;
  category: ReminderCategory;
  label: string;
  /** Local time. */
  hour: number;
  minute: number;
  /** 0 is Sunday. */
  daysOfWeek: number[];
  playSound: boolean;
  isEnabled: boolean;
  /** The first ten characters are the local date, also of the end. */
  startDate?: string | null;
  endDate?: string | null;
};

export type NewReminder = Omit<Reminder, 'id'>;

export const fetchReminders = async () =>
  (await apiClient.get<{ items: Reminder[] }>('/reminders')).data.items;

export const createReminder = async (reminder: NewReminder) =>
  (await apiClient.post<Reminder>('/reminders', reminder)).data;

export const updateReminder = async (reminderId: string, change: Partial<NewReminder>) =>
  (await apiClient.patch<Reminder>(path`/reminders/${reminderId}`, change)).data;

export const deleteReminder = (reminderId: string) =>
  deleteAndConfirm(fetchReminders, path`/reminders/${reminderId}`, reminderId);

export const remindersQuery = () => queryOptions({ queryKey: ['reminders'], queryFn: fetchReminders });
