import { randomBytes } from '../platform/randomBytes';

/** For what the phone names before the server knows of it. */
export const newId = () => Array.from(randomBytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
