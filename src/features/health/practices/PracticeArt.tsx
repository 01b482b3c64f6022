import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../../../ui/Icon';
import { radius, useTheme } from '../../../ui/theme/theme';

type PracticeArtProps = {
  height?: number;
  /** Of the large circle and the icon. */
  tint?: string;
  icon?: IconName;
  style?: StyleProp<ViewStyle>;
};

const circle = (diameter: number, place: ViewStyle): ViewStyle => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
  ...place,
});

/** Decoration at the head of a practice. */
export function PracticeArt({ height = 140, tint, icon = 'flower', style }: PracticeArtProps) {
  const { colors } = useTheme();
  const color = tint ?? colors.accent;
  return (
    <View
      aria-hidden
      style={[
        styles.panel,
        { height, backgroundColor: colors.infoSurface, borderColor: colors.infoBorder },
        style,
      ]}
    >
      <View
        style={[
          styles.glow,
          circle(height * 1.5, { left: -height * 0.3, top: -height * 0.5, backgroundColor: color }),
        ]}
      />
      <View
        style={[
          styles.glow,
          circle(height * 1.1, {
            right: -height * 0.25,
            bottom: -height * 0.5,
            backgroundColor: colors.aiAccent,
          }),
        ]}
      />
      <View style={[styles.disc, circle(height * 0.42, {})]}>
        <Icon name={icon} size={Math.max(20, height * 0.2)} color={color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.md,
    overflow: 'hidden',
  },
  glow: { position: 'absolute', opacity: 0.1 },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255,255,255,0.06)' },
});
