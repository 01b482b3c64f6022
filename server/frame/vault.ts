import { createCipheriv, createDecipheriv, createHash, createHmac, randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** The server's own key: made at the first start, readable by its owner only. */
const readKey = (folder: string) => {
  const file = join(folder, 'server.key');
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  try {
    writeFileSync(file, randomBytes(32).toString('hex'), { mode: 0o600, flag: 'wx' });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
  }
  const key = Buffer.from(readFileSync(file, 'utf8'), 'hex');
  if (key.length !== 32) throw new Error(`${file} is damaged`);
  return key;
};

export const newToken = () => randomBytes(32).toString('base64url');

/** Enough for what is random and long; passwords and short codes need more. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url');

export const openVault = (folder: string) => {
  const key = readKey(folder);
  const keyFor = (use: string) => createHmac('sha256', key).update(use).digest();
  const sealingKey = keyFor('sealing');
  const fingerprintKey = keyFor('fingerprints');
  const checkoutKey = keyFor('checkout');
  return {
    seal: (text: string) => {
      const nonce = randomBytes(12);
      const cipher = createCipheriv('aes-256-gcm', sealingKey, nonce);
      const sealed = Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]);
      return Buffer.concat([nonce, cipher.getAuthTag(), sealed]).toString('base64');
    },
    open: (sealed: string) => {
      const bytes = Buffer.from(sealed, 'base64');
      const decipher = createDecipheriv('aes-256-gcm', sealingKey, bytes.subarray(0, 12), {
        authTagLength: 16,
      }).setAuthTag(bytes.subarray(12, 28));
      return Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]).toString('utf8');
    },
    /** Shared by the checkout and whoever has to believe what it says. */
    signCheckout: (text: string) => createHmac('sha256', checkoutKey).update(text).digest('hex'),
    /** For short codes: without the server's key nobody can try them all against a stolen database. */
    fingerprint: (text: string) => createHmac('sha256', fingerprintKey).update(text).digest('base64url'),
  };
};

export type Vault = ReturnType<typeof openVault>;
