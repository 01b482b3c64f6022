import { StyleSheet, View } from 'react-native';
import type { Device, DeviceStatus } from '../../../../api/health/devices';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Card } from '../../../../ui/cards/Card';
import { Icon } from '../../../../ui/Icon';
import { CircleButton } from '../../../../ui/recover/CircleButton';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { useTimeAgo } from '../../../../ui/time/useTimeAgo';
import { DeviceTile } from '../DeviceTile';
import { KIND_ICON, KIND_KEYS, providerName } from '../deviceLook';
import { StatusBadge } from '../StatusBadge';

const STATUS_KEYS: Record<DeviceStatus, TextKey> = {
  paired: 'ui.recover.connectedDevices.statusConnected',
  syncing: 'ui.recover.connectedDevices.statusSyncing',
  error: 'ui.recover.connectedDevices.statusSyncError',
  disconnected: 'ui.recover.connectedDevices.statusDisconnected',
};

type DeviceCardProps = { device: Device; onOpen: () => void; onSync: () => void };

export function DeviceCard({ device, onOpen, onSync }: DeviceCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, kind, provider, status, batteryPct, lastSyncAt, lastError } = device;
  const time = useTimeAgo(lastSyncAt);
  return (
    <Card variant="outlined" style={styles.card}>
      <PressSurface
        onPress={onOpen}
        radius={radius.card}
        ringOffset={-3}
        pressedOpacity={0.85}
        style={styles.open}
        contentStyle={styles.content}
      >
        <DeviceTile icon={KIND_ICON[kind]} />
        <View style={styles.lines}>
          <View style={styles.nameLine}>
            <Text style={styles.name}>{name}</Text>
            <StatusBadge status={status} label={translate(STATUS_KEYS[status])} />
          </View>
          <Text style={styles.line}>{`${translate(KIND_KEYS[kind])} · ${providerName(provider)}`}</Text>
          <View style={styles.facts}>
            <View style={styles.fact}>
              <Icon name="battery" size={14} color={colors.textMuted} />
              <Text style={styles.line}>
                {batteryPct === null
                  ? translate('ui.recover.connectedDevices.batteryNotReported')
                  : `${batteryPct}%`}
              </Text>
            </View>
            <View style={styles.fact}>
              <Icon name="refresh-cw" size={14} color={colors.textMuted} />
              <Text style={styles.line}>
                {lastSyncAt
                  ? translate('ui.recover.connectedDevices.syncedAgo', { time })
                  : translate('ui.recover.connectedDevices.neverSynced')}
              </Text>
            </View>
          </View>
          {lastError && (
            <Text style={styles.error}>
              {translate('ui.recover.connectedDevices.lastError', { error: lastError })}
            </Text>
          )}
        </View>
      </PressSurface>
      <CircleButton
        icon="refresh-cw"
        tint={colors.accent}
        label={translate('ui.recover.connectedDevices.syncDeviceA11y', { name })}
        onPress={onSync}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      padding: 0,
      paddingRight: spacing.sm,
    },
    open: { flex: 1 },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingVertical: spacing.md,
      paddingLeft: spacing.md,
      paddingRight: spacing.xs,
    },
    lines: { flex: 1, gap: 2 },
    nameLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    name: { fontFamily: fonts.bodyBold, fontSize: 15, color: colors.textPrimary },
    line: { ...typography.meta, flexShrink: 1, color: colors.textSecondary },
    facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
    fact: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4 },
    error: { ...typography.meta, color: colors.dangerText },
  }),
);
