import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';

export function Panel({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return <View style={[styles.panel, style]}>{children}</View>;
}

export function NumberBadge({ number, size = 22 }: { number: number; size?: number }) {
  const styles = useStyles();
  return (
    <View style={[styles.badge, { minWidth: size, minHeight: size, borderRadius: size }]}>
      <Text maxFontSizeMultiplier={1.2} style={styles.number}>
        {number}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    panel: {
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accentSoft },
    number: { fontFamily: fonts.bodyBold, fontSize: 13, color: colors.onPrimaryContainer },
  }),
);
