export type SignInRoutes = {
  Splash: undefined;
  Login: undefined;
  Signup: undefined;
  TwoFactorChallenge: { twoFactorToken: string };
  ForgotPassword: undefined;
  ResetPassword: { token: string };
};

export type OnboardingRoutes = { Onboarding: undefined };

export type MainTabRoutes = {
  Today: undefined;
  Train: undefined;
  Fuel: undefined;
  Recover: undefined;
  More: undefined;
};

/** The container holds one of the three at a time. */
export type RootRoutes = SignInRoutes & OnboardingRoutes & MainTabRoutes;
