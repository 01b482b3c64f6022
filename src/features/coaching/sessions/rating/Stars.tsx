import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../../ui/Icon';
import { useTheme } from '../../../../ui/theme/theme';

export const STARS = [1, 2, 3, 4, 5] as const;

export function Star({ isFilled, size }: { isFilled: boolean; size: number }) {
  const { colors } = useTheme();
  return (
    <Icon
      name="star"
      size={size}
      color={isFilled ? colors.warning : colors.textMuted}
      fill={isFilled ? colors.warning : 'none'}
    />
  );
}

/** Only to look at: so many of five. */
export function Stars({ count }: { count: number }) {
  return (
    <View style={styles.row}>
      {STARS.map((star) => (
        <Star key={star} isFilled={star <= count} size={18} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 2 } });
