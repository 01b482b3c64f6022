import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/cards/Card';
import { Text } from '../../../ui/Text';
import { spacing, themed, typography } from '../../../ui/theme';

/** A card of the sleep page: a title, perhaps with a figure at its end, and at the foot what the figures mean. */
export function SleepCard({
  title,
  figure,
  note,
  children,
}: {
  title: string;
  figure?: string;
  note?: string;
  children?: ReactNode;
}) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        {figure && <Text style={styles.figure}>{figure}</Text>}
      </View>
      {children}
      {note && <Text style={styles.note}>{note}</Text>}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
    figure: { ...typography.h2, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
