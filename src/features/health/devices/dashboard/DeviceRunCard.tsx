import { StyleSheet, View } from 'react-native';
import type { DeviceSyncStatus } from '../../../../api/health/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { ActionButton } from '../../../../ui/recover/ActionButton';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useTimeAgo } from '../../../../ui/time/useTimeAgo';

type DeviceRunCardProps = { status: DeviceSyncStatus; onImport: () => void; onRemove: () => void };

/** A device and how its last sync went. */
export function DeviceRunCard({ status: { device, latestRun }, onImport, onRemove }: DeviceRunCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const time = useTimeAgo(latestRun?.finishedAt ?? latestRun?.startedAt);
  const lastRun = () => {
    if (!latestRun) return translate('ui.recover.syncDashboard.neverSynced');
    if (latestRun.status !== 'success') return translate('ui.recover.syncDashboard.lastSyncFailed');
    return translate('ui.recover.syncDashboard.lastSyncRecords', {
      time,
      count: latestRun.recordsIngested,
    });
  };
  return (
    <Card variant="outlined" role="group" aria-label={device.name} style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.name}>
          {device.name}
        </Text>
        <Text style={[styles.run, latestRun?.status === 'error' && styles.failed]}>{lastRun()}</Text>
      </View>
      <View style={styles.buttons}>
        <ActionButton
          variant="outline"
          label={translate('ui.recover.syncDashboard.importValues')}
          accessibilityHint={device.name}
          onPress={onImport}
          style={styles.button}
        />
        <ActionButton
          variant="dark"
          label={translate('ui.recover.syncDashboard.remove')}
          accessibilityHint={device.name}
          onPress={onRemove}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    name: { fontFamily: fonts.bodyBold, fontSize: 15, color: colors.textPrimary },
    run: { ...typography.meta, color: colors.textMuted },
    failed: { color: colors.dangerText },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    button: { flexGrow: 1, flexBasis: 120 },
  }),
);
