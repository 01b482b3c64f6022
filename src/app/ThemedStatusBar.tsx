import { StatusBar } from 'react-native';
import { useTheme } from '../ui/theme/theme';

export const ThemedStatusBar = () => {
  const { scheme } = useTheme();
  return <StatusBar barStyle={scheme === 'dark' ? 'light-content' : 'dark-content'} />;
};
