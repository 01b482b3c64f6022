import type { SeededRandom } from '../../../lib/seededRandom';
import type { CycleStorage } from './cycleStore';

type Access = { apply: () => void; finish: () => void; fail: () => void };

/** A phone's vault that does one thing at a time, when a test says so, or fails, or stops with the whole app. */
export const createUnreliableVault = ({ below }: SeededRandom) => {
  const values = new Map<string, string>();
  let waiting: Access[] = [];

  const access = <Result>(work: () => Result): Promise<Result> =>
    new Promise((resolve, reject) => {
      waiting.push({
        apply: work,
        finish: () => resolve(work()),
        fail: () => reject(new Error('The vault is busy')),
      });
    });

  const take = () => waiting.splice(below(waiting.length), 1)[0];
  return {
    values,
    storage: {
      get: (key) => access(() => values.get(key) ?? null),
      set: (key, text) => access(() => void values.set(key, text)),
      del: (key) => access(() => void values.delete(key)),
    } satisfies CycleStorage,
    isIdle: () => waiting.length === 0,
    finishOne: () => take()?.finish(),
    failOne: () => take()?.fail(),
    /** What was under way has happened or not; nothing else ever will. */
    killApp: () => {
      if (below(2)) take()?.apply();
      waiting = [];
    },
  };
};
