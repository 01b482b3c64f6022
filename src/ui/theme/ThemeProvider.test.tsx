import { act, render, screen } from '@testing-library/react-native';
import { StrictMode, useEffect } from 'react';
import { Appearance } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { keyValueStore, resetKeyValueStore } from '../../platform/keyValueStore.fake';
import { Text } from '../text/Text';
import { ThemeProvider } from './ThemeProvider';
import { colors, getThemeVersion, useTheme } from './theme';

jest.mock('../../auth/AuthProvider', () => ({ useAuth: jest.fn() }));

const device = (scheme: string | null) =>
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue(scheme as 'light');
const member = (accentColor?: string) =>
  jest.mocked(useAuth).mockReturnValue({ user: accentColor ? { accentColor } : null } as never);

let theme: ReturnType<typeof useTheme>;

const Reader = () => {
  theme = useTheme();
  return (
    <Text>
      {theme.scheme} {theme.accentColor} {colors.primary}
    </Text>
  );
};

const app = () => (
  <StrictMode>
    <ThemeProvider>
      <Reader />
    </ThemeProvider>
  </StrictMode>
);

const open = async () => {
  render(app());
  await act(async () => {});
};

beforeEach(() => {
  resetKeyValueStore();
  device('light');
  member();
});

test.each([
  ['dark', 'light', 'dark'],
  ['light', 'dark', 'light'],
  ['Dark', 'light', 'light'],
  [null, 'light', 'light'],
  [null, null, 'dark'],
])('a stored mode of %p on a phone in %p gives %s', async (stored, phone, scheme) => {
  if (stored) await keyValueStore.set('quvera.themeMode', stored);
  device(phone);
  await open();
  expect(theme.scheme).toBe(scheme);
});

test('a choice made before the stored mode has been read stands, and is kept', async () => {
  await keyValueStore.set('quvera.themeMode', 'light');
  render(app());
  act(() => theme.setMode('dark'));
  await act(async () => {});
  expect(theme).toMatchObject({ mode: 'dark', scheme: 'dark' });
  expect(await keyValueStore.get('quvera.themeMode')).toBe('dark');
});

const TurnsDark = () => {
  useEffect(() => {
    device('dark');
  }, []);
  return null;
};

test('a phone that turns dark while the app is first drawn is followed', async () => {
  render(
    <ThemeProvider>
      <TurnsDark />
      <Reader />
    </ThemeProvider>,
  );
  await act(async () => {});
  expect(theme.scheme).toBe('dark');
});

test('phone, member and choice are followed, and what is drawn has the new colours at once', async () => {
  await open();
  screen.getByText('light mint #206a4e');
  const first = theme.version;

  device('dark');
  member('green');
  screen.rerender(app());
  screen.getByText('dark neon #a6d395');
  expect(theme.version).toBe(first + 1);
  expect(getThemeVersion()).toBe(theme.version);

  act(() => theme.setMode('dark'));
  expect(theme).toMatchObject({ mode: 'dark', version: first + 1 });
});
