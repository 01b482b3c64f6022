/**
 * For every page of a journey: whatever the member changes arrives, and its first answer gets lost on the way back, of every
 * second change the next one, too. Runs in the browser.
 */
export const loseAnswers = () => {
  const tries = new Map<string, { left: number }>();
  const send = window.fetch.bind(window);
  window.fetch = async (address, options) => {
    const answer = await send(address, options);
    const key = new Headers(options?.headers).get('idempotency-key');
    const isMember = new Headers(options?.headers).has('authorization');
    if (!key || !isMember || !answer.headers.has('idempotency-key')) return answer;
    const known = tries.get(key) ?? { left: 1 + (tries.size % 2) };
    tries.set(key, known);
    if (known.left === 0) return answer;
    known.left -= 1;
    throw new TypeError('The answer got lost');
  };
};
