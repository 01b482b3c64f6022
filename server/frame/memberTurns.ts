import { setImmediate } from 'node:timers/promises';

/**
 * A member's requests are answered one after the other, and whoever else asks is answered in between: of twenty that come at
 * once, only their sender waits for all.
 */
export const createMemberTurns = () => {
  const last = new Map<string, Promise<unknown>>();
  return async <Result>(memberId: string, work: () => Result): Promise<Awaited<Result>> => {
    const before = last.get(memberId);
    const done = (async () => {
      await before?.then(() => setImmediate());
      return await work();
    })();
    const over = done.then(
      () => undefined,
      () => undefined,
    );
    last.set(memberId, over);
    try {
      return await done;
    } finally {
      if (last.get(memberId) === over) last.delete(memberId);
    }
  };
};
