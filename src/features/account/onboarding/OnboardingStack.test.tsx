import { NavigationContainer } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { DeviceEventEmitter, Text } from 'react-native';
import { queryClient } from '../../../api/cache/queryClient';
import { startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { storeTokens } from '../../../api/http/tokens';
import { AuthProvider, useAuth } from '../../../auth/AuthProvider';
import { answerDialog, openDialogs } from '../../../platform/dialogs.fake';
import { resetSecureStore, secureStore } from '../../../platform/secureStore.fake';
import { OnboardingStack } from './OnboardingStack';

type Answer = Parameters<typeof startFakeServer>[0];

const DRAFT = 'onboardingWizardDraft';

const Gate = () => {
  const { user, onboardingCompleted } = useAuth();
  if (!user) return null;
  return onboardingCompleted ? <Text>Welcome</Text> : <OnboardingStack />;
};

const resumeAt = async (lastScreen: string, answer?: Answer, state = {}) => {
  const requests = startFakeServer((sent) =>
    sent.line === 'GET /users/me'
      ? [200, { user: { id: 'asha', fullName: 'Asha' }, onboardingCompleted: false }]
      : (answer?.(sent) ?? [200, {}]),
  );
  await storeTokens('access', 'refresh');
  await secureStore.set(DRAFT, JSON.stringify({ state, lastScreen }));
  render(
    // Effects run twice, as they do in development.
    <StrictMode>
      <QueryClientProvider client={queryClient}>
        <AuthProvider tasks={[]}>
          <NavigationContainer>
            <Gate />
          </NavigationContainer>
        </AuthProvider>
      </QueryClientProvider>
    </StrictMode>,
  );
  return requests;
};

const press = async (name: string) => {
  const button = await screen.findByRole('button', { name });
  await act(async () => fireEvent.press(button));
};
const shown = (title: string) => screen.findByRole('heading', { name: title });

afterEach(() => {
  stopFakeServer();
  resetSecureStore();
  queryClient.clear();
});

test('a resumed wizard leads back to the steps before, by the phone’s own button too', async () => {
  await resumeAt('Goals');
  await shown('What are your goals?');
  await press('Back');
  await shown('When can you train?');
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await shown('About You');
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  expect(JSON.parse((await secureStore.get(DRAFT)) ?? '').lastScreen).toBe('Goals');
});

test('health answers without consent lead back to its question, not to a plan', async () => {
  const requests = await resumeAt('AssessmentSummary', undefined, { medicalConditions: ['Heart Condition'] });
  await press('Confirm & Generate Plan');
  await shown('Safety & Preferences');
  expect(requests.map(({ line }) => line)).not.toContain('PUT /users/me/onboarding');
});

test('a plan is asked for once, then again as its failure demands, until there is one', async () => {
  const failed = { id: 'plan-1', status: 'failed', failureReason: null };
  const plan = { id: 'plan-2', status: 'generated', programName: null, rationale: null };
  const answers: [number, unknown?][] = [
    [200, failed],
    [503, { error: { message: 'We are closed for a moment.' } }],
    [200, { ...failed, failureReason: 'Nothing fits.' }],
    [200, plan],
  ];
  const requests = await resumeAt('Safety', ({ line }) =>
    line.startsWith('POST /plans') ? answers.shift()! : [200, {}],
  );
  const plansAskedFor = () =>
    requests.map(({ line }) => line).filter((line) => line.startsWith('POST /plans'));

  await press('Continue');
  await press('Confirm & Generate Plan');
  await screen.findByText('Plan generation failed');
  expect(plansAskedFor()).toEqual(['POST /plans/generate']);

  await press('Retry');
  await screen.findByText('We are closed for a moment.');
  await press('Retry');
  await screen.findByText('Nothing fits.');
  await press('Retry');
  await screen.findByText('Your program');
  expect(plansAskedFor().slice(1)).toEqual([
    'POST /plans/plan-1/retry',
    'POST /plans/generate',
    'POST /plans/plan-1/retry',
  ]);

  await press('Get Started');
  await screen.findByText('Welcome');
  expect(await secureStore.get(DRAFT)).toBeNull();
});

test('without a network nothing is lost, and the member may leave without a plan', async () => {
  let isOnline = false;
  await resumeAt('Safety', ({ line }) =>
    line.startsWith('POST /plans') || !isOnline ? 'no answer' : [200, {}],
  );
  await press('Continue');
  await press('Confirm & Generate Plan');
  await waitFor(() =>
    expect(openDialogs()).toMatchObject([
      { title: 'Your answers', message: 'Check your connection and try again.' },
    ]),
  );
  answerDialog('OK');
  expect(await secureStore.get(DRAFT)).not.toBeNull();

  isOnline = true;
  await press('Confirm & Generate Plan');
  await screen.findByText('Your plan: check your connection and try again.');
  await press("Skip for now — I'll set this up later");
  await screen.findByText('Welcome');
  expect(await secureStore.get(DRAFT)).toBeNull();
});
