import { type ReactNode, useContext, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

type TopStripProps = {
  /** Lies over the top of every screen, the status bar included. May be empty. */
  strip: ReactNode;
  children: ReactNode;
};

/**
 * Makes room for a strip above the screens: as far as it reaches, it counts as part of the status bar, of
 * which they all keep clear. Its height is measured, since it grows with the member's text.
 */
export function TopStrip({ strip, children }: TopStripProps) {
  const insets = useContext(SafeAreaInsetsContext);
  const [height, setHeight] = useState(0);
  const room = useMemo(() => insets && { ...insets, top: Math.max(insets.top, height) }, [insets, height]);
  return (
    <>
      <SafeAreaInsetsContext value={room}>{children}</SafeAreaInsetsContext>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.strip}>
        {strip}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999, pointerEvents: 'none' },
});
