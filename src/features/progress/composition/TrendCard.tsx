import { StyleSheet, View } from 'react-native';
import type { BodyCompositionReport } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { DualLineChart } from '../charts/DualLineChart';
import { LegendDot } from '../charts/LegendDot';

/** How body fat and lean mass have moved against each other. */
export function TrendCard({ trend }: Pick<BodyCompositionReport, 'trend'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { wt, wtUnit } = useMeasureUnits();
  const width = useChartWidth();
  const fat = trend.map(({ at, bodyFatPercent }) => ({ at, value: bodyFatPercent }));
  const lean = trend.flatMap(({ at, leanMassKg }) =>
    leanMassKg === null ? [] : { at, value: wt(leanMassKg) },
  );
  const fatLabel = translate('ui.progress.bodyComposition.bodyFat');
  const leanLabel = translate('ui.progress.bodyComposition.leanMassEstimated');
  const [from, to] = [fat[0]?.value, fat.at(-1)?.value];
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <LegendDot color={colors.accent} label={translate('ui.progress.bodyComposition.bodyFatPercent')} />
        <LegendDot color={colors.aiAccent} label={leanLabel} />
      </View>
      {fat.length > 1 ? (
        <>
          <DualLineChart
            a={fat}
            b={lean}
            width={width}
            accessibilityLabel={translate('ui.progress.bodyComposition.chartA11y', { from, to })}
          />
          <View style={styles.row}>
            <ChangeTile label={fatLabel} change={`${from}% → ${to}%`} />
            {lean.length > 1 && (
              <ChangeTile
                label={leanLabel}
                change={`${lean[0]!.value.toFixed(1)} → ${lean.at(-1)!.value.toFixed(1)} ${wtUnit}`}
              />
            )}
          </View>
          <Text style={styles.note}>{translate('ui.progress.bodyComposition.ownScaleNote')}</Text>
        </>
      ) : (
        <View style={styles.empty}>
          <Icon name="line-chart" color={colors.textMuted} />
          <Text style={[styles.note, styles.emptyText]}>
            {translate('ui.progress.bodyComposition.trendEmpty')}
          </Text>
        </View>
      )}
    </Card>
  );
}

function ChangeTile({ label, change }: { label: string; change: string }) {
  const styles = useStyles();
  return (
    <View style={styles.tile}>
      <Text style={styles.note}>{label}</Text>
      <Text style={styles.change}>{change}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, rowGap: spacing.sm },
    note: { ...typography.meta, color: colors.textSecondary },
    tile: {
      flexGrow: 1,
      flexBasis: 120,
      gap: 2,
      padding: 12,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceRaised,
    },
    change: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    empty: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    emptyText: { flex: 1 },
  }),
);
