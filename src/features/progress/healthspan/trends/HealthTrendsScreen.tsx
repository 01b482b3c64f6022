import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { longTermTrendsQuery } from '../../../../api/progress/healthspan';
import { useTranslate } from '../../../../i18n/useTranslate';
import { SegmentedControl } from '../../../../ui/fields/SegmentedControl';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { TrendCard } from './TrendCard';
import { TREND_SERIES } from './trendSeries';

/** Months against each other, for what changes too slowly to be seen from day to day. */
export function HealthTrendsScreen() {
  const translate = useTranslate();
  const { goBack } = useNavigation();
  const [period, setPeriod] = useState<'6' | '12' | '24'>('12');
  const answer = useQuery(longTermTrendsQuery(Number(period)));
  const { data, refetch } = answer;
  return (
    <ScreenContainer
      title={translate('ui.progress.healthTrends.title')}
      subtitle={translate('ui.progress.healthTrends.subtitle')}
      onBack={goBack}
    >
      <SegmentedControl
        options={[
          { value: '6', label: translate('ui.progress.healthTrends.period6Months') },
          { value: '12', label: translate('ui.progress.healthTrends.period1Year') },
          { value: '24', label: translate('ui.progress.healthTrends.period2Years') },
        ]}
        value={period}
        onChange={setPeriod}
      />
      {shouldShowError(answer) ? (
        <ErrorState message={translate('ui.progress.healthTrends.loadError')} onRetry={refetch} />
      ) : data ? (
        TREND_SERIES.map((series) => <TrendCard key={series.figure} series={series} months={data.items} />)
      ) : (
        <SkeletonCard lines={4} />
      )}
    </ScreenContainer>
  );
}
