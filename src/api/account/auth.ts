import type { LanguageCode } from '../../i18n/translate';
import { apiClient, type RequestOptions } from '../http/client';
import type { AuthTokens } from '../http/tokens';

const SIGN_IN: RequestOptions = { signsIn: true };

export type UnitPreferences = {
  weight?: 'kg' | 'lb';
  height?: 'cm' | 'ft';
  distance?: 'km' | 'mi';
  temperature?: 'C' | 'F';
  water?: 'ml' | 'oz';
};

export type User = {
  id: string;
  email: string;
  fullName: string;
  phone?: string;
  /** Two letters. */
  countryCode?: string;
  createdAt: string;
  languagePreference?: LanguageCode;
  accentColor?: 'mint' | 'blue' | 'neon' | 'terracotta';
  unitPreferences?: UnitPreferences;
  /** Decides the units that unitPreferences leaves open. */
  unitSystem?: 'metric' | 'imperial';
  /** Only false counts as off. */
  notificationsEnabled?: boolean;
  twoFactorEnabled: boolean;
  referralCode: string;
};

export type Profile = { user: User; onboardingCompleted: boolean };
export type SignedInResponse = Profile & { tokens: AuthTokens; twoFactorRequired?: false };
export type AuthResponse = SignedInResponse | { twoFactorRequired: true; twoFactorToken: string };

export type Credentials = { email: string; password: string };
export type SignupData = Credentials & {
  fullName: string;
  referralCode?: string;
  acquisitionContext?: string | null;
};

export const fetchMe = async (options?: Pick<RequestOptions, 'signal'>) =>
  (await apiClient.get<Profile>('/users/me', options)).data;

export const loginRequest = async ({ email, password }: Credentials) =>
  (await apiClient.post<AuthResponse>('/auth/login', { email, password }, SIGN_IN)).data;

export const signupRequest = async ({
  fullName,
  email,
  password,
  referralCode,
  acquisitionContext,
}: SignupData) =>
  (
    await apiClient.post<SignedInResponse>(
      '/auth/signup',
      {
        fullName,
        email,
        password,
        referralCode: referralCode?.trim() || undefined,
        acquisitionContext: acquisitionContext || undefined,
      },
      SIGN_IN,
    )
  ).data;

export const verifyTwoFactorLoginRequest = async (data: { twoFactorToken: string; code: string }) =>
  (
    await apiClient.post<SignedInResponse>(
      '/auth/2fa/verify',
      { twoFactorToken: data.twoFactorToken, code: data.code.trim() },
      SIGN_IN,
    )
  ).data;

/** `emailSent` says whether mail can go out at all, never whether the address is known. */
export const forgotPasswordRequest = async (email: string) =>
  (await apiClient.post<{ emailSent: boolean }>('/auth/forgot-password', { email: email.trim() })).data;

export const resetPasswordRequest = async (data: { token: string; newPassword: string }): Promise<void> => {
  await apiClient.post('/auth/reset-password', { token: data.token, newPassword: data.newPassword });
};

export const logoutRequest = (refreshToken: string) => apiClient.post('/auth/logout', { refreshToken });
