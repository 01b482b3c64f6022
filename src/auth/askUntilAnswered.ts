import { network } from '../platform/network';

const ASK_AGAIN_MS = 60_000;

/**
 * Asks now, whenever the network is back, and each minute as long as the server is in trouble, until `question` neither fails nor
 * gives false. What is returned ends it before.
 */
export const askUntilAnswered = (question: () => Promise<unknown>) => {
  let asking = false;
  let isOver = false;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const ask = async () => {
    if (asking || isOver || network.isOffline()) return;
    asking = true;
    clearTimeout(waiting);
    const answer = await question().catch(() => false);
    asking = false;
    if (answer !== false) stop();
    else if (!isOver) waiting = setTimeout(ask, ASK_AGAIN_MS);
  };
  const unsubscribe = network.subscribe(({ connected, internetReachable }) => {
    if (connected !== false && internetReachable !== false) void ask();
  });
  const stop = () => {
    isOver = true;
    clearTimeout(waiting);
    unsubscribe();
  };
  return stop;
};
