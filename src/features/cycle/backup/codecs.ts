const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const VALUES = new Map([...ALPHABET].map((letter, value) => [letter.charCodeAt(0), value]));
/** A call takes only so many arguments. */
const UNITS_AT_ONCE = 8192;

const textOfUnits = (units: Uint8Array | Uint16Array): string => {
  let text = '';
  for (let at = 0; at < units.length; at += UNITS_AT_ONCE) {
    text += String.fromCharCode(...units.subarray(at, at + UNITS_AT_ONCE));
  }
  return text;
};

export const toBase64 = (bytes: Uint8Array): string => {
  const letters = new Uint8Array(Math.ceil(bytes.length / 3) * 4).fill('='.charCodeAt(0));
  for (let at = 0, to = 0; at < bytes.length; at += 3, to += 4) {
    const left = bytes.length - at;
    const bits = (bytes[at]! << 16) | ((bytes[at + 1] ?? 0) << 8) | (bytes[at + 2] ?? 0);
    for (let letter = 0; letter <= Math.min(left, 3); letter += 1) {
      letters[to + letter] = ALPHABET.charCodeAt((bits >> (18 - 6 * letter)) & 63);
    }
  }
  return textOfUnits(letters);
};

/** Null for anything but the standard alphabet with its padding. */
export const fromBase64 = (text: string): Uint8Array | null => {
  if (text.length % 4 !== 0) return null;
  const padding = text.endsWith('==') ? 2 : text.endsWith('=') ? 1 : 0;
  const letters = text.length - padding;
  const bytes = new Uint8Array((text.length / 4) * 3 - padding);
  let bits = 0;
  let to = 0;
  for (let at = 0; at < text.length; at += 1) {
    const value = at < letters ? VALUES.get(text.charCodeAt(at)) : 0;
    if (value === undefined) return null;
    bits = (bits << 6) | value;
    if (at % 4 === 3) {
      for (const shift of [16, 8, 0]) if (to < bytes.length) bytes[to++] = (bits >> shift) & 255;
      bits = 0;
    }
  }
  return bytes;
};

const REPLACEMENT = 0xfffd;
const isSurrogate = (codePoint: number) => codePoint >= 0xd800 && codePoint <= 0xdfff;

/** Half a pair becomes the replacement character. */
export const utf8Encode = (text: string): Uint8Array => {
  const bytes = new Uint8Array(text.length * 3);
  let to = 0;
  for (let at = 0; at < text.length; at += 1) {
    let codePoint = text.codePointAt(at)!;
    if (codePoint > 0xffff) at += 1;
    else if (isSurrogate(codePoint)) codePoint = REPLACEMENT;
    if (codePoint < 0x80) {
      bytes[to++] = codePoint;
      continue;
    }
    const more = codePoint < 0x800 ? 1 : codePoint < 0x10000 ? 2 : 3;
    bytes[to++] = ((0xff00 >> (more + 1)) & 0xff) | (codePoint >> (6 * more));
    for (let left = more - 1; left >= 0; left -= 1) bytes[to++] = 0x80 | ((codePoint >> (6 * left)) & 63);
  }
  return bytes.slice(0, to);
};

/** The smallest code point that needs so many continuation bytes. */
const SMALLEST = [0, 0x80, 0x800, 0x10000];

/** Fails for bytes that no correct encoder writes. */
export const utf8Decode = (bytes: Uint8Array): string => {
  const units = new Uint16Array(bytes.length);
  let to = 0;
  for (let at = 0; at < bytes.length; ) {
    const lead = bytes[at++]!;
    if (lead < 0x80) {
      units[to++] = lead;
      continue;
    }
    const more = lead >= 0xf8 || lead < 0xc0 ? 0 : lead >= 0xf0 ? 3 : lead >= 0xe0 ? 2 : 1;
    let codePoint = lead & (0x3f >> more);
    for (let left = more; left > 0; left -= 1) {
      const next = bytes[at++] ?? 0;
      if (next >> 6 !== 2) throw new Error('A sequence is cut short.');
      codePoint = (codePoint << 6) | (next & 63);
    }
    if (!more || codePoint < SMALLEST[more]! || isSurrogate(codePoint) || codePoint > 0x10ffff) {
      throw new Error('These bytes are no text.');
    }
    if (codePoint > 0xffff) {
      units[to++] = 0xd800 + ((codePoint - 0x10000) >> 10);
      units[to++] = 0xdc00 + ((codePoint - 0x10000) & 0x3ff);
    } else {
      units[to++] = codePoint;
    }
  }
  return textOfUnits(units.subarray(0, to));
};
