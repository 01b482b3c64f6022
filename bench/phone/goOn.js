// Lets time pass by itself until the wanted text stands. Who is signed in is answered; everything else stays under way, as on a
// slow network.
((global) => {
  const { phone } = global;
  const later = global.setImmediate;
  // React Native brings its own.
  delete global.setImmediate;
  delete global.clearImmediate;
  let isOver = false;

  phone.complain = print;
  phone.ask = (url) => {
    const path = Object.keys(phone.saved.answers).find((end) => url.endsWith(end));
    if (!path) return new Promise(() => {});
    const text = JSON.stringify(phone.saved.answers[path]);
    const answer = { status: 200, headers: [['content-type', 'application/json']], text };
    return new Promise((resolve) => setTimeout(() => resolve(answer), 50));
  };
  phone.onDrawn = () => {
    const text = phone.texts().join('\n').trim();
    if (!text.includes(phone.wanted) || !text) return;
    // Long enough to be handed on at once.
    print(`STANDS${' '.repeat(5000)}`);
    phone.end();
  };
  // It ends by throwing, which React would take for a fault of the screen.
  phone.end = () => {
    isOver = true;
    later(() => quit());
  };
  const goOn = () => {
    if (!isOver && phone.runNext()) later(goOn);
  };
  later(goOn);
})(globalThis);
