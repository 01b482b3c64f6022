import type { OnboardingProfile } from '../../../../api/account/onboarding';
import type { TrainingLevel } from '../../../../lib/account/assessmentOptions';

export type WizardListField =
  'goals' | 'allergens' | 'medicalConditions' | 'injuries' | 'preferredTrainingDays';

/** The level card the member picked: two of them train at the same level. */
export type FitnessLevelChoice = TrainingLevel | 'athlete';

/** The member's answers so far. What isn't answered is absent; option words stay English. */
export type OnboardingWizardState = Pick<OnboardingProfile, WizardListField> &
  Partial<Omit<OnboardingProfile, WizardListField | 'targetWeightKg' | 'healthDataSkippedAt'>> & {
    fitnessLevelChoice?: FitnessLevelChoice;
  };

export const INITIAL_WIZARD_STATE: OnboardingWizardState = {
  preferredTrainingDays: [],
  goals: [],
  allergens: [],
  medicalConditions: [],
  injuries: [],
};
