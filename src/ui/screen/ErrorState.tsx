import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Button } from '../buttons/Button';
import { Card } from '../cards/Card';
import { Text } from '../text/Text';
import { spacing, themed, typography } from '../theme/theme';

export type ErrorStateProps = { message?: string; onRetry?: () => void; style?: StyleProp<ViewStyle> };

/** Stands where a screen's data would, after a failed request. */
export function ErrorState({ message, onRetry, style }: ErrorStateProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card role="alert" style={[styles.card, style]}>
      <Text style={styles.title}>{translate('common.somethingWentWrong')}</Text>
      <Text style={styles.message}>{message ?? translate('common.checkConnection')}</Text>
      {onRetry && (
        <Button
          variant="secondary"
          label={translate('common.retry')}
          onPress={onRetry}
          style={styles.retry}
        />
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
    title: { ...typography.h2, color: colors.textPrimary, textAlign: 'center' },
    message: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    retry: { minWidth: 140, marginTop: spacing.sm },
  }),
);
