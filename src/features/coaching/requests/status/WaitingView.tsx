import type { NavigationProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatReplyBy } from '../../../../lib/coaching/bookingDays';
import { REQUEST_REPLY_HOURS } from '../../../../lib/coaching/requestReplyHours';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { LearnMoreLink } from '../../../../ui/learnMore/LearnMoreLink';
import { spacing } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { RequestStepBar } from '../../page/RequestStepBar';
import { StateHeading } from '../../page/StateHeading';
import { SummaryCard } from '../../page/SummaryCard';
import type { RequestFacts } from './requestFacts';
import { AskedProfessional, Footnote, RequestSummary } from './requestParts';
import type { RequestActions } from './useRequestActions';

type WaitingViewProps = {
  facts: RequestFacts;
  actions: RequestActions;
  navigation: NavigationProp<MoreRoutes>;
};

/** The professional hasn't answered yet: what happens then, and what it will cost. */
export function WaitingView({ facts, actions, navigation }: WaitingViewProps) {
  const translate = useTranslate();
  const { name, request, fee, isFree } = facts;
  const { professionalId, replyBy, status } = request;
  const afterwards = () => {
    if (isFree) return translate('coachBooking.ifAcceptsFree', { name });
    return fee
      ? translate('ui.coaching.requestStatus.ifAcceptsPay', { name, fee })
      : translate('ui.coaching.requestStatus.ifAcceptsPick', { name });
  };
  return (
    <>
      <StateHeading
        icon="clock"
        flow={translate('ui.coaching.requestStatus.pendingFlow')}
        title={translate('ui.coaching.requestStatus.pendingTitle', { name })}
        body={translate('ui.coaching.requestStatus.pendingBody', { name })}
      />
      <AskedProfessional {...facts} />
      <RequestStepBar step={1} />
      <RequestSummary {...facts} />
      <SummaryCard tone="accent" title={translate('ui.coaching.requestStatus.waitingFor', { name })}>
        <BodyText text={afterwards()} />
      </SummaryCard>
      <View style={styles.deadline}>
        <BodyText
          text={
            replyBy
              ? translate('ui.coaching.requestStatus.replyUntil', { name, when: formatReplyBy(replyBy) })
              : translate('ui.coaching.requestStatus.replyWithinHours', { name, hours: REQUEST_REPLY_HOURS })
          }
        />
        <LearnMoreLink topic="coach_requests" />
      </View>
      <Footnote text={translate('ui.coaching.requestStatus.pendingFootnote')} />
      <Button
        label={translate('ui.coaching.requestStatus.viewProfile', { name })}
        onPress={() => navigation.navigate('CoachProfileDetail', { professionalId })}
      />
      {status === 'requested' && (
        <Button
          variant="secondary"
          label={translate('ui.coaching.requestStatus.cancelRequest')}
          loading={actions.running?.action === 'cancel'}
          onPress={() => actions.confirmCancel(request)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ deadline: { alignItems: 'flex-start', gap: spacing.sm } });
