import { type ActivityInput, createActivity } from '../../../api/activities';
import { ApiRequestError } from '../../../api/http/client';
import { isRefusal } from '../../../api/http/errors';
import { tokenSession } from '../../../api/http/tokens';

const PAUSE_MS = 10_000;
const MOST_TRIES = 30;

/**
 * Whoever pressed "Save" and left the page can't press it again, and the recording went with the page: it is sent until
 * the server has it, for some minutes. Several tries make one activity, since all have the same start.
 */
export const sendFinished = async (activity: ActivityInput, hasLeft: () => boolean) => {
  const session = tokenSession();
  for (let tries = 1; ; tries += 1) {
    try {
      return await createActivity(activity);
    } catch (error) {
      if (!hasLeft() || isRefusal(error) || tries === MOST_TRIES) throw error;
      await new Promise<void>((resolve) => setTimeout(resolve, PAUSE_MS));
      // It belongs to the member who ran, not to whoever signed in since.
      if (session === tokenSession()) continue;
      if (error instanceof ApiRequestError) error.outlived = true;
      throw error;
    }
  }
};
