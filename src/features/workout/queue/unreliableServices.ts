import type { SeededRandom } from '../../../lib/seededRandom';
import { requestFailure } from './fakeSetServer';

export const FAILURES = ['not sent', 'answer lost', 'unavailable', 'signed out', 'refused'] as const;
export type Outcome = 'answered' | (typeof FAILURES)[number];

const STATUS = { 'not sent': undefined, unavailable: 503, 'signed out': 401, refused: 422 };

type Unfinished = { name: string; finish(outcome: Outcome): void; appKilled(): void };

/**
 * Requests and a device's store that finish in any order, when and as a test decides. The store fails at most
 * twice in a row.
 */
export const createUnreliableServices = ({ below, happens }: SeededRandom) => {
  const mayBe = () => happens(0.5);
  let unfinished: Unfinished[] = [];
  let text: string | null = null;
  let storeFailures = 0;

  const access = <T>(name: string, work: () => T): Promise<T> =>
    new Promise((resolve, reject) => {
      unfinished.push({
        name,
        finish: (outcome) => {
          storeFailures = outcome === 'answered' || storeFailures === 2 ? 0 : storeFailures + 1;
          if (storeFailures === 0) resolve(work());
          else reject(new Error('The store is busy'));
        },
        appKilled: () => {
          if (mayBe()) work();
        },
      });
    });

  return {
    /** `work` is what the server does; with `onRefused` it may also refuse to. */
    request: <T>(name: string, work: () => T, onRefused?: () => void): Promise<T> =>
      new Promise((resolve, reject) => {
        let answer: Promise<T> | undefined;
        const perform = () => {
          answer ??= new Promise<T>((answered) => answered(work()));
          answer.catch(() => {});
          return answer;
        };
        // The server may have done its work long before the answer arrives.
        if (mayBe()) perform();
        unfinished.push({
          name,
          finish: (outcome) => {
            if (outcome === 'answered') resolve(perform());
            else if (outcome === 'answer lost' || answer) {
              perform();
              reject(requestFailure());
            } else if (outcome === 'refused' && !onRefused) reject(requestFailure(500));
            else {
              if (outcome === 'refused') onRefused?.();
              reject(requestFailure(STATUS[outcome]));
            }
          },
          appKilled: () => {
            if (mayBe()) perform();
          },
        });
      }),
    /** `beforeStore` gives what is to be done once the text is on the device. */
    device: (onRead: () => void, beforeStore: () => () => void) => ({
      get: () =>
        access('read', () => {
          onRead();
          return text;
        }),
      set: (_key: string, value: string) => {
        const stored = beforeStore();
        return access('store', () => {
          text = value;
          stored();
        });
      },
    }),
    isIdle: () => unfinished.length === 0,
    /** Gives the name of what it finished. */
    finishOne: (outcome: Outcome): string | undefined => {
      const [chosen] = unfinished.splice(below(unfinished.length), 1);
      chosen?.finish(outcome);
      return chosen?.name;
    },
    killApp: () => {
      for (const { appKilled } of unfinished) appKilled();
      unfinished = [];
    },
  };
};
