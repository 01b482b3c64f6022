import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../text/Text';
import { useWordScale } from '../theme/textScale';
import { restOfLine, spacing, themed, typography, useTheme } from '../theme/theme';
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
  const flexBasis = TITLE_WIDTH * useWordScale();
  return (
    <Card style={[styles.card, highlighted && actionCardStyles.highlighted]}>
      {eyebrow && <Eyebrow color={eyebrowColor ?? colors.accentText}>{eyebrow}</Eyebrow>}
      <View style={styles.head}>
        <Text
          role="heading"
          aria-level={2}
          style={[highlighted ? actionCardStyles.title : styles.title, styles.room, { flexBasis }]}
        >
          {title}
        </Text>
        {aside}
      </View>
      {text ? <Text style={actionCardStyles.text}>{text}</Text> : null}
      {note && <Text style={styles.note}>{note}</Text>}
      {children && <View style={[actionCardStyles.actions, styles.actions]}>{children}</View>}
    </Card>
  );
}

/** What a title's words mostly need beside a button. */
const TITLE_WIDTH = 140;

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
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    room: restOfLine,
    title: { ...typography.h2, fontSize: 20, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textMuted },
    actions: { columnGap: spacing.lg },
  }),
);
