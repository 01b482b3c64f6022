import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { CoachBooking } from '../../../../api/coaching/bookings';
import { useTranslate } from '../../../../i18n/useTranslate';
import { canBeMoved, SESSION_MOVE_HOURS } from '../../../../lib/coaching/sessionMoveHours';
import { firstName } from '../../../../lib/firstName';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { OutlineButton } from '../../../../ui/settings/plain/OutlineButton';
import { BodyText } from '../../page/BodyText';
import type { SessionChanges } from './useSessionChanges';

type UpcomingControlsProps = { booking: CoachBooking; now: number; changes: SessionChanges };

export function UpcomingControls({ booking, now, changes }: UpcomingControlsProps) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { id: bookingId, professionalId, professionalFullName, scheduledAt, offeringLabel } = booking;
  const { running, confirmCancel } = changes;
  return (
    <>
      {canBeMoved(booking, now) ? (
        <Button
          variant="secondary"
          label={translate('ui.coaching.sessionSummary.reschedule')}
          onPress={() =>
            navigate('RescheduleSession', {
              bookingId,
              professionalId,
              professionalFullName,
              scheduledAt,
              offeringLabel,
            })
          }
        />
      ) : (
        <BodyText
          text={translate('ui.coaching.sessionSummary.tooLateToMove', {
            name: firstName(professionalFullName),
            hours: SESSION_MOVE_HOURS,
          })}
        />
      )}
      <OutlineButton
        danger
        label={translate('bookingChanges.cancel.action')}
        loading={running === 'cancel'}
        disabled={running !== null && running !== 'cancel'}
        onPress={confirmCancel}
      />
      <BodyText text={translate('bookingChanges.cancel.hint')} />
    </>
  );
}
