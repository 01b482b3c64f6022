import { StyleSheet, View } from 'react-native';
import type { Device, DevicePermission } from '../../../../api/health/devices';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, useTheme } from '../../../../ui/theme/theme';
import { hasPermissions } from '../useDevicePermissions';

const CHIPS: [label: TextKey, permission: DevicePermission][] = [
  ['ui.recover.connectedDevices.chipSteps', 'steps'],
  ['ui.recover.connectedDevices.chipHeartRate', 'heart_rate'],
  ['ui.recover.connectedDevices.chipSleep', 'sleep'],
  ['ui.recover.connectedDevices.chipSpo2', 'spo2'],
];

/** Which kinds of data any device may supply. They tell, and can't be pressed. */
export function DataTypeChips({ devices }: { devices: readonly Device[] }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      {CHIPS.map(([label, permission]) => {
        const isOn = devices.some((device) => hasPermissions(device, [permission]));
        return (
          <View key={permission} style={styles.chip}>
            <Text style={[styles.label, isOn && styles.labelOn]}>{translate(label)}</Text>
            {isOn && <Icon name="check" size={14} color={colors.success} />}
          </View>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    chip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 34,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: colors.border,
      borderRadius: radius.pill,
      backgroundColor: colors.surface,
    },
    label: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.textMuted },
    labelOn: { color: colors.textPrimary },
  }),
);
