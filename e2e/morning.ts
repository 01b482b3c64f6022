const A_DAY = 24 * 60 * 60 * 1000;
/** Ten o'clock in India, after midnight in UTC. */
const TEN = 4.5 * 60 * 60 * 1000;

/** Changes what time `Date` tells. It runs in the pages as well, where nothing else of this file is known. */
export const moveClock = (by: number) => {
  const RealDate = Date;
  const now = () => RealDate.now() + by;
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, values, as) => Reflect.construct(target, values.length ? values : [now()], as),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });
};

// The first process decides, and gives it to all that it starts.
process.env.CLOCK_MOVED_BY ??= String(TEN - (Date.now() % A_DAY));
export const movedBy = Number(process.env.CLOCK_MOVED_BY);
moveClock(movedBy);
