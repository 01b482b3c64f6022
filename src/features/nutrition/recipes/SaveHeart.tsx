import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { radius, themed, touch, useTheme } from '../../../ui/theme/theme';

const SIZE = 40;

type SaveHeartProps = { saved: boolean; label: string; onPress: () => void; style?: StyleProp<ViewStyle> };

export function SaveHeart({ saved, label, onPress, style }: SaveHeartProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const color = saved ? colors.pink : colors.textPrimary;
  return (
    <PressSurface
      aria-label={label}
      onPress={onPress}
      hitSlop={(touch.min - SIZE) / 2}
      radius={radius.pill}
      pressedOpacity={0.7}
      style={[styles.heart, style]}
      contentStyle={styles.content}
    >
      <Icon name="heart" size={20} color={color} fill={saved ? color : 'none'} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    heart: { width: SIZE, height: SIZE, backgroundColor: colors.surface },
    content: { alignItems: 'center', justifyContent: 'center' },
  }),
);
