const MAX_BYTES = 2048;

/** What every phone's vault takes. Browser and tests refuse the rest, so that it shows before a phone does. */
export const assertStorable = (key: string, value: string) => {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`The secure store takes no key like "${key}".`);
  const bytes = new Blob([value]).size;
  if (bytes > MAX_BYTES) {
    throw new Error(`The secure store takes ${MAX_BYTES} bytes a value; "${key}" has ${bytes}.`);
  }
};
