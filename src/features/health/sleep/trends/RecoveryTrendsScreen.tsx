import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { recoverReadinessQuery, recoveryTrendsQuery } from '../../../../api/health/recovery';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { SegmentedControl } from '../../../../ui/fields/SegmentedControl';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { QueryView } from '../../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { LOADED_DAYS } from '../loadedDays';
import { TrendMetricCard } from './TrendMetricCard';
import { useTrendMetrics } from './trendTexts';

/** The last days against as many before them, figure by figure. */
export function RecoveryTrendsScreen() {
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  const today = useLocalDate();
  const metrics = useTrendMetrics();
  const { data: readiness } = useQuery(recoverReadinessQuery());
  const [window, setWindow] = useState<'7' | '30'>('7');
  const days = Number(window);
  return (
    <RecoverShell
      title={translate('ui.recover.recoveryTrends.title')}
      subtitle={translate('ui.recover.recoveryTrends.subtitle', { days })}
      onBack={navigation.goBack}
    >
      <SegmentedControl
        options={[
          { value: '7', label: translate('ui.recover.recoveryTrends.sevenDays') },
          { value: '30', label: translate('ui.recover.recoveryTrends.thirtyDays') },
        ]}
        value={window}
        onChange={setWindow}
      />
      <QueryView
        query={recoveryTrendsQuery(LOADED_DAYS)}
        errorMessage={translate('ui.recover.recoveryTrends.loadError')}
        waiting={<SkeletonCard lines={4} />}
      >
        {({ items }) =>
          metrics.map((metric) => (
            <TrendMetricCard
              key={metric.key}
              metric={metric}
              items={items}
              days={days}
              today={today}
              whyNone={
                metric.key === 'recovery' && readiness?.consentWithdrawn ? readiness.reason : undefined
              }
              onOpenSleep={metric.key === 'sleep' ? () => navigation.navigate('Sleep') : undefined}
            />
          ))
        }
      </QueryView>
    </RecoverShell>
  );
}
