import type { Location, Position } from '../../../platform/location';

export type Answer = 'yes' | 'no' | 'failure';

/** A location service whose answers come late, in any order, as failures or never: as a test decides. */
export const createUnreliableLocation = () => {
  const waiting: ((answer: Answer) => void)[] = [];
  const started = new Set<(position: Position) => void>();
  const still = new Set<(position: Position) => void>();
  const active = new Set<(position: Position) => void>();

  const asked = <T>(give: (answer: Answer) => T) =>
    new Promise<T>((resolve, reject) => {
      waiting.push((answer) => {
        if (answer === 'failure') reject(new Error('The service gave up'));
        else resolve(give(answer));
      });
    });

  const location: Pick<Location, 'allow' | 'watch'> = {
    allow: () => asked((answer) => (answer === 'yes' ? 'precise' : 'none')),
    watch: (listener, onStill) =>
      asked(() => {
        still.add(onStill);
        const watch = (position: Position) => listener(position);
        started.add(watch);
        active.add(watch);
        return () => active.delete(watch);
      }),
  };
  return {
    location,
    waiting: () => waiting.length,
    answer: (index: number, answer: Answer) => waiting.splice(index, 1)[0]?.(answer),
    activeWatches: () => active.size,
    /** Also to watches that were removed: what was on its way still arrives. */
    tell: (position: Position) => {
      for (const watch of started) watch(position);
    },
    tellStill: (position: Position) => {
      for (const watch of still) watch(position);
    },
  };
};
