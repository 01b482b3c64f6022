import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../buttons/Button';
import { Text } from '../text/Text';
import { spacing, themed, typography } from '../theme/theme';

type EmptyStateProps = {
  title: string;
  subtitle?: string;
  /** The button takes both, a label and an action. */
  actionLabel?: string;
  onAction?: () => void;
  style?: StyleProp<ViewStyle>;
};

export function EmptyState({ title, subtitle, actionLabel, onAction, style }: EmptyStateProps) {
  const styles = useStyles();
  return (
    <View style={[styles.column, style]}>
      <Text aria-live="polite" style={styles.title}>
        {title}
      </Text>
      {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      {actionLabel && onAction && <Button label={actionLabel} onPress={onAction} style={styles.action} />}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { alignItems: 'center', gap: spacing.sm, padding: spacing.lg },
    title: { ...typography.h2, color: colors.textPrimary, textAlign: 'center' },
    subtitle: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    action: { minWidth: 160, marginTop: spacing.sm },
  }),
);
