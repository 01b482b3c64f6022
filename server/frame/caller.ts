import { AsyncLocalStorage } from 'node:async_hooks';
import type { Member } from '../store/accounts';
import type { Db } from '../store/database';
import { HttpError } from './httpErrors';

export type Caller = { member: Member; sessionId: string };

/** Who sent the request that is being answered; nobody in areas that need no sign-in. */
export const caller = new AsyncLocalStorage<Caller>();

/** For what others report of a member: it happens in that member's time. */
export const inTimeOf = <Result>(member: Member, work: () => Result) =>
  caller.run({ member, sessionId: '' }, work);

/**
 * For whatever comes after a wait, such as for the rest of a slow request: a phone that was thrown out meanwhile must not
 * finish what it had begun, nor undo what the member has changed since.
 */
export const readCallerAgain = (db: Db) => {
  const found = caller.getStore();
  if (!found) return;
  const member = db.members.find({ id: found.member.id });
  if (!member || !db.sessions.find({ id: found.sessionId, memberId: member.id })) {
    throw new HttpError(401, 'unauthorized', 'Please sign in again.');
  }
  found.member = member;
};
