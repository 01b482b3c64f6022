// What the phone's engine has besides the language itself, and how it writes dates and numbers.
((global) => {
  const { phone } = global;

  global.HermesInternal = {
    hasPromise: () => true,
    useEngineQueue: () => true,
    getRuntimeProperties: () => ({}),
  };
  global.TextEncoder = function () {
    const bytesOf = (text) => unescape(encodeURIComponent(text));
    this.encode = (text) => Uint8Array.from(bytesOf(text), (letter) => letter.charCodeAt(0));
  };

  const now = () => phone.startedAt + phone.now();
  global.Date = class extends Date {
    constructor(...given) {
      super(...(given.length ? given : [now()]));
    }
    static now() {
      return now();
    }
  };

  // Android knows Punjabi only together with its script, and writes in the phone's own language what it doesn't know.
  const known = (locale) => (!locale || locale.startsWith('pa-IN') ? phone.language : locale);
  for (const name of ['DateTimeFormat', 'NumberFormat']) {
    const Format = Intl[name];
    Intl[name] = class extends Format {
      constructor(locale, options) {
        super(known(locale), options);
      }
    };
  }
  const methods = [
    [Number.prototype, ['toLocaleString']],
    [Date.prototype, ['toLocaleString', 'toLocaleDateString', 'toLocaleTimeString']],
  ];
  for (const [owner, names] of methods) {
    for (const name of names) {
      const write = owner[name];
      owner[name] = function (locale, options) {
        return write.call(this, known(locale), options);
      };
    }
  }
})(globalThis);
