import { Animated, StyleSheet, View } from 'react-native';
import { BrandMark } from '../../../../ui/marks/BrandMark';
import { useTheme } from '../../../../ui/theme';
import { useSlowPulse } from './useSlowPulse';

/** Something calm to look at. It breathes on when the practice is paused. */
export function PulseLogo() {
  const { colors } = useTheme();
  const pulse = useSlowPulse();
  return (
    <View aria-hidden style={styles.room}>
      <Animated.View style={[styles.disc, { backgroundColor: colors.accent }, pulse]} />
      <BrandMark size={72} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { height: 150, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', width: 120, height: 120, borderRadius: 60, opacity: 0.15 },
});
