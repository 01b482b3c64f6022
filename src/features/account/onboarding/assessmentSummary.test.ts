import { preferenceRows, safetySummary } from './assessmentSummary';
import { INITIAL_WIZARD_STATE, type OnboardingWizardState } from './wizard/wizardState';

const summary = (answers: Partial<OnboardingWizardState>) => {
  const state = { ...INITIAL_WIZARD_STATE, ...answers };
  const rows = [...preferenceRows(state), ...safetySummary(state).rows];
  return Object.fromEntries(rows.map(({ label, value }) => [label, value]));
};

const UNANSWERED = {
  Goals: 'None selected',
  'Experience level': 'Not set',
  Schedule: 'Not set',
  Equipment: 'Not set',
  Diet: 'Not set',
};

test.each<[Partial<OnboardingWizardState>, Record<string, string>]>([
  [{}, {}],
  [
    { trainingDaysPerWeek: 3, preferredTrainingDays: ['fri', 'mon'], sessionLengthMinutes: 45 },
    { Schedule: '3 days/week · Fri, Mon · 45 min sessions' },
  ],
  [{ sessionLengthMinutes: 30 }, { Schedule: '30 min sessions' }],
  [
    { trainingLevel: 'advanced', fitnessLevelChoice: 'athlete', equipmentContext: 'none_travel' },
    { 'Experience level': 'Advanced', Equipment: 'None / traveling' },
  ],
  [
    // As a draft of another version of the app may hold them.
    { preferredTrainingDays: ['mon', 'someday'], equipmentContext: 'pool' } as object,
    { Schedule: 'Mon, someday', Equipment: 'pool' },
  ],
  [
    { goals: ['Better Sleep', 'Lose Weight'], dietType: 'Jain', allergens: ['None'] },
    { Goals: 'Better Sleep, Lose Weight', Diet: 'Jain', Allergens: 'None' },
  ],
  [{ bodyFatPercent: 18.5 }, { 'Baseline measurements': 'Body fat 18.5%' }],
  [{ waistCm: 80, hipsCm: 96 }, { 'Baseline measurements': 'Waist 80cm · Hips 96cm' }],
  [{ medicalConditions: ['None'] }, { 'Medical conditions': 'None' }],
  [{ injuries: ['Knees', 'Head'] }, { Injuries: 'Knees, Head' }],
])('%j', (answers, rows) => {
  expect(summary(answers)).toEqual({ ...UNANSWERED, ...rows });
});

test.each<[Partial<OnboardingWizardState>, string]>([
  [{}, 'None reported.'],
  [{ healthDataSkipped: true }, 'Health data skipped'],
  [{ healthDataSkipped: false, medicalConditions: ['None'] }, "This app doesn't provide medical advice."],
])('%j says: %s', (answers, note) => {
  expect(safetySummary({ ...INITIAL_WIZARD_STATE, ...answers }).note).toContain(note);
});
