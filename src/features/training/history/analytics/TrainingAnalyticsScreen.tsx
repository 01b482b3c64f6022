import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { trainingAnalyticsQuery } from '../../../../api/training/analytics';
import { useWorkoutSettings } from '../../../../api/training/workoutSettings';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../../ui/screen/Skeleton';
import { FIRST_RANGE, type RangeChoice } from './analyticsRanges';
import { ExportButton } from './ExportButton';
import { LoadBalance } from './LoadBalance';
import { MuscleShares } from './MuscleShares';
import { PersonalRecords } from './PersonalRecords';
import { RangeTabs } from './RangeTabs';
import { VolumeCard } from './VolumeCard';
import { WeeklyConsistency } from './WeeklyConsistency';

type Props = NativeStackScreenProps<TrainRoutes, 'TrainingAnalytics'>;

/** What all the training came to. */
export function TrainingAnalyticsScreen({ navigation }: Props) {
  const translate = useTranslate();
  const [range, setRange] = useState<RangeChoice>(FIRST_RANGE);
  return (
    <ScreenContainer
      title={translate('ui.train.trainingAnalytics.title')}
      onBack={navigation.goBack}
      right={<ExportButton />}
    >
      <RangeTabs range={range} onChange={setRange} />
      <Figures range={range} navigation={navigation} />
    </ScreenContainer>
  );
}

function Figures({ range, navigation }: { range: RangeChoice } & Pick<Props, 'navigation'>) {
  const translate = useTranslate();
  const unit = useWorkoutSettings().data?.weightUnit ?? 'kg';
  const { data: figures, isError, refetch } = useQuery(trainingAnalyticsQuery(range.value));
  if (!figures) {
    return isError ? (
      <ErrorState onRetry={refetch} />
    ) : (
      <>
        <Skeleton height={190} />
        <Skeleton height={110} />
        <Skeleton height={140} />
      </>
    );
  }
  const { totalSessions, consistency, muscleDistribution, acwr, personalRecords } = figures;
  if (totalSessions === 0 && consistency.completedThisWeek === 0) {
    return (
      <EmptyState
        title={translate('ui.train.trainingAnalytics.emptyTitle')}
        subtitle={translate('ui.train.trainingAnalytics.emptyBody')}
        actionLabel={translate('ui.train.trainingAnalytics.browsePrograms')}
        onAction={() => navigation.navigate('ProgramsMarketplace')}
      />
    );
  }
  return (
    <>
      <VolumeCard figures={figures} range={range} unit={unit} />
      <WeeklyConsistency
        consistency={consistency}
        onOpenPreferences={() => navigation.navigate('WorkoutSettings')}
      />
      <MuscleShares shares={muscleDistribution} />
      <LoadBalance acwr={acwr} />
      {personalRecords.length > 0 && <PersonalRecords records={personalRecords} unit={unit} />}
    </>
  );
}
