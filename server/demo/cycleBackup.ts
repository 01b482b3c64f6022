import { createCipheriv, randomBytes, scryptSync } from 'node:crypto';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { addDays } from '../../src/lib/dates/calendarDates';
import { createSeededRandom } from '../../src/lib/seededRandom';

/**
 * A cycle diary lives on the member's phone only, so the demo can't put one there. It writes the file in which a
 * member would carry hers to a new phone. Nothing here comes from the app: a file that the app can restore proves
 * that anybody who keeps to the format can write one.
 */
const DAYS_BACK = 425;
/** So many days ago the last period began. */
const LAST_START = 29;
const FLOWS = ['medium', 'heavy', 'medium', 'light', 'light'];
const SYMPTOMS = ['cramps', 'headache', 'bloating', 'backPain', 'tenderBreasts', 'fatigue'];
const NOTES = ['Slept with a hot-water bottle', 'Long day at work', 'Yoga helped', 'Cravings all evening'];

type Day = { flow?: string; symptoms?: string[]; mood?: string; note?: string };

/** Fourteen months that end a day or two before the next period, so that Today has something to say. */
const fourteenMonths = (today: string) => {
  const { between, happens, pick } = createSeededRandom(14);
  const days: Record<string, Day> = {};
  const add = (date: string, day: Day) => {
    if (date <= today) days[date] = { ...days[date], ...day };
  };
  for (let start = addDays(today, -LAST_START), back = LAST_START; back < DAYS_BACK; ) {
    const length = Math.round(between(4, 5.4));
    for (let day = 0; day < length; day += 1) {
      const hurts = happens(day < 2 ? 0.9 : 0.3);
      add(addDays(start, day), {
        flow: FLOWS[day],
        ...(hurts && { symptoms: [day < 2 ? 'cramps' : pick(SYMPTOMS)] }),
        ...(happens(0.5) && { mood: pick(['okay', 'low', 'irritable']) }),
      });
    }
    add(addDays(start, 13), { mood: 'good' });
    add(addDays(start, 20 + Math.round(between(0, 4))), { symptoms: ['bloating'], note: pick(NOTES) });
    const cycle = Math.round(between(27, 31));
    start = addDays(start, -cycle);
    back += cycle;
  }
  return days;
};

/**
 * The key for the first 16 bytes of a 24-byte nonce: a block of the stream without its last step, the addition of
 * the words it began with.
 */
const keyForLongNonce = (key: Buffer, nonce: Buffer) => {
  const start = Buffer.concat([Buffer.from('expand 32-byte k'), key, nonce.subarray(0, 16)]);
  const block = createCipheriv('chacha20', key, nonce.subarray(0, 16)).update(Buffer.alloc(64));
  const words = [0, 1, 2, 3, 12, 13, 14, 15].map(
    (word) => (block.readUInt32LE(word * 4) - start.readUInt32LE(word * 4)) >>> 0,
  );
  return Buffer.from(Uint32Array.from(words).buffer);
};

const seal = (content: object, password: string) => {
  const [N, r, p] = [32768, 8, 1];
  const salt = randomBytes(16);
  const nonce = randomBytes(24);
  const header = {
    format: 'quvera-private-backup',
    v: 1,
    kdf: { name: 'scrypt', N, r, p, salt: salt.toString('base64') },
    cipher: 'xchacha20poly1305',
    nonce: nonce.toString('base64'),
  };
  const { format, v, kdf, cipher } = header;
  const bound = [format, v, kdf.name, N, r, p, kdf.salt, cipher, header.nonce].join('|');

  const key = keyForLongNonce(scryptSync(password, salt, 32, { N, r, p, maxmem: 2 ** 27 }), nonce);
  const shortNonce = Buffer.concat([Buffer.alloc(4), nonce.subarray(16)]);
  const sealing = createCipheriv('chacha20-poly1305', key, shortNonce, { authTagLength: 16 });
  const text = Buffer.from(JSON.stringify(content));
  sealing.setAAD(Buffer.from(bound), { plaintextLength: text.length });
  const data = Buffer.concat([sealing.update(text), sealing.final(), sealing.getAuthTag()]);
  return JSON.stringify({ ...header, data: data.toString('base64') });
};

/** Gives where the file lies. */
export const writeCycleBackup = (folder: string, today: string, password: string): string => {
  const file = join(folder, 'cycle-diary.json');
  const content = { v: 1, setup: { usualCycle: 29, usualPeriod: 5 }, days: fourteenMonths(today) };
  writeFileSync(file, seal(content, password));
  return file;
};
