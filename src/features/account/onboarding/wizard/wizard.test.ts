import { type SentRequest, startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import {
  ALLERGENS,
  GOAL_OPTIONS,
  INJURIES,
  MEDICAL_CONDITIONS,
} from '../../../../lib/account/assessmentOptions';
import { WEEKDAY_KEYS } from '../../../../lib/dates/weekdays';
import { resetSecureStore, secureStore } from '../../../../platform/secureStore.fake';
import { createWizard } from './wizard';
import { createWizardDraft } from './wizardDraft';
import { INITIAL_WIZARD_STATE, type OnboardingWizardState } from './wizardState';

const DRAFT = 'onboardingWizardDraft';

let requests: SentRequest[];
let submitAnswer: [number, unknown];

beforeEach(() => {
  resetSecureStore();
  submitAnswer = [200, { onboardingProfile: null }];
  requests = startFakeServer(({ line }) => (line.startsWith('PUT') ? submitAnswer : [204]));
});
afterEach(stopFakeServer);

const open = async () => {
  const draft = createWizardDraft(secureStore);
  const wizard = createWizard('asha', draft);
  // Effects run twice in development.
  await Promise.all([wizard.open(), wizard.open()]);
  return { ...wizard, saved: async () => JSON.parse((await draft.read('asha')) ?? 'null') };
};

const events = () =>
  requests.filter(({ line }) => line.endsWith('/analytics-events')).map(({ body }) => body);

const started = { name: 'assessment.started' };
const resumed = (lastScreen: string) => ({ name: 'assessment.resumed', metadata: { lastScreen } });
const goals = ['Build Muscle'];

test.each<[string, string | null, string, string[], object[]]>([
  ['no draft', null, 'AboutYou', [], [started]],
  [
    'a draft from the first screen',
    '{"state":{"goals":["Build Muscle"]},"lastScreen":"AboutYou"}',
    'AboutYou',
    goals,
    [started],
  ],
  [
    'a draft from the middle',
    '{"state":{"goals":["Build Muscle"]},"lastScreen":"Goals"}',
    'Goals',
    goals,
    [resumed('Goals')],
  ],
  [
    'a draft from a screen that is no more',
    '{"state":{},"lastScreen":"Hobbies"}',
    'AboutYou',
    [],
    [resumed('Hobbies')],
  ],
  ['a broken draft', '{"state":', 'AboutYou', [], []],
])('opening with %s', async (_, stored, route, storedGoals, sent) => {
  if (stored) await secureStore.set(DRAFT, stored);
  const { current, saved } = await open();
  const state = { ...INITIAL_WIZARD_STATE, goals: storedGoals };
  expect(current()).toEqual({ state, resumeRouteName: route, isHydrated: true, isSubmitting: false });
  expect(events()).toEqual(sent);
  expect(await saved()).toEqual({ state, lastScreen: route });
});

test('every answer is on the phone for the next start, and fits what its vault takes', async () => {
  const { actions, saved } = await open();
  for (const goal of [...GOAL_OPTIONS, 'Lose Weight', 'Lose Weight']) actions.toggleListValue('goals', goal);
  actions.update({
    gender: 'female',
    dateOfBirth: '1990-03-07',
    age: 36,
    weightKg: 169.85,
    heightCm: 167.5,
    bodyFatPercent: 28.5,
    waistCm: 110,
    hipsCm: 120,
    trainingDaysPerWeek: 7,
    preferredTrainingDays: [...WEEKDAY_KEYS],
    sessionLengthMinutes: 90,
    trainingLevel: 'advanced',
    fitnessLevelChoice: 'athlete',
    equipmentContext: 'home_dumbbells_bands',
    dietType: 'Non-Vegetarian',
    allergens: [...ALLERGENS],
    medicalConditions: [...MEDICAL_CONDITIONS],
    injuries: [...INJURIES],
    healthDataConsent: false,
    healthDataSkipped: false,
  });
  actions.update({ healthDataConsent: undefined });
  actions.markScreenReached('AssessmentSummary');
  const { state, lastScreen } = await saved();
  expect(lastScreen).toBe('AssessmentSummary');
  expect(state).toMatchObject({
    goals: [...GOAL_OPTIONS.slice(1), 'Lose Weight'],
    fitnessLevelChoice: 'athlete',
  });
  expect(state).not.toHaveProperty('healthDataConsent');
});

test.each<[string, Partial<OnboardingWizardState>, object]>([
  [
    'nothing is the matter',
    { allergens: ['None'], medicalConditions: ['None'] },
    { allergens: [], medicalConditions: [] },
  ],
  ['the member keeps it private', { medicalConditions: ['Prefer not to say'] }, { medicalConditions: [] }],
  [
    'something is the matter',
    { medicalConditions: ['Asthma'], healthDataConsent: true },
    { medicalConditions: ['Asthma'], healthDataConsent: true },
  ],
  ['an athlete', { trainingLevel: 'advanced', fitnessLevelChoice: 'athlete' }, { trainingLevel: 'advanced' }],
  [
    'the app was closed in the middle of a number',
    { weightKg: 5, heightCm: 17 },
    { weightKg: 20, heightCm: 90 },
  ],
])('what is sent when %s', async (_, answers, sent) => {
  const { actions, saved } = await open();
  actions.update(answers);
  await actions.submit();
  const { line, body } = requests.at(-1)!;
  expect(line).toBe('PUT /users/me/onboarding');
  expect(body).toEqual({ ...INITIAL_WIZARD_STATE, ...sent });
  expect(await saved()).toBeNull();
});

test('a refused assessment stays on the phone and can be sent again', async () => {
  const { actions, saved, current } = await open();
  actions.update({ dietType: 'Jain' });
  submitAnswer = [500, { error: { code: 'broken', message: 'Come back later.' } }];
  await expect(actions.submit()).rejects.toThrow();
  expect(current().isSubmitting).toBe(false);
  expect((await saved()).state.dietType).toBe('Jain');
  submitAnswer = [200, { onboardingProfile: null }];
  await actions.submit();
  expect(await saved()).toBeNull();
});
