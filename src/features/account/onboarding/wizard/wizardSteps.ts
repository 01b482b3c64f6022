import type { OnboardingRouteName } from '../../../../navigation/routes';

export const ONBOARDING_PROGRESS_STEPS: readonly OnboardingRouteName[] = [
  'AboutYou',
  'Schedule',
  'Goals',
  'TrainingLevel',
  'Equipment',
  'FoodDiet',
  'Safety',
  'AssessmentSummary',
];

/** Counted from 1; a page beside the counted steps has 0. */
export const onboardingStep = (route: OnboardingRouteName) => ({
  step: ONBOARDING_PROGRESS_STEPS.indexOf(route) + 1,
  total: ONBOARDING_PROGRESS_STEPS.length,
});

export const stepBefore = (route: OnboardingRouteName): OnboardingRouteName | undefined =>
  route === 'HealthDataSkip' ? 'Safety' : ONBOARDING_PROGRESS_STEPS[onboardingStep(route).step - 2];

export const stepAfter = (route: OnboardingRouteName): OnboardingRouteName => {
  const { step } = onboardingStep(route);
  return (step && ONBOARDING_PROGRESS_STEPS[step]) || 'AssessmentSummary';
};

/** Nobody comes back straight to the summary: health answers and their consent are seen again before it. */
export const resumePointFor = (opened: OnboardingRouteName): OnboardingRouteName =>
  opened === 'AssessmentSummary' ? 'Safety' : opened;
