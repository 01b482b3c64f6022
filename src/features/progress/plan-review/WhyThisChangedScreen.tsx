import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { trackClientEvent } from '../../../api/account/clientEvents';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { isManagedByCoach } from '../../../api/coaching/coachPlan';
import { useCurrentPlanCoach } from '../../../api/coaching/useCurrentPlanCoach';
import { currentRecommendationQuery, type Recommendation } from '../../../api/training/recommendations';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import type { ProgressRoutes } from '../../../navigation/tabRoutes';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Advice } from './Advice';
import { useCheckPlan } from './useCheckPlan';

/** Explains one piece of advice about the plan, and takes the member's answer to it. */
export function WhyThisChangedScreen({ route }: NativeStackScreenProps<ProgressRoutes, 'WhyThisChanged'>) {
  const translate = useTranslate();
  const given = route.params?.recommendation;
  const answer = useQuery({ ...currentRecommendationQuery(), enabled: !given });
  /** Undefined until it is known which one to show; null when there is none. */
  const [shown, setShown] = useState<Recommendation | null | undefined>(given);
  // Later answers leave the page alone: the one that was just answered is current no more.
  if (shown === undefined && answer.data !== undefined) setShown(answer.data);
  const [isBlocked, setIsBlocked] = useState(false);
  const isCoached = useCurrentPlanCoach().managed || isBlocked || isManagedByCoach(shown);
  const onBlocked = () => setIsBlocked(true);
  const { check, isChecking } = useCheckPlan({ onChecked: setShown, onBlocked });

  const { id, planId } = shown ?? {};
  useEffect(() => {
    if (id && planId) trackClientEvent('recommendation.viewed', { recommendationId: id, planId });
  }, [id, planId]);

  return (
    <ScreenContainer
      title={translate('progress.whyChanged.title')}
      subtitle={shown ? formatShortDate(shown.createdAt, { month: 'long' }) : undefined}
    >
      {shown ? (
        <Advice recommendation={shown} isCoached={isCoached} onDecided={setShown} onBlocked={onBlocked} />
      ) : shown === null ? (
        <EmptyState
          title={translate('progress.whyChanged.emptyTitle')}
          {...(isCoached
            ? { subtitle: translate('coachPlan.reviewsForYou') }
            : {
                subtitle: translate('progress.whyChanged.emptySubtitle'),
                actionLabel: translate(
                  isChecking ? 'ui.progress.whyThisChanged.checking' : 'ui.progress.whyThisChanged.checkNow',
                ),
                onAction: () => {
                  if (!isChecking) check();
                },
              })}
        />
      ) : (
        <WaitingState failed={shouldShowError(answer)} onRetry={answer.refetch} />
      )}
    </ScreenContainer>
  );
}
