export type SentRequest = {
  line: string;
  body: unknown;
  token: string | null;
  headers: Record<string, string>;
};
export type Answer = [status: number, body?: unknown, headers?: Record<string, string>] | 'no answer';

const realFetch = globalThis.fetch;

/** The server refuses in words, and says nothing only with 204 and 304. */
const usualBody = (status: number) => (status >= 400 ? { error: {} } : status === 200 ? null : undefined);

/** Answers the requests of a test and gives the list of them, which grows as they are sent. */
export const startFakeServer = (answer: (sent: SentRequest) => Answer | Promise<Answer>): SentRequest[] => {
  const requests: SentRequest[] = [];
  globalThis.fetch = async (url, init) => {
    const headers = Object.fromEntries(new Headers(init?.headers));
    const sent = {
      line: `${init?.method} ${String(url).replace(/^https:\/\/[^/]+/, '')}`,
      body: typeof init?.body === 'string' ? JSON.parse(init.body) : undefined,
      token: headers.authorization?.replace('Bearer ', '') ?? null,
      headers,
    };
    requests.push(sent);
    const answered = await answer(sent);
    if (answered === 'no answer') throw new TypeError('Network request failed');
    const [status, body = usualBody(status), answeredHeaders] = answered;
    return new Response(body === undefined || typeof body === 'string' ? body : JSON.stringify(body), {
      status,
      headers: answeredHeaders,
    });
  };
  return requests;
};

export const stopFakeServer = () => {
  globalThis.fetch = realFetch;
};

/** An answer that a test gives when the moment has come. */
export const later = <T>() => {
  let give: (value: T) => void = () => {};
  const promise = new Promise<T>((resolve) => {
    give = resolve;
  });
  return { promise, give };
};
