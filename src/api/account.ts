import type { User } from './auth';
import { apiClient } from './http/client';

export type ProfileChanges = Partial<
  Pick<
    User,
    | 'fullName'
    | 'phone'
    | 'countryCode'
    | 'languagePreference'
    | 'accentColor'
    | 'unitPreferences'
    | 'unitSystem'
    | 'notificationsEnabled'
  >
>;

export const updateProfile = async (changes: ProfileChanges) =>
  (
    await apiClient.patch<{ user: User }>('/users/me', {
      ...changes,
      fullName: changes.fullName?.trim() || undefined,
      phone: changes.phone?.trim() || undefined,
    })
  ).data.user;

/** Ends every session of the member, this one too. */
export const changePassword = async (passwords: { currentPassword: string; newPassword: string }) => {
  await apiClient.patch('/users/me/password', passwords);
};

export const deleteAccount = async (data: { password: string }): Promise<void> => {
  await apiClient.delete('/users/me', { body: data });
};
