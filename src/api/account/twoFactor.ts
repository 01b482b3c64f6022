import { apiClient } from '../http/client';

/** The secret is typed in by hand where the picture can't be scanned. */
export type TwoFactorSetup = { secret: string; qrCodeDataUrl: string };

export const setupTwoFactor = async (data: { password: string }) =>
  (await apiClient.post<TwoFactorSetup>('/users/me/2fa/setup', data)).data;

/** The recovery codes are given this once, or again for the `key` of a request whose answer was lost. */
export const enableTwoFactor = async ({ code, key }: { code: string; key?: string }) =>
  (
    await apiClient.postOnce<{ recoveryCodes: string[] }>(
      '/users/me/2fa/enable',
      { code: code.trim() },
      { key },
    )
  ).data;

export const disableTwoFactor = async (data: { password: string }) => {
  await apiClient.post('/users/me/2fa/disable', data);
};
