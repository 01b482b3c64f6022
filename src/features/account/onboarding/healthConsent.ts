import { needsHealthConsent } from '../../../lib/account/assessmentOptions';
import type { OnboardingWizardState } from './wizard/wizardState';

/** Health answers only go on with consent; "None" and "Prefer not to say" tell nothing that needs it. */
export const consentMissing = (state: OnboardingWizardState) =>
  needsHealthConsent(state) && state.healthDataConsent !== true;

/** What going on with the health answers records. A tick that nothing called for isn't kept as a consent. */
export const consentFor = (state: OnboardingWizardState): Partial<OnboardingWizardState> => ({
  healthDataSkipped: false,
  healthDataConsent: needsHealthConsent(state) ? true : undefined,
});

/** What going on without health answers records. */
export const NO_HEALTH_DATA: Partial<OnboardingWizardState> = {
  medicalConditions: [],
  injuries: [],
  healthDataSkipped: true,
  healthDataConsent: false,
};
