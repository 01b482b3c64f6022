import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import type { Metric } from './compositionFacts';

/** A figure with where it comes from. */
export function MetricRow({ label, isEstimated, value, detail }: Metric) {
  const styles = useStyles();
  const translate = useTranslate();
  const spoken = { label, value: value ?? translate('ui.progress.bodyComposition.notAvailable'), detail };
  return (
    <View
      accessible
      role="img"
      aria-label={
        isEstimated
          ? translate('ui.progress.bodyComposition.metricA11yEstimated', spoken)
          : translate('ui.progress.bodyComposition.metricA11y', spoken)
      }
      style={styles.row}
    >
      <View style={styles.lines}>
        <Text style={styles.label}>
          {label}
          {isEstimated && <Text style={styles.mark}> (~)</Text>}
        </Text>
        <Text style={styles.detail}>{detail}</Text>
      </View>
      <Text style={[styles.value, value === null && styles.missing]}>{value ?? '—'}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingVertical: 12,
      paddingHorizontal: spacing.md,
    },
    lines: { flex: 1, minWidth: 0, gap: 2 },
    label: { ...typography.label, fontSize: 15, color: colors.textPrimary },
    mark: { color: colors.textSecondary },
    detail: { ...typography.meta, color: colors.textSecondary },
    value: { fontFamily: fonts.bodyBold, fontSize: 18, color: colors.accentText },
    missing: { color: colors.textMuted },
  }),
);
