import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { radius, spacing, useTheme } from '../../ui/theme';

type CardButtonProps = { label: string; onPress: () => void; children: ReactNode };

/** A card that opens the page behind its figures, wherever it is pressed. */
export function CardButton({ label, onPress, children }: CardButtonProps) {
  const { colors } = useTheme();
  return (
    <PressSurface
      role="button"
      aria-label={label}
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

const styles = StyleSheet.create({ content: { gap: 12, padding: spacing.md } });
