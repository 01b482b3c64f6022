import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHold } from './useHold';

/** For controls that come up under the finger that opened their page or sheet: its second tap must not press one. */
export function HeldAtFirst({ children }: { children: ReactNode }) {
  const { isHeld } = useHold(true);
  return <View style={isHeld && styles.held}>{children}</View>;
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });
