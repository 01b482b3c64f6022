import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '../../text/Text';
import { fonts, spacing, themed } from '../../theme/theme';

export type SectionLabelProps = { text: string; style?: StyleProp<TextStyle> };

export function SectionLabel({ text, style }: SectionLabelProps) {
  const styles = useStyles();
  return <Text style={[styles.label, style]}>{text}</Text>;
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    label: {
      marginTop: spacing.sm,
      fontFamily: fonts.bodyBold,
      fontSize: 13,
      letterSpacing: 0.3,
      color: colors.textPrimary,
    },
  }),
);
