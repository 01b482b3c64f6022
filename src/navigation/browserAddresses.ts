import type { Addresses } from './addresses';
import type { SignInRoutes } from './routes';
import { tabAddresses } from './tabAddresses';

const signIn: Addresses<SignInRoutes> = {
  Splash: '',
  Login: 'login',
  Signup: 'sign-up',
  // Their one-time tokens must not stay in a history or travel with a copied address.
  TwoFactorChallenge: null,
  ResetPassword: null,
  ForgotPassword: 'forgot-password',
};

export const browserAddresses = {
  signIn,
  // No addresses: the answers so far decide where the questions go on.
  onboarding: {},
  tabs: tabAddresses,
};
