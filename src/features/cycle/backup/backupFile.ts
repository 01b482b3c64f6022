import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { scryptAsync } from '@noble/hashes/scrypt.js';
import type { RandomBytes } from '../../../platform/randomBytes';
import {
  type CycleDays,
  type CycleDoc,
  cleanDays,
  cleanUsualLengths,
  fieldsOf,
  type UsualLengths,
} from '../diary/cycleDoc';
import { fromBase64, toBase64, utf8Decode, utf8Encode } from './codecs';

export const BACKUP_FORMAT = 'quvera-private-backup';
export const BACKUP_VERSION = 1;
export const KDF_COST = { N: 32768, r: 8, p: 1 };
export const PASSWORD_MIN_CHARS = 8;
export const MAX_FILE_CHARS = 2_000_000;

const KDF = 'scrypt';
const CIPHER = 'xchacha20poly1305';
const SALT_BYTES = 16;
const NONCE_BYTES = 24;
const KEY_BYTES = 32;
const TAG_BYTES = 16;
/** What a file may ask of the phone that reads it. */
const MAX_KDF = { N: 131072, r: 16, p: 4, product: 524288 };
const KDF_MEMORY_BYTES = 128 * 1024 * 1024;

/** The file's fields, in their order; salt, nonce and data in Base64. */
type CycleBackupFile = {
  format: string;
  v: number;
  kdf: { name: string; N: number; r: number; p: number; salt: string };
  cipher: string;
  nonce: string;
  data: string;
};
type Header = Omit<CycleBackupFile, 'data'>;

export type CycleBackupContent = { setup: UsualLengths; days: CycleDays };

export type BackupReadResult =
  { status: 'ok'; content: CycleBackupContent } | { status: 'notBackup' | 'newer' | 'wrongPassword' };

/** Sealed along with the content, so that nobody can change what stands around it. */
const associatedData = ({ format, v, kdf, cipher, nonce }: Header) =>
  utf8Encode([format, v, kdf.name, kdf.N, kdf.r, kdf.p, kdf.salt, cipher, nonce].join('|'));

/** One keyboard types क़ as one sign and another as two: the diary must open on the next phone, too. */
const asWritten = (password: string) => password.normalize('NFC');

/** Takes a phone many seconds, which is what protects a short password. The screen keeps moving meanwhile. */
const withKey = async <Result>(
  password: string,
  salt: Uint8Array,
  { N, r, p }: Header['kdf'],
  work: (key: Uint8Array) => Result,
): Promise<Result> => {
  const key = await scryptAsync(utf8Encode(password), salt, {
    N,
    r,
    p,
    dkLen: KEY_BYTES,
    maxmem: KDF_MEMORY_BYTES,
  });
  try {
    return work(key);
  } finally {
    key.fill(0);
  }
};

/** What of a diary goes into a file: neither whose it is nor how she has set the app. */
export const backupContent = ({ setup, days }: CycleDoc): CycleBackupContent => ({
  setup: { usualCycle: setup.usualCycle, usualPeriod: setup.usualPeriod },
  days,
});

export const createBackup = async (
  doc: CycleDoc,
  password: string,
  randomBytes: RandomBytes,
): Promise<string> => {
  if (password.length < PASSWORD_MIN_CHARS) throw new Error('password too short');
  const salt = randomBytes(SALT_BYTES);
  const nonce = randomBytes(NONCE_BYTES);
  if (salt.length !== SALT_BYTES || nonce.length !== NONCE_BYTES) throw new Error('no random bytes');
  const header: Header = {
    format: BACKUP_FORMAT,
    v: BACKUP_VERSION,
    kdf: { name: KDF, ...KDF_COST, salt: toBase64(salt) },
    cipher: CIPHER,
    nonce: toBase64(nonce),
  };
  const content = utf8Encode(JSON.stringify({ v: BACKUP_VERSION, ...backupContent(doc) }));
  const sealed = await withKey(asWritten(password), salt, header.kdf, (key) =>
    xchacha20poly1305(key, nonce, associatedData(header)).encrypt(content),
  );
  return JSON.stringify({ ...header, data: toBase64(sealed) } satisfies CycleBackupFile);
};

const isWithin = (value: unknown, min: number, max: number): value is number =>
  Number.isInteger(value) && (value as number) >= min && (value as number) <= max;

const parseJson = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

const bytesOf = (value: unknown) => (typeof value === 'string' ? fromBase64(value) : null);

/** Everything is checked before the phone starts on the key. */
const parseFile = (text: string) => {
  const file = text.length > MAX_FILE_CHARS ? null : fieldsOf(parseJson(text.trim()));
  if (file?.format !== BACKUP_FORMAT || !isWithin(file.v, 1, Number.MAX_VALUE)) return 'notBackup';
  if (file.v > BACKUP_VERSION) return 'newer';
  const { N, r, p, name, salt: saltText } = fieldsOf(file.kdf) ?? {};
  if (name !== KDF || file.cipher !== CIPHER) return 'notBackup';
  if (!isWithin(N, 1024, MAX_KDF.N) || !isWithin(r, 1, MAX_KDF.r) || !isWithin(p, 1, MAX_KDF.p)) {
    return 'notBackup';
  }
  if ((N & (N - 1)) !== 0 || N * r > MAX_KDF.product) return 'notBackup';
  const [salt, nonce, data] = [saltText, file.nonce, file.data].map(bytesOf);
  if (salt?.length !== SALT_BYTES || nonce?.length !== NONCE_BYTES) return 'notBackup';
  if (!data || data.length < TAG_BYTES) return 'notBackup';
  const header: Header = {
    format: BACKUP_FORMAT,
    v: file.v,
    kdf: { name, N, r, p, salt: saltText as string },
    cipher: file.cipher,
    nonce: file.nonce as string,
  };
  return { header, salt, nonce, data };
};

export const readBackup = async (text: string, password: string): Promise<BackupReadResult> => {
  const file = parseFile(text);
  if (typeof file === 'string') return { status: file };
  const { header, salt, nonce, data } = file;
  let opened: Uint8Array | undefined;
  // Older files were sealed with the signs as they came.
  for (const secret of new Set([asWritten(password), password])) {
    opened ??= await withKey(secret, salt, header.kdf, (key) =>
      xchacha20poly1305(key, nonce, associatedData(header)).decrypt(data),
    ).catch(() => undefined);
  }
  if (!opened) return { status: 'wrongPassword' };
  try {
    const { setup, days } = fieldsOf(JSON.parse(utf8Decode(opened))) ?? {};
    return { status: 'ok', content: { setup: cleanUsualLengths(setup), days: cleanDays(days) } };
  } catch {
    return { status: 'notBackup' };
  }
};
