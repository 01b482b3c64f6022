import { StyleSheet, View } from 'react-native';
import type { Device, DeviceStatus } from '../../../../api/health/devices';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { useTimeAgo } from '../../../../ui/time/useTimeAgo';
import { DeviceTile } from '../DeviceTile';
import { StatusBadge } from '../StatusBadge';

const STATUS_KEYS: Record<DeviceStatus, TextKey> = {
  paired: 'ui.more.appleHealthDevices.statusConnected',
  syncing: 'ui.more.appleHealthDevices.statusSyncing',
  error: 'ui.more.appleHealthDevices.statusError',
  disconnected: 'ui.more.appleHealthDevices.statusDisconnected',
};

export function DeviceSummary({ device }: { device: Device }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, status, lastSyncAt, batteryPct } = device;
  const time = useTimeAgo(lastSyncAt);
  const synced = lastSyncAt
    ? translate('ui.more.appleHealthDevices.syncedAgo', { time })
    : translate('ui.more.appleHealthDevices.neverSynced');
  return (
    <Card variant="outlined" style={styles.card}>
      <View style={styles.header}>
        <DeviceTile icon="watch" />
        <View style={styles.lines}>
          <Text role="heading" aria-level={2} style={styles.name}>
            {name}
          </Text>
          <StatusBadge status={status} label={`${translate(STATUS_KEYS[status])} · ${synced}`} />
        </View>
      </View>
      <View style={styles.battery}>
        <Text style={styles.batteryLabel}>{translate('ui.more.appleHealthDevices.batteryLevel')}</Text>
        <Icon name="battery" size={18} color={colors.success} />
        <Text style={styles.batteryValue}>
          {batteryPct === null
            ? translate('ui.more.appleHealthDevices.batteryNotReported')
            : `${batteryPct}%`}
        </Text>
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    lines: { flex: 1, gap: 2 },
    name: { fontFamily: fonts.bodyBold, fontSize: 16, color: colors.textPrimary },
    battery: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingTop: 12,
      borderTopWidth: 1,
      borderTopColor: colors.border,
    },
    batteryLabel: { ...typography.bodySmall, flex: 1, color: colors.textSecondary },
    batteryValue: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
