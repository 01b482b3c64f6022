import { useMutation, useQueryClient } from '@tanstack/react-query';
import { COACH_MANAGES_PLAN } from '../../../api/coaching/coachPlan';
import { extractErrorCode } from '../../../api/http/errors';
import {
  currentRecommendationQuery,
  generateRecommendation,
  type Recommendation,
} from '../../../api/training/recommendations';
import { translate } from '../../../i18n/translate';
import { showFailure } from '../../../ui/dialogs/showFailure';

type Outcomes = {
  onChecked: (recommendation: Recommendation) => void;
  /** A coach decides about the plan, and has been asked already. */
  onBlocked: () => void;
};

/** Has the server hold the member's training against their plan, or asks their coach to. */
export const useCheckPlan = ({ onChecked, onBlocked }: Outcomes) => {
  const cache = useQueryClient();
  const { queryKey } = currentRecommendationQuery();
  const { mutate, isPending } = useMutation({
    mutationFn: generateRecommendation,
    onSuccess: (recommendation) => {
      // One that is being read may still say that there is none.
      void cache.cancelQueries({ queryKey });
      cache.setQueryData(queryKey, recommendation);
      onChecked(recommendation);
    },
    onError: (error) => {
      // It may be there, with only the answer to this or an earlier request lost.
      void cache.invalidateQueries({ queryKey });
      if (extractErrorCode(error) === COACH_MANAGES_PLAN) return onBlocked();
      showFailure(
        error,
        translate('ui.progress.progressReview.checkErrorTitle'),
        translate('ui.progress.progressReview.checkErrorBody'),
      );
    },
  });
  return { check: () => mutate(), isChecking: isPending };
};
