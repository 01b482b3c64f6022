import { extractErrorMessage } from '../../api/http/errors';
import { generatePlan, type Plan, retryPlanGeneration } from '../../api/plans';
import { translate } from '../../i18n/translate';

export type PlanOutcome =
  | { name: 'generated'; plan: Plan }
  /** With the plan when the server could make none, without it when the request failed. */
  | { name: 'failed'; plan?: Plan; message: string };

const outcomeOf = async (request: Promise<Plan>): Promise<PlanOutcome> => {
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

let latest: Promise<PlanOutcome> | undefined;

/** Asks for a plan, or once more for one that the server couldn't make. */
export const askForPlan = (failed?: Plan): Promise<PlanOutcome> => {
  latest = outcomeOf(failed ? retryPlanGeneration(failed.id) : generatePlan());
  return latest;
};

/** Outlives the screen, which a change between light and dark builds anew: that must not ask again. */
export const planAskedFor = (): Promise<PlanOutcome> => latest ?? askForPlan();
