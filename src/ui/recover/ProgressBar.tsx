import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/theme';

type ProgressBarProps = {
  /** From 0 to 1. */
  progress: number;
  height?: number;
  color?: string;
};

/** Says nothing to screen readers: the figure stands beside it in words. */
export function ProgressBar({ progress, height = 4, color }: ProgressBarProps) {
  const { colors } = useTheme();
  const shape = { height, borderRadius: height / 2 };
  const width = `${Math.min(1, Math.max(0, progress)) * 100}%` as const;
  return (
    <View style={[styles.track, shape, { backgroundColor: colors.surfaceHigh }]}>
      <View style={[shape, { width, backgroundColor: color ?? colors.accent }]} />
    </View>
  );
}

const styles = StyleSheet.create({ track: { overflow: 'hidden' } });
