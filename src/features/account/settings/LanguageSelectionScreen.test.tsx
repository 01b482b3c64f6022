import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { type SentRequest, startFakeServer, stopFakeServer } from '../../../api/http/fakeServer';
import { storeTokens } from '../../../api/http/tokens';
import { AuthProvider, useAuth } from '../../../auth/AuthProvider';
import { catalogueLoaders } from '../../../i18n/catalogueLoaders';
import { activeLanguage } from '../../../i18n/translate';
import { answerDialog, openDialogs, resetDialogs } from '../../../platform/dialogs.fake';
import { resetSecureStore } from '../../../platform/secureStore.fake';
import { LanguageSelectionScreen } from './LanguageSelectionScreen';

jest.mock('../../../i18n/catalogueLoaders', () => {
  const codes = ['hi', 'ta', 'te', 'kn', 'mr', 'bn', 'gu', 'ml', 'pa'];
  return {
    catalogueLoaders: Object.fromEntries(codes.map((code) => [code, async () => ({ default: {} })])),
  };
});

const goBack = jest.fn();
const pageProps = { navigation: { goBack, isFocused: () => true } } as unknown as ComponentProps<
  typeof LanguageSelectionScreen
>;
const Member = () => (useAuth().user ? <LanguageSelectionScreen {...pageProps} /> : null);

let saves: SentRequest[];
let refusal: [number, unknown] | 'no answer' | undefined;

const openPage = async (languagePreference?: string) => {
  const user = { id: 'asha', languagePreference };
  startFakeServer((sent) => {
    if (sent.line === 'GET /users/me') return [200, { user, onboardingCompleted: true }];
    saves.push(sent);
    return refusal ?? [200, { user: { ...user, ...(sent.body as object) } }];
  });
  await storeTokens('access', 'refresh');
  const cache = new QueryClient({ defaultOptions: { mutations: { gcTime: Number.POSITIVE_INFINITY } } });
  render(
    <QueryClientProvider client={cache}>
      <AuthProvider tasks={[]}>
        <Member />
      </AuthProvider>
    </QueryClientProvider>,
  );
  await screen.findByRole('button', { name: 'Save' });
};

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));
const names = () => screen.queryAllByRole('radio').map(({ props }) => props.accessibilityLabel);
const chosen = () => screen.getByRole('radio', { checked: true }).props.accessibilityLabel;
const search = (text: string) => fireEvent.changeText(screen.getByLabelText('Search languages'), text);

beforeEach(() => {
  saves = [];
  refusal = undefined;
});
afterEach(() => {
  stopFakeServer();
  resetSecureStore();
  resetDialogs();
  goBack.mockClear();
});

test.each([
  [undefined, 'English', true],
  ['ta', 'Tamil', true],
  ['fr', 'English', false],
])('a profile that says %p opens with %s', async (language, name, isCurrent) => {
  await openPage(language);
  expect(chosen()).toBe(name);
  expect(screen.getByLabelText('Save').props.accessibilityState.disabled).toBe(isCurrent);
});

test('languages are found by both their names, and one that the search hides stays chosen', async () => {
  await openPage();
  press('Punjabi');
  search(' TAM ');
  expect(names()).toEqual(['Tamil']);
  search('বাংলা');
  expect(names()).toEqual(['Bengali']);
  search('ml');
  screen.getByText('No languages match "ml".');
  search('  ');
  expect(names()).toHaveLength(10);
  expect(chosen()).toBe('Punjabi');
});

test('a language is saved once its texts are there, and changes nothing where one of the two fails', async () => {
  await openPage();
  const failsWith = async (message: string) => {
    press('Save');
    await waitFor(() => expect(openDialogs()).toMatchObject([{ title: "Couldn't save language", message }]));
    answerDialog('OK');
    expect([chosen(), activeLanguage(), goBack.mock.calls.length]).toEqual(['Hindi', 'en', 0]);
  };
  press('Hindi');
  const load = catalogueLoaders.hi;
  catalogueLoaders.hi = () => Promise.reject(new Error('Loading module failed'));
  await failsWith('Check your connection and try again.');
  expect(saves).toEqual([]);
  catalogueLoaders.hi = load;
  refusal = [422, { error: { message: 'Not now.' } }];
  await failsWith('Not now.');
  refusal = undefined;
  press('Save');
  await waitFor(() => expect(goBack).toHaveBeenCalled());
  expect(activeLanguage()).toBe('hi');
  expect(saves.map(({ line, body }) => [line, body])).toEqual(
    Array(2).fill(['PATCH /users/me', { languagePreference: 'hi' }]),
  );
});
