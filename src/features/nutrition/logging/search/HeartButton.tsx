import { StyleSheet } from 'react-native';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Icon } from '../../../../ui/Icon';
import { radius, touch, useTheme } from '../../../../ui/theme/theme';

const SIZE = 32;

type HeartButtonProps = { isFilled: boolean; label: string; hint?: string; onPress: () => void };

export function HeartButton({ isFilled, label, hint, onPress }: HeartButtonProps) {
  const { colors } = useTheme();
  const color = isFilled ? colors.warning : colors.textMuted;
  return (
    <PressSurface
      aria-label={label}
      accessibilityHint={hint}
      onPress={onPress}
      hitSlop={{ top: (touch.min - SIZE) / 2, bottom: (touch.min - SIZE) / 2, left: 4, right: 4 }}
      radius={radius.pill}
      pressedOpacity={0.6}
      style={styles.heart}
      contentStyle={styles.content}
    >
      <Icon name="heart" size={18} color={color} fill={isFilled ? color : 'none'} />
    </PressSurface>
  );
}

const styles = StyleSheet.create({
  heart: { width: SIZE, height: SIZE },
  content: { alignItems: 'center', justifyContent: 'center' },
});
