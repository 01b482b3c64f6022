import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { AuthProvider } from '../../../auth/AuthProvider';
import { resetClock, setNow } from '../../../platform/clock.fake';
import { links, openLink, resetLinks, setOpeningLink } from '../../../platform/links.fake';
import { resetSecureStore } from '../../../platform/secureStore.fake';
import { AuthStack } from './AuthStack';
import { captureAcquisitionContext, getStoredAcquisitionContext } from './acquisitionContext';
import { startLinkCapture } from './linkCapture';
import { captureResetPasswordToken, getStoredResetPasswordToken } from './resetPasswordToken';

const open = async () => {
  const app = render(
    <AuthProvider tasks={[]}>
      <NavigationContainer>
        <AuthStack />
      </NavigationContainer>
    </AuthProvider>,
  );
  await act(async () => {});
  return app;
};
const heading = () => screen.getByRole('heading').props.children;
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  stopFakeServer();
  resetLinks();
  resetClock();
  resetSecureStore();
  jest.useRealTimers();
});

test('a reset link opens the reset screen, at the start and later, and each only once', async () => {
  const requests = startFakeServer(() => [422, { error: { code: 'invalid_token', message: 'Used.' } }]);
  setOpeningLink('https://quvera.example/reset-password?token=first');
  startLinkCapture();
  const app = await open();
  expect(heading()).toBe('Set a new password');
  expect(await links.opening()).toBeNull();

  const setPassword = async () => {
    type('New password, minimum 8 characters', 'long enough');
    type('Confirm new password', 'long enough');
    await press('Reset Password');
  };
  await setPassword();
  expect(screen.queryByText('Used.')).toBeOnTheScreen();

  await act(async () => openLink('https://quvera.example/reset-password?token=second'));
  expect(screen.queryByText('Used.')).toBeNull();
  await setPassword();
  expect(requests.map(({ body }) => body)).toEqual([
    { token: 'first', newPassword: 'long enough' },
    { token: 'second', newPassword: 'long enough' },
  ]);

  app.unmount();
  await open();
  expect(heading()).toBe('Quvera');
});

test('a new password that was set although the answer got lost needs no new link', async () => {
  const answers: ('no answer' | [number, unknown])[] = [
    'no answer',
    [422, { error: { code: 'invalid_reset_token', message: 'Used.' } }],
  ];
  startFakeServer(() => answers.shift()!);
  await captureResetPasswordToken('https://quvera.example/reset-password?token=t');
  await open();
  type('New password, minimum 8 characters', 'long enough');
  type('Confirm new password', 'long enough');
  await press('Reset Password');
  expect(heading()).toBe('Set a new password');
  await press('Reset Password');
  expect(heading()).toBe('Welcome back');
});

test('a reset link that was never used opens nothing half an hour later', async () => {
  setNow('2026-03-05T06:00:00Z');
  await captureResetPasswordToken('https://quvera.example/reset-password?token=forgotten');
  setNow('2026-03-05T06:30:00Z');
  await open();
  expect(heading()).toBe('Quvera');
  setNow('2026-03-05T06:10:00Z');
  expect(await getStoredResetPasswordToken()).toBeNull();
});

test('without an answer a form gives up, and what was typed stays', async () => {
  startFakeServer(() => new Promise(() => {}));
  await open();
  await press('I have an account. Sign In');
  type('Email', 'asha@quvera.example');
  type('Password', 'long enough');
  await press('Log In');
  await act(async () => jest.advanceTimersByTimeAsync(20_000));
  screen.getByText("Can't reach Quvera right now. Check your connection and try again.");
  expect(screen.getByLabelText('Password').props.value).toBe('long enough');
});

test('an answer that comes late leaves the member where they are by then', async () => {
  const answer = later<[number, unknown?]>();
  startFakeServer(() => answer.promise);
  await captureResetPasswordToken('https://quvera.example/reset-password?token=t');
  await open();
  type('New password, minimum 8 characters', 'long enough');
  type('Confirm new password', 'long enough');
  await press('Reset Password');
  await press('Back to Login');
  type('Email', 'asha@quvera.example');
  type('Password', 'long enough');
  await press('Log In');
  await press('Forgot password?');
  await act(async () => answer.give([200, { twoFactorRequired: true, twoFactorToken: 't' }]));
  expect(heading()).toBe('Forgot password?');
  await press('Back to Login');
  expect(screen.getByLabelText('Email').props.value).toBe('asha@quvera.example');
});

test('two taps that come before anything is drawn create one account', async () => {
  const requests = startFakeServer(() => new Promise(() => {}));
  await open();
  await press('Get Started');
  type('Full name', 'Asha Rao');
  type('Email', 'asha@quvera.example');
  type('Password, minimum 8 characters', 'long enough');
  await act(async () => {
    const { onPress, onClick } = screen.getByRole('button', { name: 'Create Account' }).props;
    (onPress ?? onClick)();
    (onPress ?? onClick)();
  });
  expect(requests).toHaveLength(1);
});

test('the "Next" of a phone leads from the password to the referral code, and creates no account yet', async () => {
  const requests = startFakeServer(() => new Promise(() => {}));
  const enter = (label: string) => act(async () => fireEvent(screen.getByLabelText(label), 'submitEditing'));
  await open();
  await press('Get Started');
  type('Full name', 'Asha Rao');
  type('Email', 'asha@quvera.example');
  type('Password, minimum 8 characters', 'long enough');
  await enter('Password, minimum 8 characters');
  type('Referral code, optional', 'RAVI2026');
  await enter('Referral code, optional');
  expect(requests.map(({ body }) => body)).toEqual([expect.objectContaining({ referralCode: 'RAVI2026' })]);
});

test('an invitation goes with every attempt of one visit and is then forgotten', async () => {
  const requests = startFakeServer(() => [409, { error: { code: 'email_taken' } }]);
  await captureAcquisitionContext('quvera://gym/Ab1');
  await open();
  await press('Get Started');
  type('Full name', 'Asha Rao');
  type('Email', 'asha@quvera.example');
  type('Password, minimum 8 characters', 'long enough');
  type('Referral code, optional', ' ');
  await press('Create Account');
  expect(screen.getByText('An account with this email already exists. Log in instead.')).toBeOnTheScreen();
  expect(await getStoredAcquisitionContext()).toBeNull();
  await press('Create Account');
  const sent = {
    fullName: 'Asha Rao',
    email: 'asha@quvera.example',
    password: 'long enough',
    acquisitionContext: 'gym:Ab1',
  };
  expect(requests.map(({ body }) => body)).toEqual([sent, sent]);
});
