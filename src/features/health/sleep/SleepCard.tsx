import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../../ui/cards/Card';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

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
      <CardHeader title={title} end={figure && <Text style={styles.figure}>{figure}</Text>} />
      {children}
      {note && <Text style={styles.note}>{note}</Text>}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    figure: { ...typography.h2, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
