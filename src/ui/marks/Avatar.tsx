import { Image, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Text } from '../text/Text';
import { fonts, useTheme } from '../theme/theme';
import { initials } from './initials';

type AvatarProps = { name?: string; uri?: string; size?: number };

export function Avatar({ name, uri, size = 40 }: AvatarProps) {
  const translate = useTranslate();
  const { colors } = useTheme();
  const circle = { width: size, height: size, borderRadius: size / 2, backgroundColor: colors.surfaceHigh };
  const letters = { color: colors.accentText, fontSize: 0.38 * size };
  return (
    <View
      accessible
      role="img"
      aria-label={
        name ? translate('ui.components.avatar.nameA11y', { name }) : translate('ui.components.avatar.a11y')
      }
      style={[styles.circle, circle]}
    >
      {uri ? (
        <Image source={{ uri }} style={{ width: size, height: size }} />
      ) : (
        // The circle keeps its size, so the letters do too.
        <Text maxFontSizeMultiplier={1} style={[styles.letters, letters]}>
          {initials(name)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  letters: { fontFamily: fonts.displaySemi },
});
