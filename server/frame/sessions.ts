import { randomUUID } from 'node:crypto';
import type { AuthTokens } from '../../src/api/http/tokens';
import type { Session, TokenPair } from '../store/accounts';
import type { Db } from '../store/database';
import type { Caller } from './caller';
import { addMinutes, type Clock } from './clock';
import { hashToken, newToken } from './vault';

const ACCESS_MINUTES = 15;
const REFRESH_MINUTES = 180 * 24 * 60;
/** How long a replaced refresh token lives on once the phone has shown that it holds the new pair. */
const GRACE_MINUTES = 1;
/** Where answers get lost, a phone asks several times before it holds the next pair. */
const MOST_UNUSED_PAIRS = 10;

/**
 * Every refresh hands out the next generation of tokens. The one before stays good until the next is seen in
 * use: its answer may have been lost on the way. Whoever shows a replaced token later than that holds a copy,
 * and the session ends for both. Of several pairs of one generation the one that comes into use is the phone's, and the
 * others go: a copied token can't live on beside it.
 */
export const createSessions = (db: Db, { worldTime }: Clock) => {
  const issue = (session: Session, generation: number) => {
    const tokens = { accessToken: newToken(), refreshToken: newToken() };
    db.tokenPairs.insert({
      accessHash: hashToken(tokens.accessToken),
      refreshHash: hashToken(tokens.refreshToken),
      sessionId: session.id,
      memberId: session.memberId,
      generation,
      accessExpiresAt: addMinutes(worldTime(), ACCESS_MINUTES).toISOString(),
      refreshExpiresAt: addMinutes(worldTime(), REFRESH_MINUTES).toISOString(),
    });
    return tokens satisfies AuthTokens;
  };

  const sessionOf = ({ sessionId, memberId }: { sessionId: string; memberId: string }) => {
    const session = db.sessions.find({ id: sessionId, memberId });
    if (!session) throw new Error('Tokens without a session');
    return session;
  };

  const noteUse = (session: Session, { generation, refreshHash }: TokenPair) => {
    // Every request comes by here, and also a deletion of nothing would wait for whoever else writes.
    const pair = [session.id, generation, refreshHash];
    if (db.tokenPairs.othersOf(...pair)) db.tokenPairs.removeOthers(...pair);
    if (generation <= session.usedGeneration) return;
    const use = { usedGeneration: generation, usedSince: worldTime().toISOString() };
    db.sessions.update({ id: session.id, memberId: session.memberId }, use);
  };

  const end = ({ id, memberId }: Pick<Session, 'id' | 'memberId'>) => {
    db.sessions.remove({ id, memberId });
  };

  return {
    start: (memberId: string, userAgent: string, id: string = randomUUID()) =>
      db.transaction(() => {
        const session = {
          id,
          memberId,
          userAgent: userAgent.slice(0, 300),
          createdAt: worldTime().toISOString(),
          usedGeneration: 0,
          usedSince: null,
        };
        db.sessions.insert(session);
        return issue(session, 1);
      }),

    /** Who holds this access token; nobody when it has run out or its session has ended. */
    holder: (accessToken: string): Caller | undefined => {
      const pair = db.tokenPairs.byAccessHash(hashToken(accessToken));
      if (!pair || pair.accessExpiresAt <= worldTime().toISOString()) return undefined;
      noteUse(sessionOf(pair), pair);
      const member = db.members.find({ id: pair.memberId });
      return member && { member, sessionId: pair.sessionId };
    },

    /** The next pair, or nothing when the token is refused. */
    refresh: (refreshToken: string) =>
      db.transaction(() => {
        const pair = db.tokenPairs.byRefreshHash(hashToken(refreshToken));
        const now = worldTime().toISOString();
        if (!pair || pair.refreshExpiresAt <= now) return undefined;
        const session = sessionOf(pair);
        const replacements = session.usedGeneration - pair.generation;
        const graceEnds = addMinutes(new Date(session.usedSince ?? 0), GRACE_MINUTES).toISOString();
        if (replacements > 1 || (replacements === 1 && now > graceEnds)) {
          end(session);
          return undefined;
        }
        noteUse(session, pair);
        db.tokenPairs.removeExpired(session.id, now);
        db.tokenPairs.keepLatest(session.id, pair.generation + 1, MOST_UNUSED_PAIRS - 1);
        return issue(session, pair.generation + 1);
      }),

    /** Whether a refused token was good until nobody had used its session for too long. */
    hasRunOut: (refreshToken: string) => {
      const pair = db.tokenPairs.byRefreshHash(hashToken(refreshToken));
      return pair !== undefined && pair.refreshExpiresAt <= worldTime().toISOString();
    },

    /** Any refresh token of the session will do, also one whose successor never arrived. */
    endByRefreshToken: (refreshToken: string) => {
      const pair = db.tokenPairs.byRefreshHash(hashToken(refreshToken));
      if (pair) end({ id: pair.sessionId, memberId: pair.memberId });
    },

    endAll: (memberId: string) => db.sessions.remove({ memberId }),
  };
};

export type Sessions = ReturnType<typeof createSessions>;
