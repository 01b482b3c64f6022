import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { type HealthMetricRange, healthMetricQuery } from '../../../../api/health/healthMetrics';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { SegmentedControl } from '../../../../ui/fields/SegmentedControl';
import { PageSpinner } from '../../../../ui/screen/PageSpinner';
import { QueryView } from '../../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { HeartDay } from './HeartDay';
import { MetricPeriod } from './MetricPeriod';
import { HEALTH_METRICS, rangesOf } from './metrics';

const EDGES: readonly Edge[] = ['top', 'bottom'];

/** One figure over time. */
export function HealthMetricScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const { goBack } = useNavigation();
  const { metric } = useRoute<RouteProp<RecoverRoutes, 'HealthMetric'>>().params;
  const ranges = rangesOf(metric);
  const [range, setRange] = useState<HealthMetricRange>(ranges[0]!.value);
  return (
    <ScreenContainer title={translate(HEALTH_METRICS[metric].title)} onBack={goBack} edges={EDGES}>
      <SegmentedControl
        options={ranges.map(({ value, nameKey }) => ({ value, label: translate(nameKey) }))}
        value={range}
        onChange={setRange}
      />
      <QueryView query={healthMetricQuery(metric, range)} waiting={<PageSpinner belowHeader />}>
        {({ day = null, points }) => (
          <>
            {range === 'day' ? (
              <HeartDay day={day} />
            ) : (
              <MetricPeriod metric={metric} range={range} points={points} />
            )}
            <Text style={styles.source}>{translate('ui.recover.health.fromWatch')}</Text>
          </>
        )}
      </QueryView>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ source: { ...typography.meta, color: colors.textMuted, textAlign: 'center' } }),
);
