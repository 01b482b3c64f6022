import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { bookingSummaryQuery, type CoachBooking } from '../../../../api/coaching/bookings';
import { professionalQuery } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { firstName } from '../../../../lib/firstName';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../../ui/screen/Skeleton';
import { usePullToRefresh } from '../../../../ui/screen/usePullToRefresh';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { RequestButton } from '../../page/RequestButton';
import { SummaryCard } from '../../page/SummaryCard';
import { formatDay } from '../../page/sessionFormats';
import { SessionJoinCard } from '../join/SessionJoinCard';
import { useNow } from '../join/useNow';
import { openProposal, sessionKind } from '../sessionState';
import { CreditResult } from './CreditResult';
import { ProposalCard } from './ProposalCard';
import { RatingRow } from './RatingRow';
import { SessionFacts } from './SessionFacts';
import { UpcomingControls } from './UpcomingControls';
import { useSessionChanges } from './useSessionChanges';

type Props = NativeStackScreenProps<MoreRoutes, 'SessionSummary'>;

/** One session from the member's side: before it, during it and after it. */
export function SessionSummaryScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const now = useNow();
  const answer = useQuery(bookingSummaryQuery(route.params.bookingId));
  const pull = usePullToRefresh([answer]);
  const booking = answer.data;
  const failed = shouldShowError(answer);
  return (
    <ScreenContainer
      title={translate(
        booking
          ? `ui.coaching.sessionSummary.${sessionKind(booking, now)}Title`
          : 'ui.coaching.sessionSummary.sessionFallbackTitle',
      )}
      onBack={navigation.goBack}
      {...pull}
    >
      {failed && <ErrorState onRetry={answer.refetch} />}
      {!failed && !booking && <Skeleton height={160} />}
      {!failed && booking && <Session booking={booking} now={now} navigation={navigation} />}
    </ScreenContainer>
  );
}

type SessionProps = { booking: CoachBooking; now: number } & Pick<Props, 'navigation'>;

function Session({ booking, now, navigation }: SessionProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const changes = useSessionChanges(booking.id);
  const { professionalId, professionalFullName: fullName, summaryText, summaryPublishedAt } = booking;
  const { data: profile } = useQuery(professionalQuery(professionalId));
  const name = firstName(fullName);
  const kind = sessionKind(booking, now);
  const proposal = openProposal(booking, now);
  return (
    <>
      <SessionFacts booking={booking} kind={kind} />
      <SessionJoinCard booking={booking} coachName={name} now={now} />
      {changes.change && <CreditResult {...changes.change} />}
      {proposal && <ProposalCard booking={booking} proposal={proposal} changes={changes} />}
      {kind === 'upcoming' && <UpcomingControls booking={booking} now={now} changes={changes} />}
      <Heading>{translate('ui.coaching.sessionSummary.writtenBy', { name })}</Heading>
      <SummaryCard>
        <BodyText
          text={summaryText ? `"${summaryText}"` : translate('ui.coaching.sessionSummary.noNotes', { name })}
        />
        {summaryText && summaryPublishedAt && (
          <Text style={styles.shared}>
            {translate('ui.coaching.sessionSummary.sharedOn', { date: formatDay(summaryPublishedAt) })}
          </Text>
        )}
      </SummaryCard>
      {kind === 'completed' && <RatingRow booking={booking} />}
      {profile?.bookingBlock?.reason === 'request_needed' ? (
        <RequestButton
          professionalId={professionalId}
          label={translate('coaching.relationship.requestAgain', { name })}
        />
      ) : (
        <Button
          label={translate('ui.coaching.sessionSummary.bookAnother')}
          onPress={() => navigation.navigate('BookingServiceSelection', { professionalId })}
        />
      )}
      <Button
        variant="secondary"
        label={translate('ui.coaching.sessionSummary.messageName', { name })}
        onPress={() => navigation.navigate('MessageThread', { professionalId, fullName })}
      />
      {kind === 'completed' && Boolean(booking.priceCents) && (
        <>
          <BodyText text={translate('ui.coaching.sessionSummary.nobodyCame')} />
          <Button
            variant="secondary"
            label={translate('ui.coaching.requestStatus.contactSupport')}
            onPress={() => navigation.navigate('SupportTicketForm', { category: 'billing' })}
          />
        </>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    shared: { ...typography.meta, color: colors.textSecondary },
  }),
);
