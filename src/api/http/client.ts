import { appConfig } from '../../platform/appConfig';
import { clock } from '../../platform/clock';
import { network } from '../../platform/network';
import { decideRetry } from './decideRetry';
import { ApiRequestError, ignoreNotFound, isOutcomeUnknown } from './errors';
import { assignIdempotencyKey, keepIdempotencyKey } from './idempotencyKeys';
import { fetchInBatch, isBatching, urlOf } from './requestBatch';
import {
  type AuthTokens,
  getStoredTokens,
  replaceTokens,
  type SessionEnd,
  tellTokensRefused,
  tokenSession,
} from './tokens';

export type RequestOptions = {
  /** Absent and null values are left out. */
  params?: Record<string, string | number | boolean | null | undefined>;
  headers?: Record<string, string>;
  /** The body of a DELETE; other methods take theirs as an argument. */
  body?: unknown;
  /**
   * Milliseconds for the answer. A GET shares them among all its tries. Where they are more than usual, they are for a large
   * answer: that it begins at all must show in the usual time.
   */
  timeout?: number;
  /** Hands the body over as a Uint8Array. */
  bytes?: boolean;
  signal?: AbortSignal;
  /** Of a change that the phone keeps until it is done: it stays the same request after a restart of the app. */
  key?: string;
  /** For a question that needs a body: whoever gets no answer to it has lost nothing. */
  changesNothing?: true;
  /** For a sign-in: its answer begins a session and is none of the one that may have begun meanwhile. */
  signsIn?: true;
};

type ApiAnswer<T> = { status: number; headers: Headers; data: T };

export type ApiRequest = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  options: RequestOptions;
  /** Of a change: the server does nothing twice that comes with the same one. */
  key?: string;
  /** Whether it goes out with others. */
  isBatched?: boolean;
  /** The server may have it from an earlier request with the same key. */
  isRepeat?: boolean;
};

/**
 * On a dead connection a request can hang for ever, and with it the button that sent it and every change behind it. What
 * takes a slow one longer names `LONG_TIMEOUT`.
 */
const TIMEOUT_MS = 20_000;
const REFRESH_TIMEOUT_MS = 5000;
/** A phone's timers stand still while it sleeps: one that is this late shows that the time was none of waiting. */
const SLEPT_MS = 5000;

const delay = (milliseconds: number) => new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

const pathOf = ({ path, options }: ApiRequest): string => {
  const query = Object.entries(options.params ?? {})
    .flatMap(([name, value]) =>
      value === undefined || value === null
        ? []
        : [`${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`],
    )
    .join('&');
  return `${path}${query && `?${query}`}`;
};

const parsed = (text: string): { json: unknown } | null => {
  if (text === '') return { json: null };
  try {
    return { json: JSON.parse(text) };
  } catch {
    return null;
  }
};

/** The server's own word on a refusal: gateways have an `error`, too, but say "Forbidden" there, or give its code as a number. */
const ownError = (data: unknown): { code?: unknown } | null => {
  const { error } = Object(data);
  return typeof error === 'object' && typeof error?.code !== 'number' ? error : null;
};

/** How many bytes an answer says that it has; of one that comes packed, that tells nothing. */
const announcedBytes = ({ headers }: Response) =>
  headers.has('Content-Encoding') ? 0 : Number(headers.get('Content-Length'));

/** Whether the server says that it does nothing twice which comes with the same key from a member. */
let knowsKeys = false;

const exchange = async <T>(
  request: ApiRequest,
  accessToken: string | null,
  signal: AbortSignal,
  onBegun: () => void,
): Promise<ApiAnswer<T>> => {
  const { body, bytes, headers } = request.options;
  const content = body === undefined ? undefined : JSON.stringify(body);
  const init: RequestInit = {
    method: request.method,
    headers: {
      Accept: 'application/json',
      ...(content !== undefined && { 'Content-Type': 'application/json' }),
      // Whichever page is opened first after a flight: its "today" is the member's.
      'X-Time-Zone-Offset': String(clock.offsetMinutes()),
      ...(request.key && { 'Idempotency-Key': request.key }),
      ...headers,
      ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
    },
    body: content,
    signal,
    // A phone would start its browser to look for cookies, of which there are none.
    ...(appConfig.apiUrl && { credentials: 'omit' }),
  };
  const path = pathOf(request);
  const answer = await (request.isBatched ? fetchInBatch(path, init) : fetch(urlOf(path), init));
  onBegun();
  const { status } = answer;
  // Where the connection breaks in the middle of an answer, a phone gives what has come as if it were all.
  const brokeOff = () => new ApiRequestError(request, { code: 'ERR_NETWORK' });
  const isPage = /\bhtml\b/.test(answer.headers.get('Content-Type') ?? '');
  if (answer.ok && bytes && !isPage) {
    const data = new Uint8Array(await answer.arrayBuffer());
    if (!data.length || data.length < announcedBytes(answer)) throw brokeOff();
    return { status, headers: answer.headers, data: data as T };
  }
  const text = await answer.text();
  const data = parsed(text);
  // A hotel's sign-in page also answers 200, and some proxies do with nothing: neither is an answer of this server.
  if (answer.ok && status !== 204 && (!text || !data)) throw brokeOff();
  // A firewall refuses in other words than this server, and so does a proxy that doesn't find it. All that waits until they let
  // it through, but for what is too large for them.
  const isRefused = status === 401 ? data : ownError(data?.json);
  if (status >= 400 && status < 500 && status !== 413 && !isRefused) throw brokeOff();
  if (!answer.ok || !data) {
    throw new ApiRequestError(request, { response: { status, data: data ? data.json : text } });
  }
  knowsKeys = answer.headers.has('Idempotency-Key');
  return { status, headers: answer.headers, data: data.json as T };
};

/** Sends a request once and fails when its time is over or its caller gives up. */
const send = async <T>(
  request: ApiRequest,
  accessToken: string | null,
  timeout: number,
): Promise<ApiAnswer<T>> => {
  const { signal, timeout: wholeTime = 0 } = request.options;
  const abort = new AbortController();
  let code: ApiRequestError['code'];
  let reason: ApiRequestError['reason'];
  const stop = () => abort.abort();
  // Not left to fetch alone: on a phone it may hang on a dead connection whatever its signal says.
  const stopped = new Promise<never>((_, reject) => {
    abort.signal.addEventListener('abort', () => reject(new ApiRequestError(request, { code, reason })));
  });
  const giveUp = () => {
    code = 'ECONNABORTED';
    stop();
  };
  let timer = setTimeout(giveUp, timeout);
  const onBegun = () => {
    if (request.method !== 'GET' || wholeTime <= TIMEOUT_MS || abort.signal.aborted) return;
    clearTimeout(timer);
    timer = setTimeout(() => {
      reason = 'took all time';
      giveUp();
    }, wholeTime);
  };
  signal?.addEventListener('abort', stop);
  if (signal?.aborted) stop();
  try {
    return await Promise.race([stopped, exchange<T>(request, accessToken, abort.signal, onBegun)]);
  } catch (cause) {
    if (cause instanceof ApiRequestError) throw cause;
    throw new ApiRequestError(request, { code: 'ERR_NETWORK', cause });
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', stop);
  }
};

/** The next pair, or how the session has come to its end; anything passing is thrown. */
const askForTokens = async (refreshToken: string): Promise<AuthTokens | SessionEnd> => {
  try {
    const { data } = await send<{ tokens?: Partial<AuthTokens> } | null>(
      { method: 'POST', path: '/auth/refresh', options: { body: { refreshToken } } },
      null,
      REFRESH_TIMEOUT_MS,
    );
    const { accessToken, refreshToken: nextRefreshToken } = data?.tokens ?? {};
    if (!accessToken || !nextRefreshToken) throw new Error('A refresh without tokens');
    return { accessToken, refreshToken: nextRefreshToken };
  } catch (error) {
    const { status = 0, data } = (error instanceof ApiRequestError && error.response) || {};
    // A gateway's own 401 may mean that the access token is old; it doesn't end the session.
    const refusal = ownError(data);
    if (![400, 401, 403].includes(status) || !refusal) throw error;
    return refusal.code === 'session_expired' ? 'run out' : 'ended';
  }
};

/** "refused" means that the session is over; after "failed" the next 401 tries again. */
type RefreshOutcome = 'renewed' | 'refused' | 'failed';

const refreshAccessToken = async (): Promise<RefreshOutcome> => {
  try {
    const { refreshToken } = await getStoredTokens();
    if (!refreshToken) {
      tellTokensRefused();
      return 'refused';
    }
    const next = await askForTokens(refreshToken);
    if (!(await replaceTokens(refreshToken, next))) return 'failed';
    return typeof next === 'string' ? 'refused' : 'renewed';
  } catch {
    return 'failed';
  }
};

let runningRefresh: Promise<RefreshOutcome> | null = null;

const sharedRefresh = (): Promise<RefreshOutcome> => {
  runningRefresh ??= refreshAccessToken().finally(() => {
    runningRefresh = null;
  });
  return runningRefresh;
};

const request = async <T>(sent: ApiRequest): Promise<ApiAnswer<T>> => {
  if (sent.method !== 'GET') assignIdempotencyKey(sent);
  const { signal, signsIn, timeout: wholeTime = TIMEOUT_MS } = sent.options;
  const timeout = sent.method === 'GET' ? Math.min(wholeTime, TIMEOUT_MS) : wholeTime;
  let startedAt = Date.now();
  // A clock that is set back must not lengthen the wait.
  const timeLeft = () => Math.min(timeout, startedAt + timeout - Date.now());

  const session = tokenSession();
  const asker = () => {
    if (session === tokenSession()) return signal?.aborted ? 'has left' : 'waits';
    // Sent again after a change of member, it would write the former one's data into the next one's account.
    return signsIn ? 'has left' : 'has signed out';
  };

  const hadNetwork = !network.isOffline();
  let accessToken: string | null = null;
  let hasNewToken = false;
  let replays = 0;
  for (;;) {
    // What ends its own session, such as a new password, keeps the token that another request may lose by that.
    accessToken = (await getStoredTokens()).accessToken ?? accessToken;
    try {
      const answer = await send<T>(sent, accessToken, timeLeft());
      // Whoever asked would keep it with the next member's data.
      if (asker() === 'has signed out') throw new ApiRequestError(sent, {});
      return answer;
    } catch (error) {
      if (!(error instanceof ApiRequestError)) throw error;
      // The phone has slept.
      if (!error.reason && timeLeft() < -SLEPT_MS) startedAt = Date.now();
      const step = decideRetry(error, {
        asker: asker(),
        isOffline: network.isOffline(),
        mayHaveArrived: hadNetwork || sent.isRepeat || replays > 0,
        isRepeatable: sent.method === 'GET' || (knowsKeys && !!accessToken),
        hasNewToken,
        replays,
        timeLeftMs: timeLeft(),
      });
      if (step.is === 'renew the token') {
        const outcome = await sharedRefresh();
        if (outcome === 'failed') error.reason = 'refresh failed';
        if (outcome !== 'renewed') throw error;
        hasNewToken = true;
        startedAt = Date.now();
      } else if (step.is === 'ask again') {
        replays += 1;
        sent.isBatched = false;
        await delay(step.afterMs);
      } else {
        error.reason = step.why ?? error.reason;
        throw error;
      }
      // Whoever asked may be gone by now.
      if (asker() === 'has signed out') error.reason = 'session ended';
      if (asker() !== 'waits') throw error;
    }
  }
};

let changedAt = 0;

/** When the member's last change was answered, or given up: it may be done all the same. */
export const lastChangeAt = () => changedAt;

const change = async <T>(sent: ApiRequest, isOnce = false) => {
  try {
    return await request<T>(sent);
  } catch (failure) {
    if (isOnce && isOutcomeUnknown(failure)) keepIdempotencyKey(sent);
    throw failure;
  } finally {
    changedAt = Date.now();
  }
};

const withBody =
  (method: ApiRequest['method'], isOnce?: boolean) =>
  <T>(path: string, body?: unknown, options: RequestOptions = {}) =>
    change<T>({ method, path, options: { ...options, body } }, isOnce);

const remove = <T>(path: string, options: RequestOptions = {}) =>
  change<T>({ method: 'DELETE', path, options });

/** The one road to the server: adds the access token, renews it once, and asks again for what got no answer. */
export const apiClient = {
  get: <T>(path: string, options: RequestOptions = {}) => {
    const { headers, bytes, timeout, signal } = options;
    const isPlain = !headers && !bytes && !timeout && !signal;
    return request<T>({ method: 'GET', path, options, isBatched: isPlain && isBatching() });
  },
  post: withBody('POST'),
  put: withBody('PUT'),
  patch: withBody('PATCH'),
  /**
   * For what must not be done twice, such as a message: where nobody knows what has become of it, the same one keeps its
   * idempotency key when the member sends it again. Not for a tap that may well mean another glass, nor for what a professional may
   * have declined since, such as a session: by its key the server would still call it booked, and it books none twice anyway.
   */
  postOnce: withBody('POST', true),
  patchOnce: withBody('PATCH', true),
  delete: remove,
  /** For a record: one that is gone already is deleted, perhaps with only the answer to an earlier request lost. */
  deleteOnce: async (path: string, options?: RequestOptions) => {
    await remove(path, options).catch(ignoreNotFound);
  },
};
