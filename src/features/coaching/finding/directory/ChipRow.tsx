import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { layout, spacing } from '../../../../ui/theme/theme';

/** One row, however many chips there are. */
export function ChipRow({ label, children }: { label?: string; children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.scroll}
    >
      <View role={label ? 'group' : undefined} aria-label={label} style={styles.chips}>
        {children}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // As wide as the screen, so that a chip that goes on behind its edge is cut off there.
  scroll: { flexGrow: 0, marginHorizontal: -layout.screenPadding, marginVertical: -spacing.xs },
  chips: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.xs,
  },
});
