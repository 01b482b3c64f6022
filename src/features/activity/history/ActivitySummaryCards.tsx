import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  type ActivityKind,
  type ActivityRange,
  type ActivitySummary,
  activitySummaryQuery,
} from '../../../api/activity/activities';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatKm } from '../../../lib/measures/measures';
import { Card } from '../../../ui/cards/Card';
import { StatTile } from '../../../ui/cards/StatTile';
import { BarChart } from '../../../ui/charts/BarChart';
import { SegmentedControl } from '../../../ui/fields/SegmentedControl';
import { QueryView } from '../../../ui/screen/QueryView';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { layout, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { formatRate, numberAndUnit } from '../activityFormat';
import { KIND_TEXTS } from '../kindTexts';
import { chartWeeks } from './chartWeeks';

const SUMMARY_RANGES = [
  { value: '4w', key: 'ui.train.activityTracker.range4w' },
  { value: '12w', key: 'ui.train.activityTracker.range12w' },
  { value: '26w', key: 'ui.train.activityTracker.range26w' },
  { value: '52w', key: 'ui.train.activityTracker.range52w' },
] as const satisfies { value: ActivityRange; key: string }[];

/** Below this, with texts of their usual size, three figures don't fit side by side. */
const NARROWEST_ROW = 320;

export function ActivitySummaryCards({ kind }: { kind: ActivityKind }) {
  const translate = useTranslate();
  const [range, setRange] = useState<ActivityRange>('12w');
  return (
    <>
      <SegmentedControl
        options={SUMMARY_RANGES.map(({ value, key }) => ({ value, label: translate(key) }))}
        value={range}
        onChange={setRange}
      />
      <QueryView query={activitySummaryQuery(kind, range)} waiting={<Skeleton height={180} />}>
        {(summary) => <LoadedSummary kind={kind} summary={summary} />}
      </QueryView>
    </>
  );
}

function LoadedSummary({ kind, summary }: { kind: ActivityKind; summary: ActivitySummary }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { distanceUnit } = useMeasureUnits();
  const { width } = useWindowDimensions();
  const wrap = width / useTextScale() < NARROWEST_ROW && styles.wideTile;
  const { count, distanceMeters, weeks } = summary;
  const texts = KIND_TEXTS[kind];
  const [distance, distanceWord] = numberAndUnit(formatKm(distanceMeters, distanceUnit));
  const [rate, rateWord] = numberAndUnit(formatRate({ kind, ...summary }, distanceUnit));
  return (
    <>
      <View style={styles.tiles}>
        <StatTile icon="activity" label={translate(texts.count)} value={count} style={[styles.count, wrap]} />
        <StatTile
          icon="target"
          label={translate('ui.train.activityTracker.distance')}
          value={distance}
          unit={distanceWord}
          style={[styles.distance, wrap]}
          tint={colors.success}
          tintSoft={colors.successSoft}
        />
        <StatTile
          icon="zap"
          label={translate(texts.countAverage)}
          value={rate}
          unit={rateWord}
          style={[styles.rate, wrap]}
          tint={colors.orange}
          tintSoft={`${colors.orange}24`}
        />
      </View>
      <Card style={styles.card}>
        <View>
          <Heading>{translate('ui.train.activityTracker.weeklyDistance')}</Heading>
          <Text style={styles.caption}>{translate('ui.train.activityTracker.kmPerWeek')}</Text>
        </View>
        {count === 0 ? (
          <Text style={styles.empty}>{translate(texts.noneInRange)}</Text>
        ) : (
          <BarChart
            data={chartWeeks(weeks)}
            width={Math.min(width, layout.maxContentWidth) - 4 * spacing.md}
            color={colors.success}
            accessibilityLabel={translate(texts.chart)}
          />
        )}
      </Card>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    // A year of riding has many kilometres.
    count: { flex: 0.8, paddingHorizontal: 10 },
    distance: { flex: 1.4, paddingHorizontal: 10 },
    rate: { paddingHorizontal: 10 },
    wideTile: { flexBasis: '40%' },
    card: { gap: spacing.md },
    caption: { ...typography.meta, color: colors.textMuted },
    empty: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
