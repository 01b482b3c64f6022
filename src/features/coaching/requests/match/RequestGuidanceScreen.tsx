import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import {
  cancelGuidanceRequest,
  type GuidanceRequest,
  guidanceRequestsQuery,
} from '../../../../api/coaching/guidance';
import { refreshRelationships } from '../../../../api/coaching/relationships';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../navigation/useKeepScreenOpen';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../../ui/screen/WaitingState';
import { Heading } from '../../../../ui/text/Heading';
import { MatchForm, NO_WISHES } from './MatchForm';
import { MatchRequestCard } from './MatchRequestCard';
import { isOpen } from './matchStatus';

type Props = NativeStackScreenProps<MoreRoutes, 'RequestGuidance'>;

/** For members who would rather be matched than choose. */
export function RequestGuidanceScreen({ navigation }: Props) {
  const translate = useTranslate();
  const answer = useQuery(guidanceRequestsQuery());
  // The form gives way to an open request, and comes back as it was when that is cancelled.
  const [wishes, setWishes] = useState(NO_WISHES);
  useKeepScreenOpen(wishes.note !== '' && !answer.data?.some(isOpen));
  const failed = shouldShowError(answer);
  const isLoaded = !failed && !answer.isPending;
  return (
    <ScreenContainer
      title={translate('guidance.title')}
      subtitle={isLoaded ? translate('guidance.subtitle') : undefined}
      onBack={navigation.goBack}
    >
      {!isLoaded && <WaitingState failed={failed} onRetry={answer.refetch} />}
      {isLoaded && (
        <Requests
          requests={answer.data ?? []}
          form={
            <MatchForm
              wishes={wishes}
              setWishes={setWishes}
              onOpenPrivacy={() => navigation.navigate('PrivacySettings')}
            />
          }
        />
      )}
    </ScreenContainer>
  );
}

type RequestsProps = {
  requests: GuidanceRequest[];
  /** For a member without an open request. */
  form: ReactNode;
};

function Requests({ requests, form }: RequestsProps) {
  const translate = useTranslate();
  const cache = useQueryClient();
  const open = requests.filter(isOpen);
  const earlier = requests.filter((request) => !isOpen(request));

  const { mutate: cancel, isPending } = useMutation({
    mutationFn: cancelGuidanceRequest,
    onError: (failure) =>
      showFailure(failure, translate('guidance.cancelFailed'), translate('common.checkConnection')),
    // Its offer to a professional ends with it.
    onSettled: () =>
      Promise.all([
        cache.invalidateQueries({ queryKey: guidanceRequestsQuery().queryKey }),
        refreshRelationships(cache),
      ]),
  });
  return (
    <>
      {open.length > 0 && <Heading>{translate('guidance.yourRequest')}</Heading>}
      {open.map((request) => (
        <MatchRequestCard
          key={request.id}
          request={request}
          isCancelling={isPending}
          onCancel={() => cancel(request.id)}
        />
      ))}
      {open.length === 0 && form}
      {earlier.length > 0 && <Heading>{translate('guidance.earlier')}</Heading>}
      {earlier.map((request) => (
        <MatchRequestCard key={request.id} request={request} />
      ))}
    </>
  );
}
