import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const HOLD_MS = 500;

type HeldAtFirstProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** What it is about: with another one it is held anew. */
  subject?: string;
};

/** For what comes by itself or with a late answer, under a finger that is about to press what lay there before. */
export function HeldAtFirst({ children, style, subject = '' }: HeldAtFirstProps) {
  const [released, setReleased] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(() => setReleased(subject), HOLD_MS);
    return () => clearTimeout(timer);
  }, [subject]);
  return <View style={[style, released !== subject && styles.held]}>{children}</View>;
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });
