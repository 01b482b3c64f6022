import { translate } from '../../i18n/translate';
import { withinTime } from '../../lib/withinTime';
import { ApiRequestError } from './client';
import { keepKey } from './requestKeys';
import { nameOfSubject } from './subjects';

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

const errorFields = (error: unknown): ErrorFields => {
  const body = error instanceof ApiRequestError ? error.response?.data : undefined;
  return isRecord(body) && isRecord(body.error) ? body.error : {};
};

/** Of the answer; none when no answer came. */
export const extractErrorStatus = (error: unknown): number | undefined =>
  error instanceof ApiRequestError ? error.response?.status : undefined;

/** Whether the server has understood the request and won't do it. After any other failure it may have done it. */
export const isRefusal = (error: unknown): boolean => {
  const status = extractErrorStatus(error);
  return status !== undefined && status < 500;
};

/** Whether nobody knows if a change that was asked for is done: no text may say that it isn't. */
export const mayBeDone = (error: unknown): error is ApiRequestError =>
  error instanceof ApiRequestError &&
  error.request.method !== 'GET' &&
  !error.request.options.changesNothing &&
  error.reason !== 'never sent' &&
  !isRefusal(error);

/**
 * For what a member asks for again in the same form when nobody knows what has become of it: it stays the same request,
 * which the server does once. Not for a tap that may well mean another glass.
 */
export const untilKnown = async <T>(send: () => Promise<T>): Promise<T> => {
  try {
    return await send();
  } catch (failure) {
    if (mayBeDone(failure)) keepKey(failure.request);
    throw failure;
  }
};

/** The member has waited for the change already. */
const LONGEST_LOOK_MS = 5000;

/**
 * Where nobody knows whether a change is done, what is read anew may show it: then there is nothing to tell. Of several that are
 * alike, only the `key` of the request tells which one it has made.
 */
export const orFind = async <Result>(
  send: () => Promise<Result>,
  find: (key?: string) => Promise<Result | undefined>,
): Promise<Result> => {
  try {
    return await send();
  } catch (failure) {
    const found =
      mayBeDone(failure) &&
      (await withinTime(LONGEST_LOOK_MS, find(failure.request.key)).catch(() => undefined));
    if (!found) throw failure;
    return found;
  }
};

/** The same for a change of which nothing is needed any more. */
export const orFindDone = async (
  send: () => Promise<unknown>,
  isDone: (key?: string) => Promise<boolean>,
): Promise<void> => {
  await orFind(send, isDone);
};

/** For what was to be deleted: it may be gone already, with only the answer to an earlier request lost. */
export const passIfGone = (error: unknown) => {
  if (extractErrorStatus(error) !== 404) throw error;
};

/** Whether it concerns a member who has signed out since. */
export const isOutlived = (error: unknown): boolean =>
  error instanceof ApiRequestError && error.reason === 'outlived';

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
  if (message !== undefined || !mayBeDone(error)) return message ?? fallback;
  return translate('common.checkConnectionFor', { subject: nameOfSubject(error.request.path) });
};
