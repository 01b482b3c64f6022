import { createHmac, timingSafeEqual } from 'node:crypto';

const STEP_SECONDS = 30;
const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';

/** As authenticator apps take a secret that is typed in. */
export const toBase32 = (bytes: Buffer) => {
  const bits = [...bytes].map((byte) => byte.toString(2).padStart(8, '0')).join('');
  return (bits.match(/.{1,5}/g) ?? [])
    .map((five) => LETTERS[Number.parseInt(five.padEnd(5, '0'), 2)])
    .join('');
};

const codeOfStep = (secret: Buffer, step: number) => {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(step));
  const mac = createHmac('sha1', secret).update(counter).digest();
  const start = (mac.at(-1) ?? 0) & 15;
  return String((mac.readUInt32BE(start) & 0x7fffffff) % 1_000_000).padStart(6, '0');
};

/**
 * The 30-second step that a code belongs to, one step early or late allowed, since clocks differ and people
 * type slowly. Steps up to `lastStep` are spent: each code works once. One that is still to come was spent by a clock that was
 * ahead, and locks nobody out until then.
 */
export const stepOfCode = (secret: Buffer, code: string, at: Date, lastStep: number) => {
  if (!/^\d{6}$/.test(code)) return undefined;
  const present = Math.floor(at.getTime() / 1000 / STEP_SECONDS);
  const spent = lastStep > present + 1 ? 0 : lastStep;
  return [present - 1, present, present + 1].find(
    (step) => step > spent && timingSafeEqual(Buffer.from(codeOfStep(secret, step)), Buffer.from(code)),
  );
};
