import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/Icon';
import { radius, useTheme } from '../../../ui/theme/theme';

export function DeviceTile({ icon }: { icon: IconName }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.tile, { backgroundColor: colors.accentSoft }]}>
      <Icon name={icon} size={22} color={colors.accent} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
});
