import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useWays } from './useWays';

/** In place of the estimates, for whoever doesn't want their health data to be used. */
export function EstimatesStopped() {
  const styles = useStyles();
  const translate = useTranslate();
  const go = useWays();
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.progress.healthspan.stoppedTitle')}</Heading>
      <Text style={styles.body}>{translate('ui.progress.healthspan.stoppedBody')}</Text>
      <Button
        variant="secondary"
        label={translate('ui.more.privacySettings.title')}
        onPress={() => go('privacy')}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    body: { ...typography.bodySmall, marginBottom: spacing.sm, color: colors.textSecondary },
  }),
);
