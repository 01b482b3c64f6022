import type { RandomBytes } from './randomBytes';

export const randomBytes: RandomBytes = (count) => crypto.getRandomValues(new Uint8Array(count));
