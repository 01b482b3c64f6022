import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

export function CycleLegend() {
  const styles = useStyles();
  const translate = useTranslate();
  const sample = (swatch: StyleProp<ViewStyle>, label: TextKey) => (
    <View style={styles.sample}>
      <View style={styles.place}>
        <View style={swatch} />
      </View>
      <Text style={styles.text}>{translate(label)}</Text>
    </View>
  );
  return (
    <View style={styles.legend}>
      <View style={styles.samples}>
        {sample([styles.circle, styles.period], 'ui.cycle.calendar.legendPeriod')}
        {sample([styles.circle, styles.spotting], 'ui.cycle.flow.spotting')}
        {sample([styles.circle, styles.predicted], 'ui.cycle.calendar.legendPredicted')}
        {sample(styles.dot, 'ui.cycle.calendar.legendDetails')}
      </View>
      <Text style={styles.text}>{translate('ui.cycle.calendar.hint')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    legend: { gap: spacing.sm, paddingHorizontal: spacing.sm },
    samples: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: spacing.xs },
    sample: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    place: { width: 14, height: 14, alignItems: 'center', justifyContent: 'center' },
    circle: { width: 14, height: 14, borderRadius: 7 },
    period: { backgroundColor: colors.tertiary },
    spotting: { backgroundColor: colors.tertiaryContainer },
    predicted: { borderWidth: 1.5, borderStyle: 'dashed', borderColor: colors.tertiary },
    dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: colors.onSurface },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
