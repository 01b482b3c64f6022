import type { NavigationProp } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatReplyBy, preferredDayForBooking } from '../../../../lib/coaching/bookingDays';
import { formatRupees } from '../../../../lib/money';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { Text } from '../../../../ui/text/Text';
import { fonts, themed, typography } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { CoachSharingNote } from '../../page/CoachSharingNote';
import { DetailRow } from '../../page/DetailRow';
import { RequestStepBar } from '../../page/RequestStepBar';
import { StateHeading } from '../../page/StateHeading';
import { SummaryCard } from '../../page/SummaryCard';
import { useFindProfessional } from '../../page/useFindProfessional';
import type { RequestFacts } from './requestFacts';
import { AskedProfessional, Footnote, OptionalRow } from './requestParts';
import type { RequestActions } from './useRequestActions';

type AcceptedViewProps = {
  facts: RequestFacts;
  actions: RequestActions;
  navigation: NavigationProp<MoreRoutes>;
};

/** The professional said yes: what was agreed, what it costs and until when, before the way to a time. */
export function AcceptedView({ facts, actions, navigation }: AcceptedViewProps) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const { name, request, offering, service, preferredDay, fee, isFree } = facts;
  const { professionalId, offeringId, feeMissing, acceptedAt, status } = request;
  const isRunning = actions.running !== null;
  const nextStep = () => {
    // A card of its own says so.
    if (feeMissing) return undefined;
    if (status === 'awaiting_payment') return translate('ui.coaching.requestStatus.awaitingPaymentBody');
    return translate(isFree ? 'coachBooking.acceptedBodyFree' : 'coachBooking.acceptedBody');
  };
  const pickTime = () => {
    const preferredDate = preferredDayForBooking(request.preferredDate);
    navigation.navigate('BookingServiceSelection', {
      professionalId,
      ...(offeringId && { offeringId }),
      ...(preferredDate && { preferredDate }),
    });
  };
  return (
    <>
      <StateHeading
        icon="check"
        flow={translate('ui.coaching.requestStatus.acceptedFlow')}
        title={translate('ui.coaching.requestStatus.acceptedTitle', { name })}
        body={nextStep()}
      />
      <AskedProfessional {...facts} />
      <RequestStepBar step={2} />
      <SummaryCard title={translate('ui.coaching.requestStatus.acceptedScope')}>
        <OptionalRow label={translate('ui.coaching.requestStatus.service')} value={service} />
        <DetailRow label={translate('ui.coaching.requestStatus.preferredDay')} value={preferredDay} />
        <OptionalRow
          label={translate('ui.coaching.requestStatus.duration')}
          value={
            offering &&
            translate('ui.coaching.requestStatus.durationMinutes', { minutes: offering.durationMinutes })
          }
        />
        <OptionalRow
          label={translate('ui.coaching.requestStatus.accepted')}
          value={acceptedAt && formatReplyBy(acceptedAt)}
        />
        {!isFree && <BodyText text={translate('ui.coaching.requestStatus.bookedOnPayment')} />}
      </SummaryCard>
      {feeMissing && (
        <SummaryCard tone="warning" title={translate('coachBooking.feeMissingTitle')}>
          <BodyText text={translate('coachBooking.feeMissingBody', { name })} />
        </SummaryCard>
      )}
      <FeeCard {...facts} />
      {!isFree && <Footnote text={translate('ui.coaching.requestStatus.acceptedFootnote')} />}
      <CoachSharingNote align="center" onOpenPrivacy={() => navigation.navigate('PrivacySettings')} />
      {feeMissing ? (
        <Button
          label={translate('ui.coaching.requestStatus.chooseAnother')}
          disabled={isRunning}
          onPress={() => findProfessional()}
        />
      ) : (
        <Button
          label={
            fee && !isFree
              ? translate('ui.coaching.requestStatus.pickTimeWithFee', { fee })
              : translate('ui.coaching.requestStatus.pickTime')
          }
          disabled={isRunning}
          onPress={pickTime}
        />
      )}
      <Button
        variant="secondary"
        label={translate('ui.coaching.requestStatus.cancelRequest')}
        loading={actions.running?.action === 'cancel'}
        onPress={() => actions.confirmCancel(request)}
      />
    </>
  );
}

function FeeCard({ name, level, offering, fee, isFree, request: { payBy } }: RequestFacts) {
  const styles = useStyles();
  const translate = useTranslate();
  if (!offering && !payBy) return null;
  const caption = level
    ? translate('ui.coaching.requestStatus.feeSetByWithLevel', {
        name: name.toUpperCase(),
        level: level.toUpperCase(),
      })
    : translate('ui.coaching.requestStatus.feeSetBy', { name: name.toUpperCase() });
  return (
    <SummaryCard tone="accent">
      {offering && (
        <>
          <Text style={styles.caption}>{caption}</Text>
          <Text style={styles.fee}>{fee}</Text>
          {!isFree && (
            <DetailRow
              label={translate('ui.coaching.requestStatus.totalWithGst')}
              value={formatRupees(offering.totalCents)}
            />
          )}
        </>
      )}
      {payBy && (
        <>
          <DetailRow
            label={translate(isFree ? 'coachBooking.bookBy' : 'ui.coaching.requestStatus.payBy')}
            value={formatReplyBy(payBy)}
          />
          <BodyText
            text={translate(isFree ? 'coachBooking.bookByNote' : 'ui.coaching.requestStatus.payByNote')}
          />
        </>
      )}
    </SummaryCard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    caption: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.textSecondary },
    fee: { ...typography.h2, color: colors.accentText },
  }),
);
