import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { HealthMetricKey, HealthMetricPoint } from '../../../../api/health/healthMetrics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { openInTab } from '../../../../navigation/openInTab';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { MeasuredWidth } from '../MeasuredWidth';
import { DayBars } from './DayBars';
import { FactsCard } from './FactsCard';
import { lastDays, periodFacts } from './metricFacts';

const CHART_HEIGHT = 200;

type MetricPeriodProps = { metric: HealthMetricKey; range: 'week' | 'month'; points: HealthMetricPoint[] };

export function MetricPeriod({ metric, range, points }: MetricPeriodProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const days = lastDays(range === 'month' ? 30 : 7, useLocalDate());
  const visible = points.filter(({ date }) => days.includes(date));
  const facts = periodFacts(metric, visible);
  return (
    <>
      <Card>
        {visible.length ? (
          <MeasuredWidth height={CHART_HEIGHT}>
            {(width) => (
              <DayBars metric={metric} days={days} points={visible} width={width} height={CHART_HEIGHT} />
            )}
          </MeasuredWidth>
        ) : (
          <View style={styles.empty}>
            <Text style={styles.text}>{translate('ui.recover.health.noReadings')}</Text>
            {/* What the member typed isn't among what a watch has sent. */}
            {metric === 'weight' && (
              <TextLink
                label={translate('ui.more.progressOverview.logWeight')}
                onPress={() => dispatch(openInTab('More', 'ProgressSection', { screen: 'LogWeight' }))}
              />
            )}
            {metric === 'bloodPressure' && (
              <TextLink
                label={translate('ui.progress.healthspan.addBloodPressure')}
                onPress={() =>
                  dispatch(
                    openInTab('More', 'ProgressSection', {
                      screen: 'HealthReadings',
                      params: { kind: 'blood_pressure' },
                    }),
                  )
                }
              />
            )}
          </View>
        )}
      </Card>
      {facts.length > 0 && (
        <FactsCard
          title={translate(range === 'month' ? 'ui.recover.health.last30' : 'ui.recover.health.last7')}
          facts={facts.map(({ label, value }) => ({ label: translate(label), value }))}
        />
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    empty: { alignItems: 'flex-start', gap: spacing.md },
    text: { ...typography.meta, color: colors.textMuted },
  }),
);
