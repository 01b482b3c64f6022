import { StyleSheet, View } from 'react-native';
import type { LockScreenCopy } from '../../../lib/reminders/medicationCopy';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type LockScreenPreviewProps = {
  caption: string;
  copy: LockScreenCopy;
  /** What a screen reader says of the title, which looks like any other. */
  spokenTitle?: (title: string) => string;
};

/** What anyone can read who picks up the locked phone. */
export function LockScreenPreview({ caption, copy, spokenTitle }: LockScreenPreviewProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const [first, ...others] = copy.lines;
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.caption}>
        <Icon name="lock" size={14} color={colors.textSecondary} />
        <Text style={styles.captionText}>{caption}</Text>
      </View>
      <Text {...(spokenTitle && spokenLabelProps(spokenTitle(copy.title), copy.title))} style={styles.title}>
        {copy.title}
      </Text>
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
