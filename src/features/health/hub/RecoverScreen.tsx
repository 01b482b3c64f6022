import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useDeferredValue } from 'react';
import { type HealthMetricKey, healthDashboardQuery } from '../../../api/health/healthMetrics';
import {
  recoverReadinessQuery,
  recoverySummaryQuery,
  recoveryTrendsQuery,
} from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { ListRow } from '../../../ui/cards/ListRow';
import { AiMark } from '../../../ui/marks/AiMark';
import { SectionLabel } from '../../../ui/recover/SectionLabel';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { CycleEntryCard } from '../../cycle/CycleEntryCard';
import { useSyncNow } from '../healthConnect/connection/useSyncNow';
import { HealthMetricsGrid } from '../readings/HealthMetricsGrid';
import { HeartRateCard } from '../readings/HeartRateCard';
import { TodayActivityCard } from '../readings/TodayActivityCard';
import { WatchWorkoutsCard } from '../readings/workouts/WatchWorkoutsCard';
import { TREND_DAYS } from '../sleep/loadedDays';
import { SleepSummaryCard } from '../sleep/SleepSummaryCard';
import { TrendsCard } from '../sleep/trends/TrendsCard';
import { ConnectDeviceCard } from './ConnectDeviceCard';
import { DeviceLine } from './DeviceLine';
import { isWithoutDevice } from './deviceTexts';
import { InsightCard } from './InsightCard';
import { PracticeCards } from './PracticeCards';
import { ReadinessCard } from './ReadinessCard';
import { StressCard } from './StressCard';
import { useStressLevel } from './useLevels';

/**
 * How recovered the member is, and why. Each section shows as soon as its own answer is there; the first ones keep
 * their place until then, so that little moves under the finger.
 */
export function RecoverScreen() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const today = useLocalDate();
  const { navigate } = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  const readiness = useQuery(recoverReadinessQuery());
  const summary = useQuery(recoverySummaryQuery());
  const trends = useQuery(recoveryTrendsQuery(TREND_DAYS));
  const health = useQuery(healthDashboardQuery());
  const { connected, syncNow } = useSyncNow();
  // Their cards and charts are most of the page, and their answers come together.
  const trendsData = useDeferredValue(trends.data);
  const healthData = useDeferredValue(health.data);
  // What the phone has read is part of all of them, and they are asked for anew after it.
  const refresh = usePullToRefresh(connected ? [{ refetch: syncNow }] : [readiness, summary, trends, health]);
  const stress = useStressLevel(summary.data?.stress);
  const withoutDevice = isWithoutDevice(summary.data);
  const device = summary.data?.device;

  const openDevices = () => navigate('ConnectedDevices');
  const openLog = () => navigate('Recovery');
  const openMetric = (metric: HealthMetricKey) => navigate('HealthMetric', { metric });
  return (
    <ScreenContainer
      title={translate('ui.recover.recover.title')}
      subtitle={translate('ui.recover.recover.subtitle')}
      {...refresh}
    >
      {withoutDevice && !readiness.data?.consentWithdrawn && (
        <ConnectDeviceCard onConnect={openDevices} onLog={openLog} />
      )}
      <ReadinessCard withoutDevice={withoutDevice} />
      {healthData ? (
        <TodayActivityCard data={healthData} today={today} onOpen={openMetric} />
      ) : (
        !health.isError && <SkeletonCard lines={7} />
      )}
      {trendsData ? (
        <SleepSummaryCard
          items={trendsData.items}
          needHours={trendsData.sleepNeedHours}
          today={today}
          onOpen={() => navigate('Sleep')}
          onLog={openLog}
        />
      ) : (
        !trends.isError && <SkeletonCard lines={9} />
      )}
      {healthData && (
        <>
          <HeartRateCard data={healthData} today={today} onOpen={() => openMetric('heartRate')} />
          <SectionLabel>{translate('ui.recover.health.moreReadings')}</SectionLabel>
          <HealthMetricsGrid data={healthData} today={today} onOpen={openMetric} />
        </>
      )}
      <CycleEntryCard onOpen={() => navigate('Cycle')} />
      {stress && <StressCard level={stress} />}
      {trendsData && (
        <TrendsCard items={trendsData.items} today={today} onOpen={() => navigate('RecoveryTrends')} />
      )}
      <WatchWorkoutsCard onOpen={() => navigate('WatchWorkouts')} />
      {summary.data?.insight && <InsightCard text={summary.data.insight.text} />}
      {summary.isPending && <SkeletonCard lines={0} />}
      {device && !withoutDevice && <DeviceLine device={device} onPress={openDevices} />}
      <SectionLabel>{translate('ui.recover.recover.recoveryActions')}</SectionLabel>
      <PracticeCards />
      <ListRow
        icon="heart-pulse"
        tint={colors.danger}
        tintSoft={colors.dangerSoft}
        title={translate('ui.recover.recover.logTodayTitle')}
        subtitle={translate('ui.recover.recover.logTodaySubtitle')}
        onPress={openLog}
      />
      <ListRow
        leading={<AiMark size={22} />}
        tint={colors.aiAccent}
        tintSoft={colors.aiAccentSoft}
        title={translate('ui.recover.recover.chatTitle', { brand: BRAND_NAME })}
        subtitle={translate('ui.recover.recover.chatSubtitle')}
        onPress={() => navigate('AiCoach')}
      />
      <Button
        variant="secondary"
        label={translate('ui.recover.recover.connectedDevices')}
        onPress={openDevices}
      />
    </ScreenContainer>
  );
}
