const DELAYS_MS = [10_000, 30_000, 60_000, 120_000];

/** Calls `retry` after a delay that grows from try to try until it is reset. One call at most is planned. */
export const createRetrySchedule = (retry: () => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let step = 0;
  const cancel = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  return {
    plan: () => {
      if (timer !== undefined) return;
      const delay = DELAYS_MS[Math.min(step, DELAYS_MS.length - 1)];
      step += 1;
      timer = setTimeout(() => {
        timer = undefined;
        retry();
      }, delay);
    },
    cancel,
    reset: () => {
      step = 0;
    },
  };
};
