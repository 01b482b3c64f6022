// What the phone's engine has, and the older one that the bench runs on has not.
((global) => {
  const addMissing = (target, methods) => {
    for (const [name, value] of Object.entries(methods)) {
      if (!target[name]) Object.defineProperty(target, name, { value, configurable: true, writable: true });
    }
  };
  const at = function (place) {
    return this[place < 0 ? this.length + place : place];
  };
  addMissing(String.prototype, { at });
  addMissing(Object, {
    hasOwn: (target, name) => Object.getOwnPropertyDescriptor(target, name) !== undefined,
  });
  addMissing(Array.prototype, {
    at,
    toReversed() {
      return this.slice().reverse();
    },
    with(place, value) {
      const copy = this.slice();
      copy[place < 0 ? this.length + place : place] = value;
      return copy;
    },
  });

  global.TextEncoder ??= function () {
    this.encode = (text) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));
  };

  // On a phone these are questions to Android, whose time isn't measured here.
  const formatter = (write) =>
    function (locale = 'en-IN', options = {}) {
      this.format = write;
      this.formatToParts = (value) => [{ type: 'literal', value: write(value) }];
      this.resolvedOptions = () => ({ locale, timeZone: 'Asia/Kolkata', ...options });
    };
  global.Intl = {
    DateTimeFormat: formatter((date) => new Date(date ?? Date.now()).toDateString()),
    NumberFormat: formatter(String),
  };
})(globalThis);
