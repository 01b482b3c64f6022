import { StyleSheet, View } from 'react-native';
import type { DeviceSyncStatus } from '../../../../api/health/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import { clock } from '../../../../platform/clock';
import { Card } from '../../../../ui/cards/Card';
import { ProgressRing } from '../../../../ui/charts/ProgressRing';
import { ActionButton } from '../../../../ui/recover/ActionButton';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { useTimeAgo } from '../../../../ui/time/useTimeAgo';
import { lastSyncOf, syncHealthShare } from './syncHealth';

type SyncHealthCardProps = { devices: DeviceSyncStatus[]; onAdd: () => void; onSync: () => void };

export function SyncHealthCard({ devices, onAdd, onSync }: SyncHealthCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const time = useTimeAgo(lastSyncOf(devices));
  const share = syncHealthShare(devices, clock.now());
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.lines}>
        <Heading>{translate('ui.recover.syncDashboard.syncHealth')}</Heading>
        <Text style={styles.last}>
          {devices.length
            ? translate('ui.recover.syncDashboard.lastSyncColon', { time })
            : translate('ui.recover.syncDashboard.noDevicesConnected')}
        </Text>
        <ActionButton
          label={translate(
            devices.length ? 'ui.recover.syncDashboard.syncAllNow' : 'ui.recover.syncDashboard.addDevice',
          )}
          onPress={devices.length ? onSync : onAdd}
          style={styles.button}
        />
      </View>
      <ProgressRing progress={share / 100} size={64} strokeWidth={6} color={colors.success}>
        <Text maxFontSizeMultiplier={1} style={styles.share}>{`${share}%`}</Text>
      </ProgressRing>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    lines: { flex: 1, alignItems: 'flex-start', gap: spacing.xs },
    last: { ...typography.meta, color: colors.textSecondary },
    button: { height: 40, marginTop: spacing.xs },
    share: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.textPrimary },
  }),
);
