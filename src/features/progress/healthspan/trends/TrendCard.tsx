import { StyleSheet, View } from 'react-native';
import type { LongTermTrendMonth } from '../../../../api/progress/healthspan';
import { useTranslate } from '../../../../i18n/useTranslate';
import { dateInWords } from '../../../../lib/dates/dateInWords';
import { formatNumber } from '../../../../lib/formatNumber';
import { Card } from '../../../../ui/cards/Card';
import type { ChartPoint } from '../../../../ui/charts/chartSeries';
import { LineChart } from '../../../../ui/charts/LineChart';
import { useChartWidth } from '../../../../ui/charts/useChartWidth';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { latestDiastolic, pointsOf, type TrendSeries } from './trendSeries';

const CHART_HEIGHT = 120;

const monthLabel = (month: string) =>
  dateInWords(`${month}-01`, { month: 'short', year: 'numeric' }, 'en-GB');

type TrendCardProps = { series: TrendSeries; months: LongTermTrendMonth[] };

/** One figure over the months. */
export function TrendCard({ series, months }: TrendCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { unit, value } = series.shown(useMeasureUnits());
  const title = translate(series.title);
  const points = pointsOf(months, series.figure, value).map((point) => ({
    label: monthLabel(point.month),
    value: point.value,
  }));
  const latest = points.at(-1);
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Heading style={styles.title}>{title}</Heading>
        {latest && <Text style={styles.latest}>{`${formatNumber(latest.value)} ${unit}`.trim()}</Text>}
      </View>
      {points.length > 1 ? (
        <TrendLine
          title={title}
          points={points}
          unit={unit}
          bottomNumber={series.figure === 'systolic' ? latestDiastolic(months) : null}
        />
      ) : (
        <Text style={styles.note}>
          {latest
            ? translate('ui.progress.healthTrends.onlyOneMonth', { month: latest.label })
            : translate('ui.progress.healthTrends.nothingLogged')}
        </Text>
      )}
    </Card>
  );
}

type TrendLineProps = {
  title: string;
  points: ChartPoint[];
  unit: string;
  /** Of the blood pressure, whose top number is drawn. */
  bottomNumber: number | null;
};

function TrendLine({ title, points, unit, bottomNumber }: TrendLineProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const width = useChartWidth();
  const [first, last] = [points[0]!, points.at(-1)!].map(
    ({ label, value }) => `${label}: ${formatNumber(value)}`,
  );
  const change = `${first} → ${last} ${unit}`.trim();
  const bottom =
    bottomNumber !== null && translate('ui.progress.healthTrends.bottomNumberNow', { value: bottomNumber });
  return (
    <>
      <LineChart
        data={points}
        width={width}
        height={CHART_HEIGHT}
        fromZero={false}
        accessibilityLabel={translate('ui.progress.healthTrends.chartA11y', { title })}
      />
      <Text style={styles.note}>{bottom ? `${change} · ${bottom}` : change}</Text>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
    title: { flexGrow: 1 },
    latest: {
      fontFamily: fonts.bodySemi,
      fontSize: 16,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
