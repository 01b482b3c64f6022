import { type ActivityInput, createActivity } from '../../../api/activity/activities';
import { ApiRequestError } from '../../../api/http/client';
import { extractErrorStatus, isRefusal } from '../../../api/http/errors';
import { tokenSession } from '../../../api/http/tokens';

const PAUSE_MS = 10_000;
const MOST_TRIES = 30;

const TOO_MANY_REQUESTS = 429;

/** After a long run the sign-in has to be renewed first: where that got no answer, nobody has refused anything. */
const isFinal = (error: unknown) =>
  isRefusal(error) &&
  extractErrorStatus(error) !== TOO_MANY_REQUESTS &&
  !(error instanceof ApiRequestError && error.refreshFailed);

type Start = Pick<ActivityInput, 'kind' | 'startedAt'>;

const deleted = new Set<string>();
const nameOf = ({ kind, startedAt }: Start) => `${kind} ${startedAt}`;

/** Only the answer may have been lost: what the member has found in the list and deleted must not come back. */
export const stopSending = (activity: Start) => deleted.add(nameOf(activity));

/**
 * Whoever pressed "Save" and left the page can't press it again, and the recording went with the page: it is sent until
 * the server has it, for some minutes. Several tries make one activity, since all have the same start. Gives nothing for
 * one that was deleted meanwhile, or whose member has signed out.
 */
export const sendFinished = async (activity: ActivityInput, hasLeft: () => boolean) => {
  const session = tokenSession();
  for (let tries = 1; ; tries += 1) {
    try {
      return await createActivity(activity);
    } catch (error) {
      if (!hasLeft() || isFinal(error) || tries === MOST_TRIES) throw error;
      await new Promise<void>((resolve) => setTimeout(resolve, PAUSE_MS));
      // It belongs to the member who ran, not to whoever signed in since.
      if (deleted.has(nameOf(activity)) || session !== tokenSession()) return null;
    }
  }
};
