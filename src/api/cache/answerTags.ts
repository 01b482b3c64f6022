/** What the server calls a list that it sent, if it calls it anything: with that, only another one is sent again. */
const tags = new WeakMap<object, string | null>();
const savedCopies = new WeakMap<object, unknown[]>();

export const tagAnswer = (answer: unknown[], tag: string | null) => {
  tags.set(answer, tag);
};

export const tagOf = (answer: unknown[]) => tags.get(answer);

/** Whether the server sent this very list. */
export const isAnswer = (data: unknown) => Array.isArray(data) && tags.has(data);

/** As it is kept on the phone, for the next start. The same list gives the same copy, which isn't written again. */
export const withTag = (data: unknown) => {
  if (!Array.isArray(data)) return data;
  const tag = tagOf(data);
  if (!tag) return data;
  const copy = savedCopies.get(data) ?? [{ etag: tag }, ...data];
  savedCopies.set(data, copy);
  return copy;
};

export const withoutTag = (data: unknown) => {
  if (!Array.isArray(data) || typeof data[0]?.etag !== 'string') return data;
  const answer = data.slice(1);
  tagAnswer(answer, data[0].etag);
  savedCopies.set(answer, data);
  return answer;
};
