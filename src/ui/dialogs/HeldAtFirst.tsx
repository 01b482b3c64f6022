import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHold } from '../useHold';

/** For choices that come up under the finger that opened their sheet: its second tap must not take one. */
export function HeldAtFirst({ children }: { children: ReactNode }) {
  const { isHeld } = useHold(true);
  return <View style={isHeld && styles.held}>{children}</View>;
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });
