import { StyleSheet, View } from 'react-native';
import type { DeviceStatus } from '../../../api/health/devices';
import { Text } from '../../../ui/text/Text';
import { typography, useTheme } from '../../../ui/theme/theme';
import { STATUS_COLOR } from './deviceLook';

/** A dot and words of one colour. */
export function StatusBadge({ status, label }: { status: DeviceStatus; label: string }) {
  const { colors } = useTheme();
  const color = colors[STATUS_COLOR[status]];
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  // Beside the first of several lines.
  dot: { width: 8, height: 8, marginTop: 5, borderRadius: 4 },
  label: { ...typography.meta, flexShrink: 1 },
});
