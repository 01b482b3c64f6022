import { newId } from '../../lib/newId';
import type { ApiRequest } from './client';
import { subjectOf } from './subjects';
import { tokenSession } from './tokens';

type Wish = { words: string; key: string; at: number };

const KEPT_MS = 10 * 60_000;

/** The last of each subject that got no answer. */
const unanswered = new Map<string, Wish>();

const wordsOf = ({ method, path, options: { params, body } }: ApiRequest) =>
  JSON.stringify([tokenSession(), method, path, params, body]);

/**
 * Names a request, so that the server does it once, however often it is sent. By its key the server knows a request that it has
 * answered before. The same words have the same key only while nothing else was changed of that subject: 80.4 kg after 81.4 is
 * another entry than the 80.4 before.
 */
export const assignIdempotencyKey = (request: ApiRequest) => {
  const subject = subjectOf(request.path);
  const former = unanswered.get(subject);
  unanswered.delete(subject);
  const isSame = former && Date.now() - former.at < KEPT_MS && former.words === wordsOf(request);
  const known = request.options.key ?? (isSame ? former.key : undefined);
  request.isRepeat = known !== undefined;
  request.key = known ?? newId();
};

/** The next request with the same words gets the same key. */
export const keepIdempotencyKey = (request: ApiRequest) => {
  if (!request.key) return;
  unanswered.set(subjectOf(request.path), { words: wordsOf(request), key: request.key, at: Date.now() });
};
