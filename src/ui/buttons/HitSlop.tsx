import { type Insets, Platform, type PressableProps, View } from 'react-native';

const allAround = (distance: number): Insets => ({
  top: distance,
  bottom: distance,
  left: distance,
  right: distance,
});

type HitSlopProps = {
  slop: PressableProps['hitSlop'];
  /** Width of the control's border, which what lies within a control is placed inside of. */
  border?: number;
};

/** A browser knows no `hitSlop`. There, an invisible part of the control reaches as far. */
export function HitSlop({ slop, border = 0 }: HitSlopProps) {
  if (Platform.OS !== 'web' || !slop) return null;
  const { top = 0, bottom = 0, left = 0, right = 0 } = typeof slop === 'number' ? allAround(slop) : slop;
  const reach = {
    top: -top - border,
    bottom: -bottom - border,
    left: -left - border,
    right: -right - border,
  };
  return <View style={[{ position: 'absolute' }, reach]} />;
}
