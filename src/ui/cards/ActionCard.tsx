import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WrappingRow } from '../layout/WrappingRow';
import { Text } from '../text/Text';
import { spacing, themed, typography, useTheme } from '../theme/theme';
import { Card } from './Card';
import { Eyebrow } from './Eyebrow';

export type ActionCardProps = {
  eyebrow?: string;
  eyebrowColor?: string;
  title: string;
  text?: string | null;
  /** A quieter line below. */
  note?: string;
  /** For what can be done right now. */
  highlighted?: boolean;
  /** Stands beside the title: a way on that takes no line of its own. */
  aside?: ReactNode;
  /** The ways on. */
  children?: ReactNode;
};

export function ActionCard({
  eyebrow,
  eyebrowColor,
  title,
  text,
  note,
  highlighted = false,
  aside,
  children,
}: ActionCardProps) {
  const { colors } = useTheme();
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  return (
    <Card style={[styles.card, highlighted && actionCardStyles.highlighted]}>
      {eyebrow && <Eyebrow color={eyebrowColor ?? colors.accentText}>{eyebrow}</Eyebrow>}
      <WrappingRow minTextWidth={140} style={styles.head} end={aside}>
        <Text role="heading" aria-level={2} style={highlighted ? actionCardStyles.title : styles.title}>
          {title}
        </Text>
      </WrappingRow>
      {text ? <Text style={actionCardStyles.text}>{text}</Text> : null}
      {note && <Text style={styles.note}>{note}</Text>}
      {children && <View style={[actionCardStyles.actions, styles.actions]}>{children}</View>}
    </Card>
  );
}

export const useActionCardStyles = themed((colors) =>
  StyleSheet.create({
    highlighted: { borderWidth: 1.5, borderColor: colors.accent },
    title: { ...typography.h1, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    actions: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: spacing.md,
      rowGap: spacing.md,
      marginTop: spacing.xs,
    },
  }),
);

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    head: { columnGap: spacing.sm, rowGap: spacing.sm },
    title: { ...typography.h2, fontSize: 20, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textMuted },
    actions: { columnGap: spacing.lg },
  }),
);
