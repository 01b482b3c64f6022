import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../../ui/Icon';
import { useReducedMotion } from '../../../../ui/motion/useReducedMotion';
import { useTheme } from '../../../../ui/theme/theme';
import { Ripples } from './Ripples';

const SIZE = 170;

/** A decoration; what the device is stands below in words. */
export function DeviceHero({ icon }: { icon: IconName }) {
  const { colors } = useTheme();
  const isStill = useReducedMotion();
  const fill = { backgroundColor: colors.accent };
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.area}>
      {!isStill && <Ripples ringStyle={[styles.disc, styles.ring, fill]} />}
      <View style={[styles.disc, fill]}>
        <Icon name={icon} size={40} color={colors.textOnAccent} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { height: 210, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { position: 'absolute' },
});
