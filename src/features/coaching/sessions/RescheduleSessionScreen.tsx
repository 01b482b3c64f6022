import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { rescheduleBooking } from '../../../api/coaching/bookings';
import { refreshSessions } from '../../../api/coaching/refreshSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { SESSION_MOVE_HOURS } from '../../../lib/coaching/sessionMoveHours';
import { firstName } from '../../../lib/firstName';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { BodyText } from '../page/BodyText';
import { bookingErrorMessage } from '../page/bookingErrorMessage';
import { DetailRow } from '../page/DetailRow';
import { ProfessionalRow } from '../page/ProfessionalRow';
import { SummaryCard } from '../page/SummaryCard';
import { formatSessionTime } from '../page/sessionFormats';
import { DayStrip } from '../times/DayStrip';
import { DayTimes } from '../times/DayTimes';
import { useBookingDays } from '../times/useBookingDays';
import { useTimeChoice } from '../times/useTimeChoice';

type Props = NativeStackScreenProps<MoreRoutes, 'RescheduleSession'>;

/** Moves a session to another free time of the same professional. */
export function RescheduleSessionScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const { bookingId, professionalId, professionalFullName, scheduledAt, offeringLabel } = route.params;
  const name = firstName(professionalFullName);
  const days = useBookingDays();
  const [, tomorrow] = days;
  const { day, time, chooseDay, chooseTime } = useTimeChoice(days, tomorrow!.key);

  const { mutate: save, isPending } = useMutation({
    mutationFn: async (newTime: string) => {
      await rescheduleBooking(bookingId, newTime);
      await refreshSessions(cache);
    },
    onSuccess: (_, newTime) => {
      const when = formatSessionTime(newTime);
      toast.show(translate('ui.coaching.rescheduleSession.movedTo', { when }), 'success');
      closePage({ navigation, route });
    },
    onError: (error) => {
      const fallback = translate('ui.coaching.rescheduleSession.moveFailed');
      toast.show(bookingErrorMessage(error, translate, fallback), 'error');
      void refreshSessions(cache);
    },
  });

  const dayLabel = translate('ui.coaching.rescheduleSession.day');
  const timeLabel = translate('ui.coaching.rescheduleSession.time');
  return (
    <ScreenContainer title={translate('ui.coaching.rescheduleSession.title')} onBack={navigation.goBack}>
      <ProfessionalRow name={professionalFullName} role={offeringLabel} size={44} />
      <SummaryCard>
        <DetailRow
          label={translate('ui.coaching.rescheduleSession.now')}
          value={formatSessionTime(scheduledAt)}
        />
        <DetailRow
          label={translate('ui.coaching.rescheduleSession.newTime')}
          value={time ? formatSessionTime(time) : translate('ui.coaching.rescheduleSession.pickBelow')}
          valueColor={time ? 'accentText' : 'textSecondary'}
        />
      </SummaryCard>
      <Heading>{dayLabel}</Heading>
      <DayStrip days={days} chosen={day} onChoose={chooseDay} label={dayLabel} />
      <Heading>{timeLabel}</Heading>
      <DayTimes
        professionalId={professionalId}
        name={name}
        day={day}
        chosen={time}
        onChoose={chooseTime}
        label={timeLabel}
      />
      <BodyText
        text={translate('ui.coaching.rescheduleSession.policyNote', { name, hours: SESSION_MOVE_HOURS })}
      />
      <Button
        label={
          time
            ? translate('ui.coaching.rescheduleSession.moveTo', { when: formatSessionTime(time) })
            : translate('ui.coaching.rescheduleSession.moveSession')
        }
        disabled={!time}
        loading={isPending}
        onPress={() => time && save(time)}
      />
    </ScreenContainer>
  );
}
