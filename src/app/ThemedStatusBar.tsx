import { useEffect } from 'react';
import { Appearance, StatusBar } from 'react-native';
import { useTheme } from '../ui/theme/theme';

export const ThemedStatusBar = () => {
  const { mode, scheme } = useTheme();
  // The phone's own dialogs look as the app does.
  useEffect(() => Appearance.setColorScheme(mode === 'system' ? 'unspecified' : mode), [mode]);
  return <StatusBar barStyle={scheme === 'dark' ? 'light-content' : 'dark-content'} />;
};
