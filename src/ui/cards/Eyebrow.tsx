import { StyleSheet } from 'react-native';
import { Text } from '../text/Text';
import { fonts, useTheme } from '../theme/theme';

type EyebrowProps = { children: string; color?: string };

/** A small label above a title. */
export function Eyebrow({ children, color }: EyebrowProps) {
  const { colors } = useTheme();
  return <Text style={[styles.label, { color: color ?? colors.textSecondary }]}>{children}</Text>;
}

const styles = StyleSheet.create({
  label: { fontFamily: fonts.bodySemi, fontSize: 13, letterSpacing: 1, textTransform: 'uppercase' },
});
