import { deleteAccount as deleteAccountRequest } from '../api/account';
import { loginRequest, type User } from '../api/auth';
import { extractErrorCode, extractErrorStatus, isRefusal } from '../api/http/errors';
import { isAuthRejection } from './cachedProfile';
import { endUnused, profileInTime } from './sessionRequests';

/** Gives the way to delete an account on the server, which fails unless it is gone. */
export const createAccountDeletion = () => {
  /** Whose account may be gone without the phone having heard of it. */
  let unansweredFor: string | null = null;

  /**
   * The answer to a deletion may be lost, or come when another request has already found the session ended by it. What
   * the phone keeps of the member must go all the same, but not when the session was only ended from another phone.
   */
  const isDeleted = async ({ id, email }: User, password: string, failure: unknown): Promise<boolean> => {
    if (!isRefusal(failure)) unansweredFor = id;
    else if (unansweredFor !== id || extractErrorStatus(failure) !== 401) return false;
    const refused = await profileInTime().then(() => false, isAuthRejection);
    if (!refused) return false;
    try {
      const answer = await loginRequest({ email, password });
      if (!answer.twoFactorRequired) await endUnused(answer);
      return false;
    } catch (failedSignIn) {
      return extractErrorCode(failedSignIn) === 'invalid_credentials';
    }
  };

  return async (user: User | null, data: { password: string }): Promise<void> => {
    try {
      await deleteAccountRequest(data);
    } catch (failure) {
      if (!user || !(await isDeleted(user, data.password, failure))) throw failure;
    }
  };
};
