import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import type { PaymentStatus } from '../../../api/coaching/payments';
import type { ProfessionalProfile } from '../../../api/coaching/professionals';
import { creditsQuery } from '../../../api/coaching/sessionCredits';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import type { CoachRouteParams } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { SelectCard } from '../../../ui/fields/SelectCard';
import { TextField } from '../../../ui/fields/TextField';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { priceLine, serviceName } from '../page/serviceTexts';
import { formatSessionTime } from '../page/sessionFormats';
import { DayStrip } from '../times/DayStrip';
import { DayTimes } from '../times/DayTimes';
import { useBookingDays } from '../times/useBookingDays';
import { useTimeChoice } from '../times/useTimeChoice';
import { chosenService, listedServices, missingChoice, offeredCredit } from './bookingChoices';
import { CreditChoice } from './CreditChoice';
import { usePaymentsConfigured } from './checkout/usePaymentsConfigured';
import { ProfessionalCard } from './ProfessionalCard';
import type { useBookSession } from './useBookSession';

type BookingFormProps = {
  profile: ProfessionalProfile;
  /** For a payment that waits for its time, once it is known what it was for. */
  paidFor: PaymentStatus | undefined;
  session: Omit<ReturnType<typeof useBookSession>, 'checkout'>;
} & CoachRouteParams['BookingServiceSelection'];

export function BookingForm({
  profile,
  paidFor,
  session: { isBusy, rebook, bookFree, spendCredit, pay },
  professionalId,
  offeringId,
  preferredDate,
  rebookPaymentId,
}: BookingFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const isRebooking = rebookPaymentId !== undefined;
  const days = useBookingDays();
  const preset = days.find(({ key }) => key === preferredDate) ?? days[0]!;
  const { day, time, chooseDay, chooseTime } = useTimeChoice(days, preset.key);
  const [wish, setWish] = useState(offeringId ?? null);
  const [coupon, setCoupon] = useState('');
  const [wantsCredit, setWantsCredit] = useState(false);
  const { configured } = usePaymentsConfigured();
  const credits = useQuery({ ...creditsQuery(), enabled: !isRebooking });

  const listed = listedServices(profile, paidFor, isRebooking);
  const service = chosenService(listed, wish);
  const offered = offeredCredit(credits.data, service);
  const credit = wantsCredit ? offered : undefined;
  /** The service that costs money. */
  const toPay = !credit && service?.priceCents ? service : undefined;
  const missing = missingChoice(service !== undefined, time);
  // Nobody pays for what a credit may cover that the phone hasn't heard of yet.
  const awaitsCredits = toPay && !missing && credits.isFetching;

  const confirm = () => {
    if (!service || !time) return;
    const session = { service, scheduledAt: time };
    if (rebookPaymentId) void rebook(rebookPaymentId, time);
    else if (credit) void spendCredit(session, credit);
    else if (toPay) void pay(session, coupon);
    else void bookFree(session);
  };

  const chooseTimeLabel = translate('coaching.booking.chooseTime');
  return (
    <>
      <ProfessionalCard profile={profile} />
      <Heading>{translate('coaching.booking.chooseService')}</Heading>
      <View
        role="radiogroup"
        aria-label={translate('coaching.booking.chooseService')}
        style={styles.services}
      >
        {listed.map((each) => (
          <SelectCard
            key={each.id}
            title={translate('ui.coaching.bookingServiceSelection.offeringTitle', {
              service: serviceName(each, translate),
              minutes: each.durationMinutes,
            })}
            subtitle={
              isRebooking
                ? translate('ui.coaching.bookingServiceSelection.alreadyPaid')
                : priceLine(each, translate)
            }
            selected={each === service}
            onPress={() => setWish(each.id)}
          />
        ))}
      </View>
      <Heading>{translate('coaching.booking.chooseDate')}</Heading>
      <DayStrip
        days={days}
        chosen={day}
        onChoose={chooseDay}
        label={translate('coaching.booking.chooseDate')}
        today={{ name: translate('ui.coaching.bookingServiceSelection.today'), isShown: true }}
      />
      <Heading>{chooseTimeLabel}</Heading>
      <DayTimes
        showsTakenTimes
        professionalId={professionalId}
        name={firstName(profile.fullName)}
        day={day}
        chosen={time}
        onChoose={chooseTime}
        label={chooseTimeLabel}
      />
      {isRebooking && (
        <Text style={styles.paid}>{translate('ui.coaching.bookingServiceSelection.alreadyPaid')}</Text>
      )}
      {offered && service && (
        <CreditChoice
          credit={offered}
          service={service}
          isUsed={wantsCredit}
          onToggle={() => setWantsCredit(!wantsCredit)}
        />
      )}
      {toPay && configured && (
        <TextField
          label={translate('coaching.booking.couponPlaceholder')}
          autoCapitalize="characters"
          autoCorrect={false}
          value={coupon}
          onChangeText={setCoupon}
        />
      )}
      {toPay && shouldShowError(credits) ? (
        <ErrorState onRetry={credits.refetch} />
      ) : toPay && !configured ? (
        <Text role="alert" aria-live="assertive" style={styles.warning}>
          {translate('checkout.paymentsUnavailable')}
        </Text>
      ) : (
        <View style={styles.confirmation}>
          {missing && <Text style={styles.hint}>{translate(missing)}</Text>}
          {/* The tile may name another date than the phone has at that time. */}
          {time && <Text style={styles.price}>{formatSessionTime(time)}</Text>}
          {toPay && <Text style={styles.price}>{priceLine(toPay, translate)}</Text>}
          <Button
            label={translate(
              credit
                ? 'bookingChanges.checkout.confirm'
                : isRebooking
                  ? 'ui.coaching.bookingServiceSelection.bookThisTime'
                  : 'ui.coaching.bookingServiceSelection.confirmBooking',
            )}
            disabled={missing !== null}
            loading={isBusy || awaitsCredits}
            onPress={confirm}
          />
        </View>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    services: { gap: spacing.sm },
    paid: { ...typography.bodySmall, color: colors.successText },
    warning: { ...typography.bodySmall, color: colors.warningText },
    confirmation: { gap: spacing.sm },
    hint: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    price: { ...typography.bodySmall, color: colors.textPrimary, textAlign: 'center' },
  }),
);
