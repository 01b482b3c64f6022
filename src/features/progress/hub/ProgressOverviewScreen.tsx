import { usePrefetchQuery, useQuery } from '@tanstack/react-query';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { checkInStatusQuery } from '../../../api/progress/checkIns';
import { healthspanQuery } from '../../../api/progress/healthspan';
import { measurementsQuery } from '../../../api/progress/measurements';
import { type ProgressOverview, progressOverviewQuery } from '../../../api/progress/progress';
import { progressPhotosQuery } from '../../../api/progress/progressPhotos';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { useProgressNavigation } from '../progressNavigation';
import { GoalCard } from './GoalCard';
import { HealthspanCard } from './HealthspanCard';
import { CompositionRow, HabitRows, ReportRows } from './LinkRows';
import { MeasurementsCard } from './MeasurementsCard';
import { PhotosCard } from './PhotosCard';
import { QuickActions } from './QuickActions';
import { RecordsCard } from './RecordsCard';
import { WeightCard } from './WeightCard';

const sinceLabel = (moment: string) =>
  formatDate(moment, dateLocale('en-GB'), { day: 'numeric', month: 'short', year: 'numeric' });

/** All of a member's progress on one page, and the ways to each part of it. */
export function ProgressOverviewScreen() {
  const translate = useTranslate();
  const { goBack } = useProgressNavigation();
  useLocalDate();
  const answer = useQuery(progressOverviewQuery());
  // The cards ask for these themselves, but only once there is something to draw them on.
  usePrefetchQuery(measurementsQuery());
  usePrefetchQuery(progressPhotosQuery());
  usePrefetchQuery(checkInStatusQuery());
  usePrefetchQuery(healthspanQuery());

  const failed = shouldShowError(answer);
  const data = failed ? undefined : answer.data;
  return (
    <ScreenContainer
      title={translate('ui.more.progressOverview.title')}
      subtitle={
        data &&
        (data.goal
          ? translate('ui.more.progressOverview.since', { date: sinceLabel(data.goal.startedAt) })
          : translate('ui.more.progressOverview.yourJourney'))
      }
      onBack={goBack}
    >
      {data ? (
        <Sections {...data} />
      ) : failed ? (
        <ErrorState onRetry={answer.refetch} />
      ) : (
        <SkeletonCard lines={4} />
      )}
    </ScreenContainer>
  );
}

function Sections({ goal, weightHistory, personalRecords }: ProgressOverview) {
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  return (
    <>
      <QuickActions />
      <SectionHeader title={translate('ui.more.progressOverview.healthspan')} />
      <HealthspanCard />
      <SectionHeader title={translate('ui.more.progressOverview.goal')} />
      <GoalCard goal={goal} />
      <SectionHeader
        title={translate('ui.more.progressOverview.body')}
        action={{
          label: translate('ui.more.progressOverview.history'),
          onPress: () => navigate('MeasurementHistory'),
        }}
      />
      <WeightCard weightHistory={weightHistory} goal={goal} />
      <MeasurementsCard />
      <CompositionRow />
      <SectionHeader title={translate('ui.more.progressOverview.strength')} />
      <RecordsCard records={personalRecords} />
      <SectionHeader title={translate('ui.more.progressOverview.photos')} />
      <PhotosCard />
      <SectionHeader title={translate('ui.more.progressOverview.habits')} />
      <HabitRows />
      <SectionHeader title={translate('ui.more.progressOverview.reports')} />
      <ReportRows />
    </>
  );
}
