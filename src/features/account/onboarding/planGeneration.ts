import { extractErrorMessage } from '../../../api/http/errors';
import { generatePlan, type Plan, retryPlanGeneration } from '../../../api/training/plans';
import { translate } from '../../../i18n/translate';

export type PlanOutcome =
  | { name: 'generated'; plan: Plan }
  /** With the plan when the server could make none, without it when the request failed. */
  | { name: 'failed'; plan?: Plan; message: string };

/** Asks for a plan, or once more for one that the server couldn't make. */
export const askForPlan = async (failed?: Plan): Promise<PlanOutcome> => {
  try {
    const plan = await (failed ? retryPlanGeneration(failed.id) : generatePlan());
    if (plan.status === 'generated') return { name: 'generated', plan };
    const message = plan.failureReason || translate('ui.onboarding.planGenerating.generationFailed');
    return { name: 'failed', plan, message };
  } catch (failure) {
    const explanation = translate('ui.onboarding.planGenerating.generateError');
    return { name: 'failed', message: extractErrorMessage(failure, explanation) };
  }
};
