import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';

type SafetyCardProps = { title: string; body: string };

export function SafetyCard({ title, body }: SafetyCardProps) {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.body}>{body}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: 'rgba(251,191,36,0.5)',
      borderRadius: radius.md,
      backgroundColor: colors.warningSoft,
    },
    title: { ...typography.h3, color: colors.warningText },
    body: { ...typography.meta, lineHeight: 18, color: colors.textSecondary },
  }),
);
