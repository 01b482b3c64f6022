// Timers that run at once, in the order of their delays: only work is measured, and no waiting.
((global) => {
  const { phone } = global;
  const later = global.setImmediate;
  let tasks = [];
  let waited = 0;
  let lastId = 0;
  let isWoken = false;
  let isOver = false;

  const wake = () => {
    if (isWoken) return;
    isWoken = true;
    later(runNext);
  };
  const add = (run, delay, { id, repeats = false } = {}) => {
    const task = { id: id ?? ++lastId, run, delay, repeats, due: waited + Math.max(0, delay || 0) };
    tasks.push(task);
    wake();
    return task.id;
  };
  const runNext = () => {
    isWoken = false;
    if (isOver || !tasks.length) return;
    const task = tasks.reduce((first, other) => (other.due < first.due ? other : first));
    tasks.splice(tasks.indexOf(task), 1);
    waited = Math.max(waited, task.due);
    if (task.repeats) add(task.run, task.delay, task);
    wake();
    task.run();
  };
  const drop = (gone) => {
    tasks = tasks.filter(({ id }) => id !== gone);
  };

  global.setTimeout = (run, delay, ...given) => add(() => run(...given), delay);
  global.setInterval = (run, delay) => add(run, Math.max(1, delay || 0), { repeats: true });
  global.requestAnimationFrame = (run) => add(() => run(phone.now()), 16);
  global.clearTimeout = drop;
  global.clearInterval = drop;
  global.cancelAnimationFrame = drop;
  // React Native brings its own.
  delete global.setImmediate;
  delete global.clearImmediate;

  // By the real clock, React would pause more often on a busy machine.
  phone.now = () => waited;
  // It ends by throwing, which React would take for a fault of the screen.
  phone.end = () => {
    isOver = true;
    later(() => quit());
  };
  global.nativePerformanceNow = phone.now;
})(globalThis);
