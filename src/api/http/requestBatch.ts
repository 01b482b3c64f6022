import { appConfig } from '../../platform/appConfig';

type Question = {
  path: string;
  init: RequestInit;
  give: (answer: Response) => void;
  fail: (cause: unknown) => void;
};
type Answer = { status: number; body: string };

export const urlOf = (path: string) => `${appConfig.apiUrl || '/api'}${path}`;

let isGathering = false;
let questions: Question[] = [];
/** Not every server takes several questions at once. */
let isRefused = false;

const askAlone = ({ path, init, give, fail }: Question) => {
  fetch(urlOf(path), init).then(give, fail);
};

const send = async () => {
  const sent = questions;
  questions = [];
  const [first, ...others] = sent;
  if (!first || others.length === 0 || isRefused) return sent.forEach(askAlone);
  try {
    const paths = sent.map(({ path }) => `of=${encodeURIComponent(path)}`).join('&');
    // They have begun together and have the same time.
    const together = await fetch(urlOf(`/several?${paths}`), first.init);
    if (together.status === 404) {
      isRefused = true;
      return sent.forEach(askAlone);
    }
    const answers = (await together.json()) as Answer[];
    for (const [place, { give }] of sent.entries()) {
      const { status, body } = answers[place]!;
      give(new Response(body || null, { status, headers: together.headers }));
    }
  } catch (cause) {
    for (const { fail } of sent) fail(cause);
  }
};

/** As `fetch`: a GET that goes out with the others of its moment. */
export const fetchInBatch = (path: string, init: RequestInit) =>
  new Promise<Response>((give, fail) => {
    if (questions.length === 0) setTimeout(send, 0);
    questions.push({ path, init, give, fail });
  });

/** Sends all GET requests that `ask` makes, now or in a moment, as one: a page has up to twenty of them. */
export const batchRequests = (ask: () => void) => {
  isGathering = true;
  ask();
  setTimeout(() => {
    isGathering = false;
  }, 0);
};

export const isBatching = () => isGathering;
