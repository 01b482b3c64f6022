import { useMutation, useQueryClient } from '@tanstack/react-query';
import { COACH_MANAGES_PLAN, refreshCoachPlanQueries } from '../../../api/coaching/coachPlan';
import { extractErrorCode } from '../../../api/http/errors';
import {
  decideRecommendation,
  type Recommendation,
  type RecommendationDecision,
} from '../../../api/training/recommendations';
import { translate } from '../../../i18n/translate';
import { showFailure } from '../../../ui/dialogs/showFailure';

type Decision = { id: string; decision: RecommendationDecision };

type Outcomes = { onDecided: (recommendation: Recommendation) => void; onBlocked: () => void };

/** Answers what the server advises. A yes to another programme makes it the plan at once. */
export const useDecide = ({ onDecided, onBlocked }: Outcomes) => {
  const cache = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: ({ id, decision }: Decision) => decideRecommendation(id, decision),
    onSuccess: onDecided,
    onError: (error) => {
      if (extractErrorCode(error) === COACH_MANAGES_PLAN) return onBlocked();
      showFailure(
        error,
        translate('ui.progress.whyThisChanged.decideErrorTitle'),
        translate('ui.progress.whyThisChanged.checkConnection'),
      );
    },
    // After a failure, too: the plan may have been switched with only the answer lost.
    onSettled: () => refreshCoachPlanQueries(cache, 'training'),
  });
  return { decide: mutate, isDeciding: isPending };
};
