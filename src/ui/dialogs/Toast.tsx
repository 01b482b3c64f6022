import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../text/Text';
import { elevation, layout, radius, spacing, themed, typography } from '../theme/theme';

export type ToastTone = 'info' | 'success' | 'error';

export type ToastItem = { id: number; message: string; tone: ToastTone };

const FADE_IN_MS = 180;
const FADE_OUT_MS = 220;
const ABOVE_TAB_BAR = 88;
const GAP = 8;

type ToastProps = {
  toast: ToastItem;
  /** Its time is over. */
  isLeaving: boolean;
  footerHeight: number | null;
  onDone: (id: number) => void;
};

/** In a file of its own, so that opening the app doesn't wait for what only a toast needs. */
export const Toast = ({ toast, isLeaving, footerHeight, onDone }: ToastProps) => {
  const toneColors = useToneColors();
  const styles = useStyles();
  const { id, message, tone } = toast;
  const { bottom } = useSafeAreaInsets();
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: Platform.OS !== 'web' });
    if (isLeaving) fade(0, FADE_OUT_MS).start(() => onDone(id));
    else fade(1, FADE_IN_MS).start();
  }, [id, isLeaving, onDone, opacity]);

  return (
    <Animated.View
      accessible
      role="alert"
      aria-live="polite"
      style={[
        styles.bar,
        { bottom: bottom + (footerHeight === null ? ABOVE_TAB_BAR : footerHeight + GAP), opacity },
      ]}
    >
      <View style={[styles.dot, { backgroundColor: toneColors[tone] }]} />
      <Text style={styles.message}>{message}</Text>
    </Animated.View>
  );
};

const useToneColors = themed((colors) => ({
  info: colors.inversePrimary,
  success: colors.success,
  error: colors.danger,
}));

const useStyles = themed((colors) =>
  StyleSheet.create({
    bar: {
      ...elevation(colors).floating,
      // In a window so low that the whole page scrolls, it must not stand below what is seen.
      position: Platform.OS === 'web' ? ('fixed' as 'absolute') : 'absolute',
      left: spacing.md,
      right: spacing.md,
      maxWidth: layout.maxContentWidth,
      marginHorizontal: 'auto',
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
      borderRadius: radius.xs,
      backgroundColor: colors.inverseSurface,
      pointerEvents: 'none',
    },
    dot: { width: 8, height: 8, borderRadius: 4 },
    message: { ...typography.bodySmall, flex: 1, color: colors.inverseOnSurface },
  }),
);
