/** What Node and browsers have and the phone's engine hasn't. tsconfig.phone.json keeps the app from all that is as new. */
const MISSING = {
  Array: ['fromAsync'],
  'Array.prototype': ['toSorted'],
  Intl: [
    'DisplayNames',
    'DurationFormat',
    'ListFormat',
    'Locale',
    'PluralRules',
    'RelativeTimeFormat',
    'Segmenter',
  ],
  Map: ['groupBy'],
  Object: ['groupBy'],
  Promise: ['try'],
};

/** Lets what calls them fail in tests as it would on a phone. It also runs in pages, where it finds nothing of this file. */
const forget = (missing) => {
  for (const [path, names] of Object.entries(missing)) {
    const owner = path.split('.').reduce((found, name) => found[name], globalThis);
    for (const name of names) delete owner[name];
  }
};

module.exports = { MISSING, forget };
