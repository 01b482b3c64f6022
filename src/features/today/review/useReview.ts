import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { COACH_MANAGES_PLAN, refreshCoachPlanQueries } from '../../../api/coaching/coachPlan';
import { extractErrorCode, extractErrorMessage } from '../../../api/http/errors';
import { decideRecommendation } from '../../../api/training/recommendations';
import { useTranslate } from '../../../i18n/useTranslate';
import type { SuggestionDecision } from '../../../lib/suggestions/decisions';
import type { DailySuggestion } from '../../../lib/suggestions/suggestion';
import { clock } from '../../../platform/clock';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { recordSuggestionDecision } from '../../suggestions/dailyReviewStore';

export type Outcome = SuggestionDecision['outcome'];
export type Outcomes = Readonly<Record<string, Outcome>>;
type Answer = { idea: DailySuggestion; outcome: Outcome };

/** Where the member is in the ideas of a day, and what they have said so far. */
export const useReview = (today: string) => {
  const cache = useQueryClient();
  const toast = useToast();
  const translate = useTranslate();
  const [step, setStep] = useState(0);
  const [outcomes, setOutcomes] = useState<Outcomes>({});
  const moveOn = () => setStep((current) => current + 1);

  const { mutate, isPending, variables } = useMutation({
    mutationFn: async ({ idea: { recommendationId }, outcome }: Answer) => {
      if (!recommendationId) return;
      await decideRecommendation(recommendationId, { action: outcome === 'used' ? 'accept' : 'decline' });
    },
    onSuccess: (_, { idea: { key, kind, title, why }, outcome }) => {
      const at = clock.now().toISOString();
      recordSuggestionDecision({ key, kind, date: today, outcome, title, why, at });
      setOutcomes((current) => ({ ...current, [key]: outcome }));
      moveOn();
    },
    onError: (error) => {
      if (extractErrorCode(error) === COACH_MANAGES_PLAN) {
        toast.show(translate('coachPlan.reviewsForYou'), 'info');
        moveOn();
      } else {
        toast.show(extractErrorMessage(error, translate('ui.today.dailyReview.saveError')), 'error');
      }
    },
    // After a failure, too: the plan may have been switched with only the answer lost.
    onSettled: (_data, _error, { idea }) => {
      if (idea.recommendationId) refreshCoachPlanQueries(cache, 'training');
    },
  });
  return { step, outcomes, saving: isPending ? variables.outcome : null, answer: mutate };
};
