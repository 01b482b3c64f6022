import type { NavigationProp } from '@react-navigation/native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatReplyBy } from '../../../../lib/coaching/bookingDays';
import { REQUEST_PAY_HOURS } from '../../../../lib/coaching/requestPayHours';
import { REQUEST_REPLY_HOURS } from '../../../../lib/coaching/requestReplyHours';
import { COACH_BROWSING_ENABLED } from '../../../../lib/releaseFlags';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { BodyText } from '../../page/BodyText';
import { DetailRow } from '../../page/DetailRow';
import { RequestButton } from '../../page/RequestButton';
import { RequestStepBar } from '../../page/RequestStepBar';
import { StateHeading } from '../../page/StateHeading';
import { SummaryCard } from '../../page/SummaryCard';
import { useFindProfessional } from '../../page/useFindProfessional';
import type { RequestFacts } from './requestFacts';
import { AskedProfessional, Footnote, NextStep, OptionalRow, RequestSummary } from './requestParts';

// The requests that came to nothing: each says that nothing was charged, and leads on.

type OverProps = { facts: RequestFacts; navigation: NavigationProp<MoreRoutes> };

const HOUR_MS = 3_600_000;

export function DeclinedView({ facts, navigation }: OverProps) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const { name, request, serviceLine, preferredDay } = facts;
  return (
    <>
      <StateHeading
        icon="message"
        tone="muted"
        flow={translate('ui.coaching.requestStatus.declinedFlow')}
        title={translate('ui.coaching.requestStatus.declinedTitle', { name })}
        body={translate('ui.coaching.requestStatus.declinedBody')}
      />
      <AskedProfessional {...facts} />
      <SummaryCard>
        <OptionalRow
          label={translate('ui.coaching.requestStatus.request')}
          value={request.serviceName || serviceLine}
        />
        <DetailRow label={translate('ui.coaching.requestStatus.preferredDay')} value={preferredDay} />
        <DetailRow
          label={translate('ui.coaching.requestStatus.payment')}
          value={translate('ui.coaching.requestStatus.noCharge')}
        />
      </SummaryCard>
      <NextStep text={translate('ui.coaching.requestStatus.declinedNextStep')} />
      <Button label={translate('ui.coaching.requestStatus.findAnother')} onPress={() => findProfessional()} />
      <Button
        variant="secondary"
        label={translate('ui.coaching.requestStatus.backToRequests')}
        onPress={navigation.goBack}
      />
    </>
  );
}

/** Accepted, and then not booked in time. */
export function PayWindowView({ facts }: Pick<OverProps, 'facts'>) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const { name, serviceLine, preferredDay, request } = facts;
  const { professionalId, acceptedAt } = request;
  return (
    <>
      <StateHeading
        icon="clock"
        flow={translate('ui.coaching.requestStatus.payWindowFlow')}
        title={translate('ui.coaching.requestStatus.payWindowTitle')}
        body={translate('ui.coaching.requestStatus.payWindowBody', { name, hours: REQUEST_PAY_HOURS })}
      />
      <AskedProfessional {...facts} />
      <SummaryCard title={translate('ui.coaching.requestStatus.previousRequest')}>
        <OptionalRow label={translate('ui.coaching.requestStatus.service')} value={serviceLine} />
        <DetailRow label={translate('ui.coaching.requestStatus.preferredDay')} value={preferredDay} />
        <OptionalRow
          label={translate('ui.coaching.requestStatus.accepted')}
          value={acceptedAt && formatReplyBy(acceptedAt)}
        />
        <DetailRow
          label={translate('ui.coaching.requestStatus.payment')}
          value={translate('ui.coaching.requestStatus.noCharge')}
        />
      </SummaryCard>
      <NextStep text={translate('ui.coaching.requestStatus.payWindowNextStep', { name })} />
      {COACH_BROWSING_ENABLED && (
        <RequestButton
          professionalId={professionalId}
          label={translate('ui.coaching.requestStatus.requestAgain', { name })}
        />
      )}
      <Button
        variant={COACH_BROWSING_ENABLED ? 'secondary' : 'primary'}
        label={translate('ui.coaching.requestStatus.chooseAnother')}
        onPress={() => findProfessional()}
      />
    </>
  );
}

/** Never answered. */
export function EndedView({ facts, navigation }: OverProps) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const { name, sentAt, request } = facts;
  const hours = REQUEST_REPLY_HOURS;
  return (
    <>
      <StateHeading
        icon="clock"
        flow={translate('ui.coaching.requestStatus.endedFlow')}
        title={translate('ui.coaching.requestStatus.endedTitle', { name, hours })}
        body={translate('ui.coaching.requestStatus.endedBody')}
      />
      <AskedProfessional {...facts} />
      <RequestStepBar step={1} />
      <RequestSummary {...facts} />
      <SummaryCard tone="accent" title={translate('ui.coaching.requestStatus.endedCardTitle')}>
        <BodyText
          text={translate('ui.coaching.requestStatus.endedCardBody', {
            name,
            hours,
            when: formatReplyBy(Date.parse(sentAt) + hours * HOUR_MS),
          })}
        />
      </SummaryCard>
      <NextStep text={translate('ui.coaching.requestStatus.endedNextStep')} />
      <Footnote text={translate('ui.coaching.requestStatus.endedFootnote')} />
      <Button
        label={translate('ui.coaching.requestStatus.chooseAnother')}
        onPress={() => findProfessional()}
      />
      {COACH_BROWSING_ENABLED ? (
        <RequestButton
          variant="secondary"
          professionalId={request.professionalId}
          label={translate('ui.coaching.requestStatus.askAgain', { name })}
        />
      ) : (
        <Button
          variant="secondary"
          label={translate('ui.coaching.requestStatus.backToRequests')}
          onPress={navigation.goBack}
        />
      )}
    </>
  );
}
