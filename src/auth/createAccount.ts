import { loginRequest, type SignedInResponse, type SignupData, signupRequest } from '../api/account/auth';
import { extractErrorCode, isRefusal } from '../api/http/errors';

let unansweredFor: string | null = null;

/**
 * Creates an account. Where only the answer to an earlier try was lost, its address is taken by now, and by nobody but
 * the member who tries again: their password then opens the account that they have.
 */
export const createAccount = async (data: SignupData): Promise<SignedInResponse> => {
  try {
    return await signupRequest(data);
  } catch (failure) {
    if (!isRefusal(failure)) unansweredFor = data.email;
    if (unansweredFor !== data.email || extractErrorCode(failure) !== 'email_taken') throw failure;
    const answer = await loginRequest(data).catch(() => null);
    if (!answer || answer.twoFactorRequired) throw failure;
    return answer;
  }
};
