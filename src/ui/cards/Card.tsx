import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius, spacing, themed } from '../theme/theme';

export type CardProps = ComponentPropsWithRef<typeof View> & { variant?: 'filled' | 'outlined' | 'elevated' };

export function Card({ variant = 'filled', style, ...props }: CardProps) {
  const cardStyles = useCardStyles();
  return <View {...props} style={[cardStyles.filled, variant !== 'filled' && cardStyles[variant], style]} />;
}

/** For what looks like a card but is drawn by another component, such as a button. */
export const useCardStyles = themed((colors) =>
  StyleSheet.create({
    filled: { padding: spacing.md, borderRadius: radius.card, backgroundColor: colors.surfaceContainer },
    outlined: { borderWidth: 1, borderColor: colors.outlineVariant, backgroundColor: colors.surface },
    elevated: {
      backgroundColor: colors.surfaceContainerLow,
      boxShadow: `0 1px 3px ${colors.shadow}33`,
    },
  }),
);
