import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/Icon';
import { useTheme } from '../../../ui/theme/theme';
import { HEART_RED } from './heartRed';

export function ReadingBadge({ icon, color }: { icon: IconName; color: string }) {
  const { colors } = useTheme();
  // The theme's own colours are pale in the dark, where white would be lost on them.
  const mark = color === HEART_RED ? '#ffffff' : colors.background;
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Icon name={icon} size={16} color={mark} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
});
