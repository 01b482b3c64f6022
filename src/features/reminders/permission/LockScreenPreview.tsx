import { StyleSheet, View } from 'react-native';
import type { LockScreenCopy } from '../../../lib/reminders/medicationCopy';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

/** What anyone can read who picks up the locked phone. */
export function LockScreenPreview({ caption, copy }: { caption: string; copy: LockScreenCopy }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const [first, ...others] = copy.lines;
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.caption}>
        <Icon name="lock" size={14} color={colors.textSecondary} />
        <Text style={styles.captionText}>{caption}</Text>
      </View>
      <Text style={styles.title}>{copy.title}</Text>
      <Text style={styles.first}>{first}</Text>
      {others.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    caption: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginBottom: spacing.xs },
    captionText: { ...typography.caption, flexShrink: 1, color: colors.textSecondary },
    title: { ...typography.label, color: colors.textPrimary },
    first: { ...typography.body, color: colors.textPrimary },
    line: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
