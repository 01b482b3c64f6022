import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/Icon';

export function ReadingBadge({ icon, color }: { icon: IconName; color: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Icon name={icon} size={16} color="#ffffff" />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
});
