import { network } from '../platform/network';

const ASK_AGAIN_MS = 60_000;

/**
 * Asks at once, at every return of the network, and now and then where the server is what was in trouble, until the
 * question gives that it has its answer. Gives the way to stop.
 */
export const askUntilAnswered = (question: () => Promise<boolean>) => {
  let asking = false;
  let isOver = false;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const ask = async () => {
    if (asking || isOver || network.isOffline()) return;
    asking = true;
    clearTimeout(waiting);
    const answered = await question().catch(() => false);
    asking = false;
    if (answered) stop();
    else if (!isOver) waiting = setTimeout(ask, ASK_AGAIN_MS);
  };
  const unsubscribe = network.subscribe(({ connected, internetReachable }) => {
    if (connected && internetReachable !== false) void ask();
  });
  const stop = () => {
    isOver = true;
    clearTimeout(waiting);
    unsubscribe();
  };
  return stop;
};
