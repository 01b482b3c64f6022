import { StyleSheet, View } from 'react-native';
import type { HealthConnection } from '../../../../api/health/healthConnections';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PROVIDER_LABEL } from '../../../../lib/health/healthProviders';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { Icon } from '../../../../ui/Icon';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { scopesInWords } from './otherConsents';

type ConsentCardProps = { consent: HealthConnection; isRevoking: boolean; onRevoke: () => void };

export function ConsentCard({ consent, isRevoking, onRevoke }: ConsentCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const provider = PROVIDER_LABEL[consent.provider];
  const scopes = scopesInWords(consent) || translate('ui.more.healthConnect.noDataTypes');
  const ask = () =>
    confirmAction(
      translate('ui.more.healthConnect.revokeTitle'),
      translate('ui.more.healthConnect.revokeBody', { provider }),
      translate('ui.more.healthConnect.revoke'),
      onRevoke,
      true,
      translate('ui.more.healthConnect.cancel'),
    );
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Icon name="heart-pulse" size={22} color={colors.success} />
        <View style={styles.lines}>
          <Heading>{provider}</Heading>
          <Text style={styles.scopes}>{translate('ui.more.healthConnect.allowed', { scopes })}</Text>
        </View>
        <Pill tone="success" label={translate('ui.more.healthConnect.connected')} />
      </View>
      <Button
        variant="secondary"
        label={translate('ui.more.healthConnect.revokeAccess')}
        accessibilityHint={provider}
        loading={isRevoking}
        onPress={ask}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
    lines: { flex: 1, minWidth: 120 },
    scopes: { ...typography.meta, marginTop: spacing.xs, color: colors.textSecondary },
  }),
);
