import { extractErrorMessage } from '../../api/errors';
import type { Plan } from '../../api/plans';
import { translate } from '../../i18n/translate';

export type PlanGenerationPhase =
  | { name: 'generating' }
  | { name: 'generated'; plan: Plan }
  /** With the plan when the server could make none, without it when the request failed. */
  | { name: 'failed'; plan?: Plan; message: string };

/** Where a request for a plan leads to. */
export const phaseAfter = async (request: Promise<Plan>): Promise<PlanGenerationPhase> => {
  try {
    const plan = await request;
    if (plan.status === 'generated') return { name: 'generated', plan };
    const message = plan.failureReason || translate('ui.onboarding.planGenerating.generationFailed');
    return { name: 'failed', plan, message };
  } catch (failure) {
    const explanation = translate('ui.onboarding.planGenerating.generateError');
    return { name: 'failed', message: extractErrorMessage(failure, explanation) };
  }
};
