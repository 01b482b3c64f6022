import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../../ui/cards/Card';
import { CardHeader } from '../../../ui/cards/CardHeader';
import type { IconName } from '../../../ui/Icon';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type FactCardProps = { icon: IconName; title: string; children: ReactNode };

/** One of the things that a review looks at. */
export function FactCard({ icon, title, children }: FactCardProps) {
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <CardHeader icon={icon} iconColor={colors.accentText} title={title} />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });

export const useFactStyles = themed((colors) =>
  StyleSheet.create({
    lines: { gap: 2 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
    strong: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textPrimary },
    quiet: { ...typography.bodySmall, color: colors.textSecondary },
    unchanged: { color: colors.textMuted },
  }),
);
