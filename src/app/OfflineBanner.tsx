import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslate } from '../i18n/useTranslate';
import { useOffline } from '../ui/screen/useOffline';
import { Text } from '../ui/text/Text';
import { fonts, spacing, useTheme } from '../ui/theme/theme';

export const OfflineBanner = () => {
  const translate = useTranslate();
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const offline = useOffline();

  if (!offline) return null;
  return (
    <View
      aria-live="polite"
      style={[styles.strip, { paddingTop: top + spacing.xs, backgroundColor: colors.warningText }]}
    >
      <Text style={[styles.text, { color: colors.background }]}>{translate('offline.banner')}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { paddingBottom: spacing.xs },
  text: { fontSize: 13, fontFamily: fonts.bodySemi, textAlign: 'center' },
});
