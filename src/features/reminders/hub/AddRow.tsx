import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

export function AddRow({ label, onPress }: { label: string; onPress: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={label}
      onPress={onPress}
      radius={radius.sm}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      <View style={styles.square}>
        <Icon name="plus" size={20} color={colors.accentText} />
      </View>
      <Text style={styles.label}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { minHeight: touch.min },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    square: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: colors.accent,
      borderRadius: radius.md,
    },
    label: { ...typography.label, flexShrink: 1, color: colors.accentText },
  }),
);
