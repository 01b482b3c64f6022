import { randomBytes } from '../../../platform/randomBytes.fake';
import { type CycleDoc, emptyDoc } from '../diary/cycleDoc';
import { createBackup, readBackup } from './backupFile';
import { fromBase64, toBase64, utf8Decode, utf8Encode } from './codecs';
import { mergeBackup } from './mergeBackup';

const PASSWORD = '🌷🌷🌷🌷';
const doc: CycleDoc = {
  ...emptyDoc('asha'),
  setup: { done: true, usualCycle: 30, usualPeriod: null },
  prefs: { hidden: true, reminder: true, todayLine: false },
  days: {
    '2026-01-01': { flow: 'heavy', note: 'थोड़ा दर्द €' },
    '2026-01-02': { period: true },
    '2026-01-03': { mood: 'good' },
  },
};
const content = { setup: { usualCycle: 30, usualPeriod: null }, days: doc.days };

let file: string;
beforeAll(async () => {
  file = await createBackup(doc, PASSWORD, randomBytes);
});
/** The file with other values; a path such as "kdf.N" leads inside. */
const changed = (changes: Record<string, unknown>) => {
  const fields = JSON.parse(file);
  for (const [path, value] of Object.entries(changes)) {
    const [outer, inner] = path.split('.') as [string, string?];
    if (inner) fields[outer][inner] = value;
    else fields[outer] = value;
  }
  return JSON.stringify(fields);
};
const other = (text: string) => (text.startsWith('A') ? 'B' : 'A') + text.slice(1);

test('only the password opens the file, which says neither whose it is nor how the app is set', async () => {
  expect(await readBackup(`\uFEFF${file}\n`, PASSWORD)).toEqual({ status: 'ok', content });
  expect(await readBackup(file, `${PASSWORD} `)).toEqual({ status: 'wrongPassword' });
  const again = JSON.parse(await createBackup(doc, PASSWORD, randomBytes));
  const { kdf, nonce, data } = JSON.parse(file);
  expect([again.kdf.salt, again.nonce, again.data.slice(0, 40)]).not.toEqual(
    expect.arrayContaining([kdf.salt, nonce, data.slice(0, 40)]),
  );
  await expect(createBackup(doc, '1234567', randomBytes)).rejects.toThrow('password too short');
  await expect(createBackup(doc, PASSWORD, () => new Uint8Array(3))).rejects.toThrow('no random bytes');
});

test('the password opens the file whichever way a keyboard types its letters, an older file as well', async () => {
  const [inOne, inTwo] = ['\u0958लम12345', '\u0915\u093Cलम12345'];
  const made = await createBackup(doc, inOne, randomBytes);
  const normalize = jest.spyOn(String.prototype, 'normalize').mockReturnValue(inOne);
  const older = await createBackup(doc, inOne, randomBytes);
  normalize.mockRestore();
  for (const [text, password] of [
    [made, inOne],
    [made, inTwo],
    [older, inOne],
  ] as const) {
    expect(await readBackup(text, password)).toEqual({ status: 'ok', content });
  }
});

test.each<[string, () => string, string]>([
  ['a newer version, whatever else it holds', () => changed({ v: 2, kdf: null }), 'newer'],
  ['version 1.5', () => changed({ v: 1.5 }), 'notBackup'],
  ['a version in letters', () => changed({ v: '1' }), 'notBackup'],
  ['another format', () => changed({ format: 'diary' }), 'notBackup'],
  ['a cost that is no power of two', () => changed({ 'kdf.N': 1000 }), 'notBackup'],
  ['a cost beyond a phone', () => changed({ 'kdf.N': 262144 }), 'notBackup'],
  ['more memory than a phone has', () => changed({ 'kdf.N': 131072 }), 'notBackup'],
  ['a short salt', () => changed({ 'kdf.salt': toBase64(new Uint8Array(15)) }), 'notBackup'],
  ['a short nonce', () => changed({ nonce: toBase64(new Uint8Array(23)) }), 'notBackup'],
  ['no room for a seal', () => changed({ data: toBase64(new Uint8Array(15)) }), 'notBackup'],
  ['a line break', () => changed({ data: `${JSON.parse(file).data}\n` }), 'notBackup'],
  ['half a file', () => file.slice(0, -9), 'notBackup'],
  ['too long a text', () => file.padEnd(2_000_001), 'notBackup'],
  ['a changed cost', () => changed({ 'kdf.N': 16384 }), 'wrongPassword'],
  ['changed content', () => changed({ data: other(JSON.parse(file).data) }), 'wrongPassword'],
  ['a changed nonce', () => changed({ nonce: other(JSON.parse(file).nonce) }), 'wrongPassword'],
])('%s is told apart', async (_, text, status) => {
  expect(await readBackup(text(), PASSWORD)).toEqual({ status });
});

test('the phone keeps its own days, and nothing is added twice', () => {
  const own = { ...emptyDoc('asha'), days: { '2026-01-01': { mood: 'low' } as const } };
  const { doc: merged, added } = mergeBackup(own, content, '2026-01-02');
  expect(merged).toEqual({
    ...own,
    setup: { done: true, usualCycle: 30, usualPeriod: null },
    days: { '2026-01-01': { mood: 'low' }, '2026-01-02': { period: true } },
  });
  expect(added).toBe(1);
  const later = { ...content, setup: { usualCycle: 20, usualPeriod: 2 } };
  expect(mergeBackup(merged, later, '2026-01-02')).toEqual({ doc: merged, added: 0 });
});

test.each([
  ['', ''],
  ['a', 'YQ=='],
  ['ab', 'YWI='],
  ['दर्द', '4KSm4KSw4KWN4KSm'],
  ['€🌷', '4oKs8J+Mtw=='],
])('"%s" is %s in Base64', (text, base64) => {
  expect(toBase64(utf8Encode(text))).toBe(base64);
  expect(utf8Decode(fromBase64(base64)!)).toBe(text);
});

test('both codecs take nothing loosely', () => {
  for (const text of ['YQ', 'YQ=', 'Y===', 'YQ==YQ==', 'YW_-', 'YW I']) expect(fromBase64(text)).toBeNull();
  expect(utf8Decode(utf8Encode('\ud83c!'))).toBe('\ufffd!');
  const wrong = [[0x80], [0xf8, 0x88, 0x80, 0x80, 0x80], [0xe2, 0x82], [0xe2, 0x41, 0x41], [0xc0, 0x80]];
  for (const bytes of [...wrong, [0xe0, 0x80, 0x80], [0xed, 0xa0, 0x80], [0xf4, 0x90, 0x80, 0x80]]) {
    expect(() => utf8Decode(Uint8Array.from(bytes))).toThrow();
  }
});
