import type { NavigationProp } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { purchaseHistoryQuery } from '../../../../api/coaching/purchases';
import { useTranslate } from '../../../../i18n/useTranslate';
import { serviceTypeLabel } from '../../../../lib/account/optionLabels';
import { formatReplyBy } from '../../../../lib/coaching/bookingDays';
import { formatRupees } from '../../../../lib/money';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { Pill } from '../../../../ui/cards/Pill';
import { Heading } from '../../../../ui/text/Heading';
import { BodyText } from '../../page/BodyText';
import { DetailRow } from '../../page/DetailRow';
import { SummaryCard } from '../../page/SummaryCard';
import { useBlock } from '../../page/useBlock';
import type { RequestFacts } from './requestFacts';
import { OptionalRow } from './requestParts';
import type { RequestActions } from './useRequestActions';

type ProblemViewProps = {
  facts: RequestFacts;
  actions: RequestActions;
  navigation: NavigationProp<MoreRoutes>;
};

/** Paid, and no session yet: where the money is, and how it becomes one without a second charge. */
export function ProblemView({ facts, actions, navigation }: ProblemViewProps) {
  const translate = useTranslate();
  const { name, request, isBlocked } = facts;
  const { stuck, paymentId, professionalId } = request;
  const { data: purchases } = useQuery({ ...purchaseHistoryQuery(), enabled: Boolean(paymentId) });
  const purchase = purchases?.find(({ id }) => id === paymentId);
  const isRunning = actions.running !== null;
  return (
    <>
      <Pill tone="success" icon="check" label={translate('ui.coaching.requestStatus.paymentReceived')} />
      <Heading size="h1">
        {translate(
          stuck ? 'ui.coaching.requestStatus.stillConnecting' : 'ui.coaching.requestStatus.couldntConnect',
          { name },
        )}
      </Heading>
      <BodyText
        text={translate(
          stuck ? 'ui.coaching.requestStatus.stuckBody' : 'ui.coaching.requestStatus.failedBody',
          { name },
        )}
      />
      <SummaryCard>
        {purchase && (
          <DetailRow
            label={translate('ui.coaching.requestStatus.payment')}
            value={translate('ui.coaching.requestStatus.paidOn', {
              amount: formatRupees(purchase.amountCents),
              when: formatReplyBy(purchase.createdAt),
            })}
            valueColor="successText"
          />
        )}
        <DetailRow
          label={translate('ui.coaching.requestStatus.connectionTo', { name })}
          value={translate('ui.coaching.requestStatus.notFinished')}
          valueColor="dangerText"
        />
        <OptionalRow label={translate('ui.coaching.requestStatus.reference')} value={paymentId} />
      </SummaryCard>
      {isBlocked && <BlockedWays facts={facts} navigation={navigation} />}
      {!isBlocked && (
        <SummaryCard>
          <BodyText
            text={translate(
              stuck ? 'ui.coaching.requestStatus.stuckHelp' : 'ui.coaching.requestStatus.failedHelp',
            )}
          />
          {!stuck && <BodyText text={translate('ui.coaching.requestStatus.changeForRefund')} />}
        </SummaryCard>
      )}
      {!isBlocked && !stuck && paymentId && (
        <>
          <Button
            label={translate('ui.coaching.requestStatus.tryAgain')}
            loading={actions.running?.action === 'retry'}
            onPress={() => void actions.retry(request)}
          />
          <Button
            variant="secondary"
            label={translate('ui.coaching.requestStatus.pickAnotherTime')}
            disabled={isRunning}
            onPress={() =>
              navigation.navigate('BookingServiceSelection', { professionalId, rebookPaymentId: paymentId })
            }
          />
        </>
      )}
      <Button
        variant={stuck ? 'primary' : 'secondary'}
        label={translate('ui.coaching.requestStatus.contactSupport')}
        onPress={() => navigation.navigate('SupportTicketForm', { category: 'billing' })}
      />
    </>
  );
}

/** Nothing can be booked with whom the member has blocked: they end that, or leave and have the money back. */
function BlockedWays({ facts: { name, request }, navigation }: Omit<ProblemViewProps, 'actions'>) {
  const translate = useTranslate();
  const { relationshipId, professionalId, professionalFullName, serviceType } = request;
  const { mutate: block, isPending } = useBlock(professionalId);
  return (
    <>
      <SummaryCard>
        <BodyText text={translate('coachBooking.blockedByMember', { name })} />
        <BodyText text={translate('ui.coaching.requestStatus.changeForRefund')} />
      </SummaryCard>
      <Button
        label={translate('ui.coaching.messageThread.unblock')}
        loading={isPending}
        onPress={() => block(false)}
      />
      <Button
        variant="secondary"
        label={translate('ui.coaching.professionalRelationship.changeProfessional', {
          service: serviceTypeLabel(serviceType),
          name,
        })}
        onPress={() =>
          navigation.navigate('ChangeProfessional', { relationshipId, professionalFullName, serviceType })
        }
      />
    </>
  );
}
