import { addMinutes, type Clock } from '../../frame/clock';
import { hashToken, newToken } from '../../frame/vault';
import type { OneTimeToken } from '../../store/accounts';
import type { Db } from '../../store/database';

type Purpose = OneTimeToken['purpose'];

const MINUTES: Record<Purpose, number> = { 'second factor': 5, 'password reset': 30 };

export const createOneTimeTokens = (db: Db, { worldTime }: Clock) => ({
  issue: (memberId: string, purpose: Purpose, token = newToken()) => {
    const now = worldTime();
    db.oneTimeTokens.removeExpired(now.toISOString());
    const expiresAt = addMinutes(now, MINUTES[purpose]).toISOString();
    db.oneTimeTokens.insert({ hash: hashToken(token), memberId, purpose, expiresAt });
    return token;
  },
  /** Whom a token was made for, as long as it holds. */
  memberOf: (token: string, purpose: Purpose) => {
    const found = db.oneTimeTokens.byHash(hashToken(token), purpose, worldTime().toISOString());
    return found && db.members.find({ id: found.memberId });
  },
});
