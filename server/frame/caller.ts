import { AsyncLocalStorage } from 'node:async_hooks';
import type { Member } from '../store/accounts';

export type Caller = { member: Member; sessionId: string };

/** Who sent the request that is being answered; nobody in areas that need no sign-in. */
export const caller = new AsyncLocalStorage<Caller>();
