import {
  findFocusedRoute,
  getPathFromState,
  getStateFromPath,
  type LinkingOptions,
} from '@react-navigation/native';
import { Platform } from 'react-native';
import type { RootRoutes } from './routes';

/** Gives the browser's back button, its history and a reload something to work with. */
export const browserAddresses: LinkingOptions<RootRoutes> = {
  enabled: Platform.OS === 'web',
  prefixes: [],
  config: {
    screens: {
      Splash: '',
      Login: 'login',
      Signup: 'sign-up',
      TwoFactorChallenge: 'two-factor',
      ForgotPassword: 'forgot-password',
      ResetPassword: 'reset-password',
      Onboarding: 'onboarding',
      Today: 'today',
      Train: 'train',
      Fuel: 'food',
      Recover: 'recovery',
      More: 'more',
    },
  },
  // The parameters hold one-time tokens, which must not stay in a history or travel with a copied address.
  getPathFromState: (state, options) => getPathFromState(state, options).replace(/\?.*/, ''),
  getStateFromPath: (path, options) => {
    const state = getStateFromPath(path, options);
    const opened = state && findFocusedRoute(state)?.name;
    // These can't be opened without their token, and that of a reset link is taken by the link capture.
    return opened === 'TwoFactorChallenge' || opened === 'ResetPassword' ? undefined : state;
  },
};
