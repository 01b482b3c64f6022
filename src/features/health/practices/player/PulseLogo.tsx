import { StyleSheet, View } from 'react-native';
import { BrandMark } from '../../../../ui/marks/BrandMark';
import { PulsingView } from '../../../../ui/motion/PulsingView';
import { useTheme } from '../../../../ui/theme/theme';

/** Something calm to look at. It breathes on when the practice is paused. */
export function PulseLogo() {
  const { colors } = useTheme();
  return (
    <View aria-hidden style={styles.room}>
      <PulsingView pulse="glow" style={[styles.disc, { backgroundColor: colors.accent }]} />
      <BrandMark size={72} />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { height: 150, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', width: 120, height: 120, borderRadius: 60, opacity: 0.15 },
});
