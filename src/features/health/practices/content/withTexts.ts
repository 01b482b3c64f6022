/** Adds texts that are looked up each time they are read, so that a table built once follows the language. */
export const withTexts = <Row extends object, Name extends string, Key>(
  row: Row,
  texts: Record<Name, Key>,
  lookUp: (key: Key) => string,
): Row & Readonly<Record<Name, string>> => {
  const getters = Object.fromEntries(
    Object.entries<Key>(texts).map(([name, key]) => [name, { get: () => lookUp(key), enumerable: true }]),
  );
  return Object.defineProperties(row, getters) as Row & Record<Name, string>;
};
