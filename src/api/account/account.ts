import { apiClient } from '../http/client';
import type { User } from './auth';

export type ProfileChanges = Partial<
  Pick<
    User,
    | 'fullName'
    | 'countryCode'
    | 'languagePreference'
    | 'accentColor'
    | 'unitPreferences'
    | 'unitSystem'
    | 'notificationsEnabled'
  >
> & {
  /** Null takes it out. */
  phone?: string | null;
};

export const updateProfile = async (changes: ProfileChanges) =>
  (
    await apiClient.patch<{ user: User }>('/users/me', {
      ...changes,
      fullName: changes.fullName?.trim() || undefined,
      phone: changes.phone === null ? null : changes.phone?.trim() || undefined,
    })
  ).data.user;

/** Ends every session of the member, this one too. */
export const changePassword = async (passwords: { currentPassword: string; newPassword: string }) => {
  await apiClient.patchOnce('/users/me/password', passwords);
};

export const deleteAccount = async (data: { password: string }): Promise<void> => {
  const { status } = await apiClient.delete('/users/me', { body: data });
  // Much is erased for good after it, and a hotel's network may answer anything with 200.
  if (status !== 204) throw new Error(`A deletion answered with ${status}`);
};

/** Those of them whose accounts were deleted. Needs no session, which would have gone with the account. */
export const fetchDeletedMembers = async (memberIds: string[]) =>
  (
    await apiClient.post<{ deleted: string[] }>(
      '/auth/deleted-members',
      { memberIds },
      // Asked while the member still waits for the deletion itself; there will be other occasions.
      { timeout: 6000 },
    )
  ).data.deleted;
