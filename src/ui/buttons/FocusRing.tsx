import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/theme';

type FocusRingProps = {
  visible: boolean;
  /** Corner radius of the control that the ring is placed in. */
  radius: number;
  /** How far the ring reaches beyond the control; a negative one lies inside. */
  offset?: number;
};

export function FocusRing({ visible, radius, offset = 5 }: FocusRingProps) {
  const { colors } = useTheme();
  if (!visible) return null;
  const place = { inset: -offset, borderRadius: Math.max(0, radius + offset), borderColor: colors.focus };
  return <View style={[styles.ring, place]} />;
}

/** For controls that show their focus themselves: a browser would add an outline of its own. */
export const withoutOutline = { outlineStyle: 'solid', outlineWidth: 0 } as const;

const styles = StyleSheet.create({
  ring: { position: 'absolute', borderWidth: 2, pointerEvents: 'none' },
});
