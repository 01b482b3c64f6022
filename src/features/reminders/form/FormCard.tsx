import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../../ui/cards/Card';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

export function FormCard({ title, children }: { title: string; children: ReactNode }) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    title: { ...typography.h3, color: colors.textPrimary },
  }),
);
