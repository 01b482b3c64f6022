/** A list of functions to call when there is news. React's useSyncExternalStore takes `subscribe` as it is. */
export const createListeners = <News extends unknown[] = []>() => {
  const listeners = new Set<(...news: News) => void>();
  return {
    subscribe: (listener: (...news: News) => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    tell: (...news: News) => {
      // A copy, because what a listener does may add others.
      for (const listener of [...listeners]) listener(...news);
    },
  };
};
