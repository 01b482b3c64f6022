import { useFocusEffect } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { professionalQuery } from '../../../../api/coaching/professionals';
import { relationshipStatusQuery } from '../../../../api/coaching/relationships';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { usePullToRefresh } from '../../../../ui/screen/usePullToRefresh';
import { BodyText } from '../../page/BodyText';
import { AcceptedView } from './AcceptedView';
import { DeclinedView, EndedView, PayWindowView } from './OverViews';
import { ProblemView } from './ProblemView';
import { requestFacts } from './requestFacts';
import { statusView } from './statusView';
import { useRequestActions } from './useRequestActions';
import { WaitingView } from './WaitingView';

type Props = NativeStackScreenProps<MoreRoutes, 'RequestStatus'>;

/** What has become of a request, and the step that fits it. */
export function RequestStatusScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const actions = useRequestActions();
  const status = useQuery(relationshipStatusQuery());
  const request =
    actions.running?.request ??
    status.data?.relationships.find(({ relationshipId }) => relationshipId === route.params.relationshipId);
  const professional = useQuery({
    ...professionalQuery(request?.professionalId ?? ''),
    enabled: request !== undefined,
  });
  const pull = usePullToRefresh(request ? [status, professional] : [status]);
  const view = status.data && !shouldShowError(status) ? statusView(request) : null;

  const isSettled = view === 'settled';
  // By an old notice, or back from a booking.
  useFocusEffect(
    useCallback(() => {
      if (!isSettled) return;
      // Mostly it was opened from there: a second one above it would have to be left twice.
      const beneath = navigation.getState().routes.at(-2);
      if (beneath?.name === 'ProfessionalRelationship') navigation.goBack();
      else navigation.replace('ProfessionalRelationship');
    }, [isSettled, navigation]),
  );
  // A list from before the request was made says nothing about it.
  const isUnsure = view === 'missing' && status.isFetching;

  const profile = shouldShowError(professional) ? undefined : professional.data;
  const facts = request && requestFacts(request, profile, translate);
  const canBePulled = view === 'problem' || view === 'waiting' || view === 'accepted';
  return (
    <ScreenContainer
      title={translate(
        view === 'problem' ? 'ui.coaching.requestStatus.connectingTitle' : 'ui.coaching.requestStatus.title',
      )}
      onBack={navigation.goBack}
      {...(canBePulled && pull)}
    >
      {shouldShowError(status) && <ErrorState onRetry={status.refetch} />}
      {(status.isPending || isSettled || isUnsure) && <PageSpinner belowHeader />}
      {view === 'missing' && !isUnsure && (
        <>
          <BodyText text={translate('ui.coaching.requestStatus.noLongerOpen')} />
          <Button label={translate('ui.coaching.requestStatus.backToCoaching')} onPress={navigation.goBack} />
        </>
      )}
      {facts && view === 'problem' && <ProblemView facts={facts} actions={actions} navigation={navigation} />}
      {facts && view === 'declined' && <DeclinedView facts={facts} navigation={navigation} />}
      {facts && view === 'payWindow' && <PayWindowView facts={facts} />}
      {facts && view === 'ended' && <EndedView facts={facts} navigation={navigation} />}
      {facts && view === 'waiting' && <WaitingView facts={facts} actions={actions} navigation={navigation} />}
      {facts && view === 'accepted' && (
        <AcceptedView facts={facts} actions={actions} navigation={navigation} />
      )}
    </ScreenContainer>
  );
}
