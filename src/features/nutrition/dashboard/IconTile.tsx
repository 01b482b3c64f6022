import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/Icon';
import { radius } from '../../../ui/theme/theme';

type IconTileProps = { icon: IconName; color: string; background: string };

export const IconTile = ({ icon, color, background }: IconTileProps) => (
  <View style={[styles.tile, { backgroundColor: background }]}>
    <Icon name={icon} size={18} color={color} />
  </View>
);

const styles = StyleSheet.create({
  tile: { width: 36, height: 36, borderRadius: radius.sm, alignItems: 'center', justifyContent: 'center' },
});
