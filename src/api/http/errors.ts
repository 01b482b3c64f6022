import { translate } from '../../i18n/translate';
import { withTimeout } from '../../lib/withTimeout';
import type { ApiRequest } from './client';
import type { GivenUp } from './decideRetry';
import { nameOfSubject } from './subjects';

type Failure = Partial<Pick<ApiRequestError, 'response' | 'code' | 'reason' | 'cause'>>;

export class ApiRequestError extends Error {
  override name = 'ApiRequestError';
  /** Absent when no answer came. */
  response?: { status: number; data: unknown };
  code?: 'ECONNABORTED' | 'ERR_NETWORK';
  reason?: GivenUp;
  request: ApiRequest;

  constructor(request: ApiRequest, { response, code, reason, cause }: Failure) {
    super(`${request.method} ${request.path}: ${response?.status ?? code ?? 'given up'}`, { cause });
    this.request = request;
    this.response = response;
    this.code = code;
    this.reason = reason;
  }
}

/** The body of every failed answer. `message` is meant for the member and shown as it comes. */
export type ApiErrorEnvelope = {
  error: {
    code: string;
    message: string;
    details?: Record<string, unknown> & { fieldErrors?: Record<string, string[]> };
  };
};

type ErrorFields = { [Field in keyof ApiErrorEnvelope['error']]?: unknown };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** A refused access token that couldn't be renewed is none: nobody has looked at the request. */
const answerTo = (error: unknown) =>
  error instanceof ApiRequestError && error.reason !== 'refresh failed' ? error.response : undefined;

const errorFields = (error: unknown): ErrorFields => {
  const body = answerTo(error)?.data;
  return isRecord(body) && isRecord(body.error) ? body.error : {};
};

/** Of the answer; none when no answer came. */
export const extractErrorStatus = (error: unknown): number | undefined => answerTo(error)?.status;

/** Whether the server has understood the request and won't do it. After any other failure it may have done it. */
export const isRefusal = (error: unknown): boolean => {
  const status = extractErrorStatus(error);
  return status !== undefined && status < 500;
};

/** Whether nobody knows if the server has made a change that was asked for: no text may say that it has not. */
export const isOutcomeUnknown = (error: unknown): error is ApiRequestError =>
  error instanceof ApiRequestError &&
  error.request.method !== 'GET' &&
  !error.request.options.changesNothing &&
  error.reason !== 'never sent' &&
  !isRefusal(error);

/** The member has waited for the change already. */
const LONGEST_LOOK_MS = 5000;

/**
 * Sends a change and gives its result. Where nobody knows whether it was made, `find` may see it in what is read anew: then
 * there is nothing to tell. Of several that are alike, only the `key` of the request tells which one it has made.
 */
export const sendOrFindResult = async <Result>(
  send: () => Promise<Result>,
  find: (key?: string) => Promise<Result | undefined>,
): Promise<Result> => {
  try {
    return await send();
  } catch (failure) {
    const found =
      isOutcomeUnknown(failure) &&
      (await withTimeout(LONGEST_LOOK_MS, find(failure.request.key)).catch(() => undefined));
    if (!found) throw failure;
    return found;
  }
};

/** The same for a change whose result nobody needs: `isDone` looks whether it was made. */
export const sendAndConfirm = async (
  send: () => Promise<unknown>,
  isDone: (key?: string) => Promise<boolean>,
): Promise<void> => {
  await sendOrFindResult(send, isDone);
};

/** Catches the failure of a deletion whose record is gone already, perhaps with only the answer to an earlier request lost. */
export const ignoreNotFound = (error: unknown) => {
  if (extractErrorStatus(error) !== 404) throw error;
};

/** Whether the request was that of a member who has signed out since. */
export const isFromEndedSession = (error: unknown): boolean =>
  error instanceof ApiRequestError && error.reason === 'session ended';

/** Whether nothing is wrong but the missing network, of which a banner tells on every page. */
export const isOfflineError = (error: unknown): boolean =>
  error instanceof ApiRequestError && (error.reason === 'offline' || error.reason === 'never sent');

/** Whether the member has waited for it as long as for any answer. */
export const tookAllTime = (error: unknown): boolean =>
  error instanceof ApiRequestError && error.reason === 'took all time';

export const extractErrorCode = (error: unknown): string | undefined => {
  const { code } = errorFields(error);
  return typeof code === 'string' ? code : undefined;
};

export const extractErrorDetails = (error: unknown): ApiErrorEnvelope['error']['details'] => {
  const { details } = errorFields(error);
  return isRecord(details) ? details : undefined;
};

/** The server's own words, if it has sent any. */
const extractMessage = (error: unknown) => {
  const { message } = errorFields(error);
  return typeof message === 'string' ? message : undefined;
};

/** What to tell of a change of which nobody knows whether it is done. */
export const explainDoubt = (error: ApiRequestError) => ({
  subject: nameOfSubject(error.request.path),
  message: extractMessage(error) ?? translate('common.checkConnection'),
});

/** The server's words, else the fallback: but never one that says "not done" of what may be done. */
export const extractErrorMessage = (error: unknown, fallback: string): string => {
  const message = extractMessage(error);
  if (message !== undefined || !isOutcomeUnknown(error)) return message ?? fallback;
  return translate('common.checkConnectionFor', { subject: nameOfSubject(error.request.path) });
};
