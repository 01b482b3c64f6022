import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

const BARS = [10, 16, 22, 16, 10];

/** No sensor is read yet. */
export function HeartRateStrip() {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.strip}>
      <View style={styles.texts}>
        <Text style={styles.title}>{translate('ui.train.activityTracker.wearableHr')}</Text>
        <Text style={styles.state}>{translate('ui.train.activityTracker.notConnected')}</Text>
      </View>
      <View aria-hidden style={styles.bars}>
        {BARS.map((height, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: The bars never change.
          <View key={index} style={[styles.bar, { height }]} />
        ))}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    texts: { flex: 1 },
    title: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    state: { ...typography.meta, color: colors.textMuted },
    bars: { flexDirection: 'row', alignItems: 'center', gap: 4 },
    bar: { width: 5, borderRadius: 3, backgroundColor: colors.surfaceHigh },
  }),
);
