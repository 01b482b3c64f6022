import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { bookingsQuery } from '../../../api/coaching/bookings';
import { creditsQuery } from '../../../api/coaching/sessionCredits';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { useFindProfessional } from '../page/useFindProfessional';
import { CreditsBanner } from './credits/CreditsBanner';
import { useNow } from './join/useNow';
import { SessionCard } from './SessionCard';

type Props = NativeStackScreenProps<MoreRoutes, 'CoachSessions'>;

export function CoachSessionsScreen({ navigation }: Props) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const now = useNow();
  const answer = useQuery(bookingsQuery());
  const credits = useQuery(creditsQuery());
  const pull = usePullToRefresh([answer, credits]);
  const failed = shouldShowError(answer);
  const sessions =
    failed || !answer.data
      ? undefined
      : [...answer.data].sort((one, other) => other.scheduledAt.localeCompare(one.scheduledAt));
  return (
    <ScreenContainer
      title={translate('ui.coaching.coachSessions.title')}
      subtitle={translate('ui.coaching.coachSessions.subtitle')}
      onBack={navigation.goBack}
      {...pull}
    >
      {credits.data && credits.data.length > 0 && (
        <CreditsBanner credits={credits.data} onPress={() => navigation.navigate('SessionCredits')} />
      )}
      {failed && <ErrorState onRetry={answer.refetch} />}
      {!failed && !sessions && (
        <>
          <Skeleton height={80} />
          <Skeleton height={80} />
        </>
      )}
      {sessions?.length === 0 && (
        <EmptyState
          title={translate('ui.coaching.coachSessions.emptyTitle')}
          subtitle={translate('ui.coaching.coachSessions.emptySubtitle')}
          actionLabel={translate('ui.coaching.coachSessions.findCoach')}
          onAction={() => findProfessional()}
        />
      )}
      {sessions?.map((booking) => (
        <SessionCard
          key={booking.id}
          booking={booking}
          now={now}
          onPress={() => navigation.navigate('SessionSummary', { bookingId: booking.id })}
        />
      ))}
    </ScreenContainer>
  );
}
