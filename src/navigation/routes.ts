import type { NavigatorScreenParams } from '@react-navigation/native';
import type { TabName, TabStacks } from './tabRoutes';

export type SignInRoutes = {
  Splash: undefined;
  Login: undefined;
  Signup: undefined;
  TwoFactorChallenge: { twoFactorToken: string };
  ForgotPassword: undefined;
  ResetPassword: { token: string };
};

/** In the order of the wizard. */
export type OnboardingRoutes = {
  AboutYou: undefined;
  Schedule: undefined;
  Goals: undefined;
  TrainingLevel: undefined;
  Equipment: undefined;
  FoodDiet: undefined;
  Safety: undefined;
  HealthDataSkip: undefined;
  AssessmentSummary: undefined;
  PlanGenerating: undefined;
};
export type OnboardingRouteName = keyof OnboardingRoutes;

export type MainTabRoutes = { [Tab in TabName]: NavigatorScreenParams<TabStacks[Tab]> | undefined };

/** The container holds one of the three at a time. */
export type RootRoutes = SignInRoutes & OnboardingRoutes & MainTabRoutes;
