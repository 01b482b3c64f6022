import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { spacing, useTheme } from '../theme/theme';

type PageSpinnerProps = {
  /** Where the page's first lines will be; else its place is up to what surrounds it. */
  belowHeader?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Turns, and says so, while a whole page is on its way. */
export function PageSpinner({ belowHeader, style }: PageSpinnerProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <ActivityIndicator
      size="large"
      color={colors.accent}
      aria-label={translate('ui.components.skeleton.loading')}
      style={[belowHeader && styles.belowHeader, style]}
    />
  );
}

const styles = StyleSheet.create({ belowHeader: { marginTop: spacing.xxl } });
