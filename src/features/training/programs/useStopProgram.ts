import { type QueryClient, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { COACH_MANAGES_PLAN, planCoach, refreshCoachPlanQueries } from '../../../api/coaching/coachPlan';
import { extractErrorCode, extractErrorMessage } from '../../../api/http/errors';
import { currentPlanQuery, nextWorkoutQuery } from '../../../api/training/plans';
import { myProgramsQuery, profileProgramsQuery, stopProgram } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { useToast } from '../../../ui/dialogs/ToastProvider';

/** A finished programme is only taken off the list. */
type StopRequest = { id: string; name: string; completed: boolean };

/** Should the signal go before the lists are read again, the phone must not offer what has ended. */
const takeOff = (cache: QueryClient, programId: string, planEnded: boolean) => {
  for (const { queryKey } of [myProgramsQuery(), profileProgramsQuery()]) {
    cache.setQueryData(queryKey, (entries) => entries?.filter(({ program }) => program.id !== programId));
  }
  if (!planEnded) return;
  cache.setQueryData(currentPlanQuery().queryKey, null);
  cache.setQueryData(nextWorkoutQuery().queryKey, null);
};

/** Takes a programme off the member's list, and ends the plan that follows it, unless that is their coach's. */
export const useStopProgram = (onStopped?: () => void) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const { data: plan } = useQuery(currentPlanQuery());

  const coachMessage = () => {
    const { coachName } = planCoach(plan);
    return coachName
      ? translate('ui.train.stopProgram.coachManagesNamed', { coach: coachName })
      : translate('ui.train.stopProgram.coachManages');
  };
  const isOfPlan = (programId: string) => plan?.programId === programId;
  /** Why the member can't stop it, if so. */
  const coachBlocks = (programId: string) =>
    isOfPlan(programId) && planCoach(plan).managed ? coachMessage() : null;

  const stopping = useMutation({
    mutationFn: ({ id }: StopRequest) => stopProgram(id),
    onSuccess: ({ planEnded }, { id, name, completed }) => {
      takeOff(cache, id, planEnded);
      const text = planEnded ? 'stoppedPlanEnded' : completed ? 'removed' : 'stopped';
      toast.show(translate(`ui.train.stopProgram.${text}`, { name }), 'success');
    },
    onError: (failure) =>
      toast.show(
        extractErrorCode(failure) === COACH_MANAGES_PLAN
          ? coachMessage()
          : extractErrorMessage(failure, translate('ui.train.stopProgram.failed')),
        'error',
      ),
    onSettled: () => refreshCoachPlanQueries(cache, 'training'),
  });

  const askToStop = (request: StopRequest) => {
    const { id, name, completed } = request;
    const refusal = coachBlocks(id);
    if (refusal) {
      toast.show(refusal, 'info');
      return;
    }
    const body = isOfPlan(id) ? 'bodyEndsPlan' : completed ? 'bodyRemove' : 'bodyStop';
    confirmAction(
      translate(`ui.train.stopProgram.${completed ? 'removeTitle' : 'stopTitle'}`, { name }),
      translate(`ui.train.stopProgram.${body}`),
      translate(`ui.train.stopProgram.${completed ? 'remove' : 'stop'}`),
      // Given with the call, it is left out once the member has closed the screen.
      () => stopping.mutate(request, { onSuccess: onStopped }),
    );
  };

  return { askToStop, coachBlocks, isStopping: stopping.isPending };
};
