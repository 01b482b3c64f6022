import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { extractErrorMessage, extractErrorStatus } from '../../api/http/errors';
import { useTranslate } from '../../i18n/useTranslate';
import { Button } from '../buttons/Button';
import { Card } from '../cards/Card';
import { Text } from '../text/Text';
import { spacing, themed, typography } from '../theme/theme';

export type ErrorStateProps = {
  message?: string;
  /** Of what may have been deleted on another phone, or else its page would blame the connection. */
  error?: unknown;
  onRetry?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Stands where a screen's data would, after a failed request. */
export function ErrorState({ message, error, onRetry, style }: ErrorStateProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const text = message ?? translate('common.checkConnection');
  return (
    <Card role="alert" aria-live="assertive" style={[styles.card, style]}>
      <Text style={styles.title}>{translate('common.somethingWentWrong')}</Text>
      <Text style={styles.message}>
        {extractErrorStatus(error) === 404 ? extractErrorMessage(error, text) : text}
      </Text>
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
