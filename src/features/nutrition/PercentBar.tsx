import { StyleSheet, View } from 'react-native';
import { radius, useTheme } from '../../ui/theme/theme';

type PercentBarProps = { percent: number; color: string };

/** Full from 100 on. Says nothing to screen readers: the figures stand beside it. */
export function PercentBar({ percent, color }: PercentBarProps) {
  const { colors } = useTheme();
  const width = `${Math.min(100, Math.max(0, percent))}%` as const;
  return (
    <View style={[styles.bar, { backgroundColor: colors.surfaceHigh }]}>
      <View style={[styles.bar, { width, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { height: 6, borderRadius: radius.pill, overflow: 'hidden' } });
