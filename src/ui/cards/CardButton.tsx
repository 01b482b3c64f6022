import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { radius, spacing, useTheme } from '../theme/theme';

type CardButtonProps = {
  label: string;
  /** The figures of the card, where they are drawn by parts of their own. */
  spokenHint?: string;
  onPress: () => void;
  children: ReactNode;
};

/** A card that opens the page behind its figures, wherever it is pressed. */
export function CardButton({ label, spokenHint, onPress, children }: CardButtonProps) {
  const { colors } = useTheme();
  return (
    <PressSurface
      aria-label={label}
      accessibilityHint={spokenHint}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.88}
      style={{ backgroundColor: colors.surfaceContainer }}
      contentStyle={styles.content}
    >
      {children}
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: spacing.md },
});
