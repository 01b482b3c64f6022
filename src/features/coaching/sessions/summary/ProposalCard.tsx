import { StyleSheet, View } from 'react-native';
import type { CoachBooking } from '../../../../api/coaching/bookings';
import { useTranslate } from '../../../../i18n/useTranslate';
import { firstName } from '../../../../lib/firstName';
import { Button } from '../../../../ui/buttons/Button';
import { spacing } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { DetailRow } from '../../page/DetailRow';
import { SummaryCard } from '../../page/SummaryCard';
import { formatSessionTime } from '../../page/sessionFormats';
import type { SessionChanges } from './useSessionChanges';

type ProposalCardProps = {
  booking: CoachBooking;
  /** The new time. */
  proposal: string;
  changes: SessionChanges;
};

export function ProposalCard({ booking, proposal, changes }: ProposalCardProps) {
  const translate = useTranslate();
  const { running, accept, confirmDecline } = changes;
  return (
    <SummaryCard tone="warning" icon="clock" title={translate('bookingChanges.proposal.title')}>
      <BodyText
        text={translate('bookingChanges.proposal.body', { name: firstName(booking.professionalFullName) })}
      />
      <DetailRow
        label={translate('bookingChanges.proposal.from')}
        value={formatSessionTime(booking.scheduledAt)}
        valueColor="textSecondary"
      />
      <DetailRow label={translate('bookingChanges.proposal.to')} value={formatSessionTime(proposal)} />
      <View style={styles.buttons}>
        <Button
          size="compact"
          label={translate('bookingChanges.proposal.accept')}
          loading={running === 'accept'}
          disabled={running !== null && running !== 'accept'}
          onPress={accept}
        />
        <Button
          size="compact"
          variant="secondary"
          label={translate('bookingChanges.proposal.decline')}
          loading={running === 'decline'}
          disabled={running !== null && running !== 'decline'}
          onPress={confirmDecline}
        />
      </View>
    </SummaryCard>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
