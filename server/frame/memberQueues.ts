import { setTimeout as pause, setImmediate } from 'node:timers/promises';

/** Some answers take longer, such as an export: no page of the member would open until then. */
const LONGEST_TURN_MS = 1000;
/** What others don't notice. */
const SHORT_MS = 10;

/** When the answer is there, or when its turn has lasted long enough. */
const endOfTurn = (answer: Promise<unknown>) =>
  new Promise<void>((end) => {
    const longest = setTimeout(end, LONGEST_TURN_MS);
    const endNow = () => {
      clearTimeout(longest);
      end();
    };
    answer.then(endNow, endNow);
  });

/**
 * A member's requests are answered one after the other, and whoever else asks is answered in between: of twenty that come at
 * once, only their sender waits for all. After one that has held up everybody, others have as long for theirs.
 */
export const createMemberQueues = () => {
  const last = new Map<string, Promise<void>>();
  return <Result>(memberId: string, work: () => Result) =>
    new Promise<Awaited<Result>>((give) => {
      const turn = async () => {
        await last.get(memberId);
        const begun = performance.now();
        const answer = (async (): Promise<Awaited<Result>> => await work())();
        const heldUpMs = performance.now() - begun;
        give(answer);
        await endOfTurn(answer);
        // Also behind an answer that was there at once: the next request may have been read together with it.
        await (heldUpMs > SHORT_MS ? pause(heldUpMs) : setImmediate());
        if (last.get(memberId) === over) last.delete(memberId);
      };
      const over = turn();
      last.set(memberId, over);
    });
};
