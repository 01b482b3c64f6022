import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import { formatRupees } from '../../../lib/money';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { DetailRow } from '../page/DetailRow';
import { ProfessionalRow } from '../page/ProfessionalRow';
import { RequestStepBar } from '../page/RequestStepBar';
import { StateHeading } from '../page/StateHeading';
import { SummaryCard } from '../page/SummaryCard';
import { formatSessionTime } from '../page/sessionFormats';
import { addToCalendar } from '../sessions/calendar/addToCalendar';
import { SessionJoinCard } from '../sessions/join/SessionJoinCard';
import { useNow } from '../sessions/join/useNow';

type Props = NativeStackScreenProps<MoreRoutes, 'BookingConfirmation'>;

/** Where every way of booking ends: what is booked, what was paid, and what can be done until then. */
export function BookingConfirmationScreen({ navigation, route: { params } }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const now = useNow();
  const { booking } = params;
  const {
    professionalId,
    professionalFullName: fullName,
    offeringLabel,
    durationMinutes,
    paidByCredit,
  } = booking;
  const name = firstName(fullName);
  const priceCents = booking.priceCents ?? 0;
  const gstCents = booking.gstCents ?? 0;
  const money = {
    price: formatRupees(priceCents),
    gst: formatRupees(gstCents),
    total: formatRupees(priceCents + gstCents),
  };
  const paid = () => {
    if (!priceCents) return translate('ui.coaching.bookingConfirmation.freeSession');
    if (paidByCredit) return translate('bookingChanges.checkout.covers');
    return gstCents
      ? translate('ui.coaching.bookingConfirmation.paidWithGst', money)
      : translate('ui.coaching.bookingConfirmation.paidTotal', money);
  };
  return (
    <ScreenContainer title={translate('coaching.booking.confirmedTitle')}>
      <StateHeading
        icon="calendar"
        flow={translate('ui.coaching.bookingConfirmation.flow')}
        title={translate('ui.coaching.bookingConfirmation.sessionBooked')}
        body={paid()}
      />
      <ProfessionalRow name={fullName} role={translate('ui.coaching.bookingConfirmation.yourProfessional')} />
      <RequestStepBar step={4} />
      <SummaryCard title={translate('ui.coaching.bookingConfirmation.yourSession')}>
        <DetailRow label={translate('coaching.booking.service')} value={offeringLabel} />
        <DetailRow
          label={translate('coaching.booking.dateTime')}
          value={formatSessionTime(booking.scheduledAt)}
        />
        <DetailRow
          label={translate('coaching.booking.duration')}
          value={translate('ui.coaching.bookingConfirmation.durationMinutes', { minutes: durationMinutes })}
        />
        <Text style={styles.note}>{translate('ui.coaching.bookingConfirmation.paymentListed')}</Text>
      </SummaryCard>
      <SessionJoinCard booking={booking} coachName={name} now={now} />
      {priceCents > 0 && !paidByCredit && (
        <SummaryCard tone="accent">
          <Text style={styles.paidLabel}>{translate('ui.coaching.bookingConfirmation.paidLabel')}</Text>
          <Text style={styles.total}>{money.total}</Text>
          <Text style={styles.note}>
            {gstCents
              ? translate('ui.coaching.bookingConfirmation.feeWithGst', money)
              : translate('ui.coaching.bookingConfirmation.feeOnly', money)}
          </Text>
        </SummaryCard>
      )}
      <Text style={[styles.note, styles.centred]}>
        {translate('ui.coaching.bookingConfirmation.separateNote', { name })}
      </Text>
      <CalendarButton booking={booking} />
      <Button
        variant="secondary"
        label={translate('coaching.booking.messageCoach', { name })}
        onPress={() => navigation.navigate('MessageThread', { professionalId, fullName })}
      />
      <View style={styles.home}>
        <TextLink
          label={translate('coaching.booking.backHome')}
          onPress={() => exitTaskToHome(navigation, 'MoreHub')}
        />
      </View>
    </ScreenContainer>
  );
}

function CalendarButton({ booking }: Props['route']['params']) {
  const translate = useTranslate();
  const toast = useToast();
  const [isBusy, setIsBusy] = useState(false);
  const onAddToCalendar = async () => {
    const { id, offeringLabel, professionalFullName: name, scheduledAt, durationMinutes } = booking;
    setIsBusy(true);
    try {
      const isShared = await addToCalendar({
        uid: id,
        title: translate('ui.coaching.bookingConfirmation.calendarTitle', { service: offeringLabel, name }),
        start: scheduledAt,
        durationMinutes,
        description: translate('ui.coaching.bookingConfirmation.calendarDescription', { name }),
      });
      if (!isShared) toast.show(translate('ui.coaching.bookingConfirmation.calendarUnsupported'), 'error');
    } catch {
      toast.show(translate('ui.coaching.bookingConfirmation.calendarFailed'), 'error');
    }
    setIsBusy(false);
  };
  return (
    <Button
      label={translate('ui.coaching.bookingConfirmation.addToCalendar')}
      loading={isBusy}
      onPress={() => void onAddToCalendar()}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { ...typography.meta, color: colors.textSecondary },
    centred: { textAlign: 'center' },
    paidLabel: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.accentText },
    total: { ...typography.h1, color: colors.textPrimary },
    home: { alignItems: 'center', paddingVertical: spacing.sm },
  }),
);
