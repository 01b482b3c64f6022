import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius, spacing, themed } from '../theme/theme';

/** The ground that the columns of a wheel stand on. */
export const WheelPanel = ({ children }: { children: ReactNode }) => {
  const styles = useStyles();
  return <View style={styles.panel}>{children}</View>;
};

const useStyles = themed((colors) =>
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
