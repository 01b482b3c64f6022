import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PressableProps } from '../../buttons/Pressable';
import { PressSurface } from '../../buttons/PressSurface';
import { spokenHint } from '../../buttons/spokenHint';
import { unsaid } from '../../buttons/unsaid';
import { radius, spacing, touch } from '../../theme/theme';

type RowFrameProps = Pick<PressableProps, 'aria-checked' | 'disabled' | 'onPress' | 'role'> & {
  label: string;
  children: ReactNode;
};

/** One thing to a screen reader, and one target for a finger where the row does something. */
export function RowFrame({ label, role = 'button', onPress, children, ...state }: RowFrameProps) {
  if (!onPress) {
    return (
      <View
        accessible
        {...spokenHint(unsaid(children, label))}
        aria-label={label}
        style={[styles.row, styles.content]}
      >
        {children}
      </View>
    );
  }
  return (
    <PressSurface
      {...state}
      role={role}
      aria-label={label}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      {children}
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: touch.min },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: spacing.md,
    paddingVertical: 12,
  },
});
