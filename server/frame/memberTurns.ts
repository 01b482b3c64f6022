import { setImmediate, setTimeout } from 'node:timers/promises';

/** Some answers take longer, such as an export: no page of the member would open until then. */
const LONGEST_TURN_MS = 1000;
/** What others don't notice. */
const SHORT_MS = 10;

/**
 * A member's requests are answered one after the other, and whoever else asks is answered in between: of twenty that come at
 * once, only their sender waits for all. After one that has held up everybody, others have as long for theirs.
 */
export const createMemberTurns = () => {
  const last = new Map<string, Promise<void>>();
  return <Result>(memberId: string, work: () => Result) =>
    new Promise<Awaited<Result>>((answer) => {
      const turn = async () => {
        await last.get(memberId);
        const begun = performance.now();
        const done = (async (): Promise<Awaited<Result>> => await work())();
        const heldUpMs = performance.now() - begun;
        answer(done);
        const longest = setTimeout(LONGEST_TURN_MS, undefined, { ref: false });
        await Promise.race([done.catch(() => undefined), longest]);
        // Also behind an answer that was there at once: the next request may have been read together with it.
        await (heldUpMs > SHORT_MS ? setTimeout(heldUpMs) : setImmediate());
        if (last.get(memberId) === over) last.delete(memberId);
      };
      const over = turn();
      last.set(memberId, over);
    });
};
