import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Text } from '../text/Text';
import { spacing } from '../theme/theme';
import { PressSurface } from './PressSurface';

type LabelSurfaceProps = Omit<ComponentProps<typeof PressSurface>, 'children' | 'role'> & {
  label: string;
  /** Stands before the label: an icon, or what tells a selected button. */
  mark?: ReactNode;
  labelStyle: StyleProp<TextStyle>;
};

/** A button's shape with its label in the middle. What it looks like is up to the button. */
export function LabelSurface({ label, mark, labelStyle, contentStyle, ...surface }: LabelSurfaceProps) {
  return (
    <PressSurface once aria-label={label} {...surface} contentStyle={[styles.content, contentStyle]}>
      {mark}
      <Text style={[styles.label, labelStyle]}>{label}</Text>
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
