import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { useTheme } from '../theme';

/** Turns, and says so, while a whole page is on its way. */
export function PageSpinner({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <ActivityIndicator
      size="large"
      color={colors.accent}
      aria-label={translate('ui.components.skeleton.loading')}
      style={style}
    />
  );
}
