import { randomBytes, type ScryptOptions, scrypt, timingSafeEqual } from 'node:crypto';

const COST = { N: 2 ** 14, r: 8, p: 5 };
const KEY_BYTES = 32;

const latest = new Map<string, Promise<unknown>>();

/** One after another for each address: however many hashes somebody causes, others wait for one of them at most. */
const inTurn = async <Result>(address: string, work: () => Promise<Result>) => {
  const own = Promise.resolve(latest.get(address)).then(work, work);
  latest.set(address, own);
  try {
    return await own;
  } finally {
    if (latest.get(address) === own) latest.delete(address);
  }
};

/** Keyboards write the same letter in more than one way, in Indian scripts above all. */
const derive = (password: string, salt: Buffer, cost: ScryptOptions, address: string) =>
  inTurn(
    address,
    () =>
      new Promise<Buffer>((resolve, reject) => {
        scrypt(password.normalize('NFC'), salt, KEY_BYTES, cost, (error, key) =>
          error ? reject(error) : resolve(key),
        );
      }),
  );

/** The cost stands in the hash, so that raising it later leaves old passwords valid. */
export const hashPassword = async (password: string, address: string) => {
  const salt = randomBytes(16);
  const key = await derive(password, salt, COST, address);
  return ['scrypt', COST.N, COST.r, COST.p, salt.toString('base64'), key.toString('base64')].join('$');
};

const nobodysHash = hashPassword(randomBytes(16).toString('hex'), '');

/** Takes as long without a hash as with one, or its time would tell which addresses have an account. */
export const passwordMatches = async (password: string, hash: string | undefined, address: string) => {
  const [, N, r, p, salt = '', key = ''] = (hash ?? (await nobodysHash)).split('$');
  const cost = { N: Number(N), r: Number(r), p: Number(p) };
  const found = await derive(password, Buffer.from(salt, 'base64'), cost, address);
  return timingSafeEqual(found, Buffer.from(key, 'base64')) && hash !== undefined;
};
