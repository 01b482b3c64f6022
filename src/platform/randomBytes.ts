import { getRandomBytes } from 'expo-crypto';

/** From the phone's secure source: fit for keys, salts and nonces. */
export type RandomBytes = (count: number) => Uint8Array;

export const randomBytes: RandomBytes = getRandomBytes;
