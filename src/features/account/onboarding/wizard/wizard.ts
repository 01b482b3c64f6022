import { trackClientEvent } from '../../../../api/account/clientEvents';
import { type OnboardingProfile, submitOnboarding } from '../../../../api/account/onboarding';
import { EXCLUSIVE_CONDITIONS } from '../../../../lib/account/assessmentOptions';
import { toggled } from '../../../../lib/toggled';
import type { OnboardingRouteName } from '../../../../navigation/routes';
import { createListeners } from '../../../../platform/createListeners';
import { possibleHeight, possibleWeight } from '../measures/bodyMeasures';
import type { WizardDraft } from './wizardDraft';
import { INITIAL_WIZARD_STATE, type OnboardingWizardState, type WizardListField } from './wizardState';
import { ONBOARDING_PROGRESS_STEPS } from './wizardSteps';

type Wizard = {
  state: OnboardingWizardState;
  /** Where the wizard opens the next time the app starts. */
  resumeRouteName: OnboardingRouteName;
  /** Once the draft has been read, or couldn't be. */
  isHydrated: boolean;
  isSubmitting: boolean;
};

type StoredDraft = { state?: Partial<OnboardingWizardState>; lastScreen: unknown };

const assessmentOf = (state: OnboardingWizardState): Partial<OnboardingProfile> => ({
  gender: state.gender,
  age: state.age,
  dateOfBirth: state.dateOfBirth,
  // The app may have been closed while they were being typed, and opened again at a later step.
  weightKg: possibleWeight(state.weightKg),
  heightCm: possibleHeight(state.heightCm),
  goals: state.goals,
  trainingLevel: state.trainingLevel,
  dietType: state.dietType,
  allergens: state.allergens.filter((allergen) => allergen !== 'None'),
  medicalConditions: state.medicalConditions.filter((condition) => !EXCLUSIVE_CONDITIONS.includes(condition)),
  injuries: state.injuries,
  trainingDaysPerWeek: state.trainingDaysPerWeek,
  preferredTrainingDays: state.preferredTrainingDays,
  sessionLengthMinutes: state.sessionLengthMinutes,
  equipmentContext: state.equipmentContext,
  bodyFatPercent: state.bodyFatPercent,
  waistCm: state.waistCm,
  hipsCm: state.hipsCm,
  healthDataSkipped: state.healthDataSkipped,
  healthDataConsent: state.healthDataConsent,
});

/** One member's way through the questions, from the saved draft to the submitted assessment. */
export const createWizard = (memberId: string, draft: WizardDraft) => {
  let wizard: Wizard = {
    state: INITIAL_WIZARD_STATE,
    resumeRouteName: 'AboutYou',
    isHydrated: false,
    isSubmitting: false,
  };
  const listeners = createListeners();
  let opening: Promise<void> | undefined;

  const publish = (changes: Partial<Wizard>) => {
    wizard = { ...wizard, ...changes };
    listeners.tell();
  };

  const change = (changes: Partial<Wizard>) => {
    publish(changes);
    const { state, resumeRouteName: lastScreen } = wizard;
    draft.write(memberId, JSON.stringify({ state, lastScreen }));
  };

  const readDraft = async (): Promise<Partial<Wizard>> => {
    const text = await draft.read(memberId);
    const { state, lastScreen }: StoredDraft = text === null ? { lastScreen: 'AboutYou' } : JSON.parse(text);
    if (lastScreen === 'AboutYou') trackClientEvent('assessment.started');
    else trackClientEvent('assessment.resumed', undefined, { lastScreen });
    return {
      state: { ...INITIAL_WIZARD_STATE, ...state },
      resumeRouteName: ONBOARDING_PROGRESS_STEPS.find((step) => step === lastScreen) ?? 'AboutYou',
    };
  };

  const actions = {
    /** Merges the given answers into the state; `undefined` takes an answer back. */
    update: (answers: Partial<OnboardingWizardState>): void =>
      change({ state: { ...wizard.state, ...answers } }),

    /** Removes the value if the list holds it, else appends it. */
    toggleListValue: <Field extends WizardListField>(
      field: Field,
      value: OnboardingWizardState[Field][number],
    ): void => {
      actions.update({ [field]: toggled<string>(wizard.state[field], value) });
    },

    markScreenReached: (route: OnboardingRouteName): void => change({ resumeRouteName: route }),

    /** Sends the assessment. The draft goes only when the server has stored the answers. */
    submit: async (): Promise<void> => {
      publish({ isSubmitting: true });
      try {
        await submitOnboarding(assessmentOf(wizard.state));
        await draft.clear();
      } finally {
        publish({ isSubmitting: false });
      }
    },

    clearDraft: (): Promise<void> => draft.clear(),
  };

  return {
    actions,
    current: () => wizard,
    subscribe: listeners.subscribe,
    /** Reads the draft, once however often it is called. */
    open: (): Promise<void> => {
      opening ??= readDraft()
        .catch(() => ({}))
        .then((found) => change({ ...found, isHydrated: true }));
      return opening;
    },
  };
};
