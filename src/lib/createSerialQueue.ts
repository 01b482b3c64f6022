/**
 * Gives a function that runs work one after the other: each piece begins when the one before it is over, whatever became of
 * that.
 */
export const createSerialQueue = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(work: () => Promise<T>): Promise<T> => {
    const done = last.then(work);
    last = done.catch(() => undefined);
    return done;
  };
};
