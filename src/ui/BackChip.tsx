import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { colors, radius, themed, touch } from './theme';

type BackChipProps = { label: string; onPress: () => void; iconSize?: number };

const SIZE = 32;

/** The small back control of pages without a header; fingers get more room than it shows. */
export function BackChip({ label, onPress, iconSize = 16 }: BackChipProps) {
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={styles.target}>
      <View style={styles.chip}>
        <Icon name="chevron-left" size={iconSize} />
      </View>
    </Pressable>
  );
}

const styles = themed(() =>
  StyleSheet.create({
    target: {
      alignSelf: 'flex-start',
      padding: (touch.min - SIZE) / 2,
      margin: (SIZE - touch.min) / 2,
    },
    chip: {
      width: SIZE,
      height: SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.surface,
    },
  }),
);
