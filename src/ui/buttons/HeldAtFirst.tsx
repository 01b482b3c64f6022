import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const HOLD_MS = 500;

type HeldAtFirstProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** For what comes by itself or with a late answer, under a finger that is about to press what lay there before. */
export function HeldAtFirst({ children, style }: HeldAtFirstProps) {
  const [isHeld, setIsHeld] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsHeld(false), HOLD_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={[style, isHeld && styles.held]}>{children}</View>;
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });
