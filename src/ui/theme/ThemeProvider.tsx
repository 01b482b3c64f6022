import {
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Appearance } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { keyValueStore } from '../../platform/keyValueStore';
import { TextScaleProvider } from './textScale';
import { applyTheme, colors, normalizeAccent, ThemeContext, type ThemeMode } from './theme';

const STORED_MODE = 'quvera.themeMode';

const isThemeMode = (stored: string | null): stored is ThemeMode =>
  stored === 'light' || stored === 'dark' || stored === 'system';

const followDevice = (onChange: () => void) => {
  const subscription = Appearance.addChangeListener(onChange);
  return () => subscription.remove();
};

/** The browser's `useColorScheme` misses a change that comes while the app is first drawn. */
const useDeviceScheme = () =>
  useSyncExternalStore(followDevice, Appearance.getColorScheme) === 'light' ? 'light' : 'dark';

export function ThemeProvider({ children }: { children: ReactNode }) {
  const { user } = useAuth();
  const deviceScheme = useDeviceScheme();
  const [mode, setModeInMemory] = useState<ThemeMode>('system');
  const chosen = useRef(false);

  useEffect(() => {
    const restore = (stored: string | null) => {
      // A choice made while the phone was still reading is the newer one.
      if (!chosen.current && isThemeMode(stored)) setModeInMemory(stored);
    };
    keyValueStore.get(STORED_MODE).then(restore, () => {});
  }, []);

  const setMode = useCallback((next: ThemeMode) => {
    chosen.current = true;
    setModeInMemory(next);
    keyValueStore.set(STORED_MODE, next).catch(() => {});
  }, []);

  const scheme = mode === 'system' ? deviceScheme : mode;
  const accentColor = normalizeAccent(user?.accentColor);
  const value = useMemo(() => {
    // While drawing, not after it: whatever is drawn below reads the new colours already.
    const version = applyTheme(scheme, accentColor);
    return { accentColor, colors: { ...colors }, mode, scheme, version, setMode };
  }, [accentColor, mode, scheme, setMode]);

  return (
    <ThemeContext value={value}>
      <TextScaleProvider>{children}</TextScaleProvider>
    </ThemeContext>
  );
}
