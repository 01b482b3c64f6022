import { StyleSheet, View } from 'react-native';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch } from '../../../../ui/theme/theme';

type CookingHeaderProps = {
  /** Counted from 0; the number of steps once all are done. */
  place: number;
  steps: number;
  backLabel: string;
  onBack: () => void;
};

export function CookingHeader({ place, steps, backLabel, onBack }: CookingHeaderProps) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <IconButton
        icon="chevron-left"
        accessibilityLabel={backLabel}
        variant="plain"
        size={touch.min}
        iconSize={28}
        onPress={onBack}
      />
      <View aria-hidden style={styles.bar}>
        {Array.from({ length: steps }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the segments are all alike
          <View key={index} style={[styles.segment, index <= place && styles.reached]} />
        ))}
      </View>
      <Text style={styles.counter}>
        {Math.min(place + 1, steps)} / {steps}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 64, marginLeft: -12 },
    bar: { flex: 1, flexDirection: 'row', gap: 4 },
    segment: { flex: 1, height: 6, borderRadius: radius.pill, backgroundColor: colors.surfaceHigh },
    reached: { backgroundColor: colors.success },
    counter: {
      fontFamily: fonts.bodySemi,
      fontSize: 16,
      fontVariant: ['tabular-nums'],
      color: colors.textSecondary,
    },
  }),
);
