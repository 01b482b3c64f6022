import { Image, StyleSheet, View } from 'react-native';
import { BRAND_NAME } from '../../lib/brand';
import { Text } from '../text/Text';
import { fonts, spacing, useTheme } from '../theme/theme';

type BrandMarkProps = { size?: number; withName?: boolean; nameSize?: number };

export function BrandMark({ size = 44, withName = false, nameSize = 13 }: BrandMarkProps) {
  const { colors } = useTheme();
  const name = {
    color: colors.textPrimary,
    fontFamily: fonts.displayBold,
    fontSize: nameSize,
    letterSpacing: nameSize > 13 ? -0.3 : 0,
  };
  return (
    <View accessible role="img" aria-label={BRAND_NAME} style={styles.row}>
      <Image
        source={require('../../../assets/logo-mark.png')}
        accessible={false}
        style={{ width: size, height: size }}
        resizeMode="contain"
      />
      {withName && <Text style={name}>{BRAND_NAME}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
