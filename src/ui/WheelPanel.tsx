import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, spacing, themed } from './theme';

/** The ground that the columns of a wheel stand on. */
export const WheelPanel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

const styles = themed(() =>
  StyleSheet.create({
    panel: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      // The time's last part goes below the others where the text is large and the screen narrow.
      flexWrap: 'wrap',
      columnGap: spacing.md,
      rowGap: spacing.sm,
      paddingVertical: spacing.sm,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
  }),
);
