import { type Insets, Platform, type PressableProps, View } from 'react-native';

const allAround = (distance: number): Insets => ({
  top: distance,
  bottom: distance,
  left: distance,
  right: distance,
});

/** A browser knows no `hitSlop`. There, an invisible part of the control reaches as far. */
export function HitSlop({ slop }: { slop: PressableProps['hitSlop'] }) {
  if (Platform.OS !== 'web' || !slop) return null;
  const { top = 0, bottom = 0, left = 0, right = 0 } = typeof slop === 'number' ? allAround(slop) : slop;
  return <View style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }} />;
}
