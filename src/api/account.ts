import type { User } from './auth';
import { apiClient } from './http/client';
import { PATIENCE } from './http/patience';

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

/** `deletionId` is a new one for each try: by it the phone can ask what became of this one. */
export const deleteAccount = async (data: { password: string }, deletionId: string): Promise<void> => {
  await apiClient.delete('/users/me', {
    ...PATIENCE,
    body: data,
    headers: { 'X-Deletion-Id': deletionId },
  });
};

/** Needs no session. A deletion that hasn't happened by now never will. */
export const fetchDeletionOutcome = async (deletionId: string) =>
  (
    await apiClient.post<{ deleted: boolean }>(
      '/auth/deletion-outcome',
      { deletionId },
      // Asked while the member still waits for the deletion itself; there will be other occasions.
      { timeout: 6000 },
    )
  ).data.deleted;
