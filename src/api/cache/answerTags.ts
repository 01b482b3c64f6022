/** What the server calls a list that it sent, if it calls it anything: with that, only another one is sent again. */
const tags = new WeakMap<object, string | null>();
const savedCopies = new WeakMap<object, unknown[]>();

export const tagAnswer = (answer: unknown[], tag: string | null) => {
  tags.set(answer, tag);
};

export const tagOf = (answer: unknown[]) => tags.get(answer);

/** Whether the server sent this very list. */
export const isAnswer = (data: unknown) => Array.isArray(data) && tags.has(data);

/** What the app has changed isn't what the server sent, which alone can be brought up to date by changes. */
const answersBeneath = new WeakMap<object, unknown[]>();
export const answerBeneath = <Item>(list: Item[]) =>
  isAnswer(list) ? list : (answersBeneath.get(list) as Item[] | undefined);

export const noteAnswerBeneath = (changed: unknown[], former: unknown) => {
  const answer = Array.isArray(former) ? answerBeneath(former) : undefined;
  if (answer && changed !== answer) answersBeneath.set(changed, answer);
};

/**
 * The answer, as it is kept on the phone for the next start. The same one gives the same copy, which isn't written again.
 * What the app has changed of it must be kept elsewhere.
 */
export const withTag = (data: unknown) => {
  const answer = Array.isArray(data) ? answerBeneath(data) : undefined;
  const tag = answer && tagOf(answer);
  if (!tag) return data;
  const copy = savedCopies.get(answer) ?? [{ etag: tag }, ...answer];
  savedCopies.set(answer, copy);
  return copy;
};

export const withoutTag = (data: unknown) => {
  if (!Array.isArray(data) || typeof data[0]?.etag !== 'string') return data;
  const answer = data.slice(1);
  tagAnswer(answer, data[0].etag);
  savedCopies.set(answer, data);
  return answer;
};
