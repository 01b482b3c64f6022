/**
 * Runs in every page of a journey. Whatever the member changes reaches the server, but its first answer gets lost on the way
 * back, and of every second change the next one, too: the member notices nothing, and nothing is there twice.
 */
export const loseAnswers = () => {
  const stillToLose = new Map<string, number>();
  const [send, later] = [window.fetch.bind(window), window.setTimeout.bind(window)];
  /** The app asks again only where it has heard that nothing is done twice. */
  let hasHeard = false;
  let isLost = false;
  window.fetch = async (address, options) => {
    const headers = new Headers(options?.headers);
    const key = headers.get('idempotency-key');
    const answer = await send(address, options).catch((failure) => {
      // A journey may lose some itself: one more, and the app would give up.
      if (key) stillToLose.set(key, 0);
      throw failure;
    });
    const isKnown = answer.headers.has('idempotency-key');
    const left = stillToLose.get(key ?? '') ?? 1 + (stillToLose.size % 2);
    if (key && isKnown && hasHeard && headers.has('authorization') && left > 0) {
      stillToLose.set(key, left - 1);
      isLost = true;
      throw new TypeError('The answer got lost');
    }
    // Only once the app has read it, too.
    if (isKnown && answer.ok && !hasHeard) {
      void answer
        .clone()
        .text()
        .then(
          () =>
            later(() => {
              hasHeard = true;
            }, 50),
          // The page may give up an answer that it has begun to read.
          () => undefined,
        );
    }
    return answer;
  };
  // The app waits a moment before it asks again, which would make each journey some seconds longer.
  window.setTimeout = ((work: TimerHandler, wait?: number, ...rest: unknown[]) => {
    const isPause = isLost && (wait === 800 || wait === 1600);
    if (isPause) isLost = false;
    return later(work, isPause ? 0 : wait, ...rest);
  }) as typeof window.setTimeout;
};
