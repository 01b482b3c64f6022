import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { queryClient } from '../../../api/cache/queryClient';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { storeTokens } from '../../../api/http/tokens';
import { AuthProvider, useAuth } from '../../../auth/AuthProvider';
import { resetSecureStore, secureStore } from '../../../platform/secureStore.fake';
import { OnboardingStack } from './OnboardingStack';

const ANSWERS = { preferredTrainingDays: [], goals: ['Stay Active'], allergens: [] };
const SELECTIONS = { medicalConditions: ['Diabetes'], injuries: ['Knees'] };

const Member = () => (useAuth().user ? <OnboardingStack /> : null);

const resumeAtSafety = async () => {
  startFakeServer(() => [200, { user: { id: 'asha', fullName: '  Asha  Rao' }, onboardingCompleted: false }]);
  await storeTokens('access', 'refresh');
  const draft = { state: { ...ANSWERS, ...SELECTIONS }, lastScreen: 'Safety' };
  await secureStore.set('onboardingWizardDraft', JSON.stringify(draft));
  render(
    <QueryClientProvider client={queryClient}>
      <AuthProvider tasks={[]}>
        <NavigationContainer>
          <Member />
        </NavigationContainer>
      </AuthProvider>
    </QueryClientProvider>,
  );
  await screen.findByRole('heading', { name: 'Safety & Preferences' });
};

const press = (name: string | RegExp) => fireEvent.press(screen.getByLabelText(name));
const saved = async () => JSON.parse((await secureStore.get('onboardingWizardDraft')) ?? '');

afterEach(() => {
  stopFakeServer();
  resetSecureStore();
});

test('health answers wait for consent, and a look at the way without it changes nothing', async () => {
  await resumeAtSafety();
  const goOn = () => screen.getByRole('button', { name: 'Continue' });
  expect(goOn()).toBeDisabled();

  press('Continue without sharing health data');
  await screen.findByText(/^Asha, you continued without/);
  press('Review consent choice');
  await waitFor(() => expect(screen.queryByText(/^Asha, you continued without/)).not.toBeOnTheScreen());
  screen.getByRole('checkbox', { name: 'Diabetes', checked: true });
  screen.getByRole('button', { name: 'Knees', selected: true });
  expect(goOn()).toBeDisabled();

  press(/^I consent/);
  fireEvent.press(goOn());
  await screen.findByText('Review your assessment');
  await waitFor(async () =>
    expect(await saved()).toEqual({
      state: { ...ANSWERS, ...SELECTIONS, healthDataConsent: true, healthDataSkipped: false },
      lastScreen: 'Safety',
    }),
  );
});

test('the gentle starter drops the health answers', async () => {
  await resumeAtSafety();
  press('Continue without sharing health data');
  await screen.findByText(/^Asha, you continued without/);
  press('Choose gentle starter');
  await screen.findByText('Review your assessment');
  await waitFor(async () =>
    expect(await saved()).toEqual({
      state: {
        ...ANSWERS,
        medicalConditions: [],
        injuries: [],
        healthDataSkipped: true,
        healthDataConsent: false,
      },
      lastScreen: 'Safety',
    }),
  );
});
