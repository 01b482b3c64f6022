// Timers in the order of their delays, without the waiting.
((global) => {
  const { phone } = global;
  let tasks = [];
  let waited = 0;
  let lastId = 0;

  const add = (run, delay, repeats) => {
    lastId += 1;
    tasks.push({ id: lastId, run, delay, repeats, due: waited + Math.max(0, delay || 0) });
    return lastId;
  };
  const drop = (gone) => {
    tasks = tasks.filter(({ id }) => id !== gone);
  };

  global.setTimeout = (run, delay, ...given) => add(() => run(...given), delay);
  global.setInterval = (run, delay, ...given) => add(() => run(...given), Math.max(1, delay || 0), true);
  global.requestAnimationFrame = (run) => add(() => run(phone.now()), 16);
  global.clearTimeout = drop;
  global.clearInterval = drop;
  global.cancelAnimationFrame = drop;

  // By the real clock, React would pause more often on a busy machine.
  phone.now = () => waited;
  global.nativePerformanceNow = phone.now;

  /** Does what is due next, and tells whether there was anything until `end`. */
  phone.runNext = (end = Number.POSITIVE_INFINITY) => {
    if (!tasks.length) return false;
    const task = tasks.reduce((first, other) => (other.due < first.due ? other : first));
    if (task.due > end) return false;
    waited = Math.max(waited, task.due);
    if (task.repeats) task.due = waited + task.delay;
    else drop(task.id);
    try {
      task.run();
    } catch (error) {
      phone.complain(error?.stack ?? error);
    }
    return true;
  };
})(globalThis);
