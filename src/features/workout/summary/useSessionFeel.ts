import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import {
  editOnboardingProfile,
  ONBOARDING_PROFILE_KEY,
  type OnboardingProfile,
  onboardingProfileQuery,
} from '../../../api/account/onboarding';
import { extractErrorMessage } from '../../../api/http/errors';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import {
  type SessionFeel,
  type SessionSummary,
  sessionSummaryQuery,
  setSessionFeel,
} from '../../../api/training/workoutSessions';
import { translate } from '../../../i18n/translate';
import { levelAfterFirstWorkout, TRAINING_LEVEL_LABEL } from '../../../lib/training/trainingLevel';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { isFirstWorkout } from './workoutSummary';

/** How the workout felt. After the member's first one, the answer also corrects the training level. */
export const useSessionFeel = (sessionId: string, { feel }: SessionSummary) => {
  const cache = useQueryClient();
  const { show: showToast } = useToast();
  const { data: isFirst = false } = useQuery({
    ...workoutHistoryQuery(),
    select: (history) => isFirstWorkout(history, sessionId),
  });
  const { data: profile } = useQuery(onboardingProfileQuery());
  // A corrected answer starts from the same level as the first one, or each press would move it a step.
  const profileBefore = useRef<OnboardingProfile>(null);
  const stored = useRef<SessionFeel | null>(null);
  const [chosen, setChosen] = useState<SessionFeel | null>(null);

  useEffect(() => {
    if (feel === undefined) return;
    stored.current = feel;
    setChosen(feel);
  }, [feel]);

  const correctLevel = async (answer: SessionFeel) => {
    profileBefore.current ??= profile ?? null;
    const current = cache.getQueryData(onboardingProfileQuery().queryKey);
    if (!profileBefore.current || !current) return;
    const trainingLevel = levelAfterFirstWorkout(profileBefore.current.trainingLevel, answer);
    if (trainingLevel !== current.trainingLevel) {
      cache.setQueryData(ONBOARDING_PROFILE_KEY, await editOnboardingProfile({ trainingLevel }));
      cache.invalidateQueries({ queryKey: ONBOARDING_PROFILE_KEY });
    }
    const level = TRAINING_LEVEL_LABEL[trainingLevel];
    showToast(translate('ui.train.workoutComplete.levelToast', { level }), 'success');
  };

  const mutationKey = ['sessionFeel', sessionId];
  const { mutate } = useMutation({
    mutationKey,
    // One after the other, so that the last press is what remains.
    scope: { id: `sessionFeel ${sessionId}` },
    mutationFn: async (answer: SessionFeel | null) => {
      await setSessionFeel(sessionId, answer);
      stored.current = answer;
      if (cache.isMutating({ mutationKey }) === 1) {
        cache.invalidateQueries({ queryKey: sessionSummaryQuery(sessionId).queryKey });
        cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
      }
      if (isFirst && answer) await correctLevel(answer);
    },
    onError: (error, answer) => {
      setChosen((current) => (current === answer ? stored.current : current));
      showToast(extractErrorMessage(error, translate('ui.train.workoutComplete.saveError')), 'error');
    },
  });

  const choose = (answer: SessionFeel) => {
    const next = answer === chosen ? null : answer;
    setChosen(next);
    mutate(next);
  };
  return { chosen, choose, isFirst };
};
