import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Text } from '../text/Text';
import { useSpokenHint } from '../text/useSpokenHint';
import { radius, spacing, useTheme } from '../theme/theme';

type CardButtonProps = {
  label: string;
  /** A figure of the card that the label leaves out: screen readers say nothing else of what a button holds. */
  spokenHint?: string;
  onPress: () => void;
  children: ReactNode;
};

/** A card that opens the page behind its figures, wherever it is pressed. */
export function CardButton({ label, spokenHint, onPress, children }: CardButtonProps) {
  const { colors } = useTheme();
  const hint = useSpokenHint(spokenHint);
  return (
    <PressSurface
      role="button"
      aria-label={label}
      {...hint.control}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.88}
      style={{ backgroundColor: colors.surfaceContainer }}
      contentStyle={styles.content}
    >
      {children}
      {hint.line && (
        <Text {...hint.line} style={styles.hint}>
          {spokenHint}
        </Text>
      )}
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: spacing.md },
  hint: { display: 'none' },
});
