import { randomBytes, type ScryptOptions, scrypt, timingSafeEqual } from 'node:crypto';

const COST = { N: 2 ** 14, r: 8, p: 5 };
const KEY_BYTES = 32;

/** Keyboards write the same letter in more than one way, in Indian scripts above all. */
const derive = (password: string, salt: Buffer, cost: ScryptOptions) =>
  new Promise<Buffer>((resolve, reject) => {
    scrypt(password.normalize('NFC'), salt, KEY_BYTES, cost, (error, key) =>
      error ? reject(error) : resolve(key),
    );
  });

/** The cost stands in the hash, so that raising it later leaves old passwords valid. */
export const hashPassword = async (password: string) => {
  const salt = randomBytes(16);
  const key = await derive(password, salt, COST);
  return ['scrypt', COST.N, COST.r, COST.p, salt.toString('base64'), key.toString('base64')].join('$');
};

const nobodysHash = hashPassword(randomBytes(16).toString('hex'));

/** Takes as long without a hash as with one, or its time would tell which addresses have an account. */
export const passwordMatches = async (password: string, hash: string | undefined) => {
  const [, N, r, p, salt = '', key = ''] = (hash ?? (await nobodysHash)).split('$');
  const found = await derive(password, Buffer.from(salt, 'base64'), {
    N: Number(N),
    r: Number(r),
    p: Number(p),
  });
  return timingSafeEqual(found, Buffer.from(key, 'base64')) && hash !== undefined;
};
