import { createHash } from 'node:crypto';
import type { Db } from '../store/database';
import type { ServerContext } from './area';
import type { Caller } from './caller';
import { addMinutes, type Clock } from './clock';
import type { DailyBytes } from './dailyBytes';
import { HttpError } from './httpErrors';
import type { Vault } from './vault';

const KEPT_MINUTES = 24 * 60;
/** As long as the app may ask again for the same. */
const PARTING_MINUTES = 10;

/** Random, from the app: it sends the same one when it asks again for what it got no answer to. */
const keyOf = ({ req }: ServerContext) =>
  ['GET', 'HEAD'].includes(req.method) ? undefined : req.header('idempotency-key');

/** The same key with other words is another request. */
const nameOf = ({ req }: ServerContext, key: string, words: string) =>
  createHash('sha256')
    .update(JSON.stringify([key, req.method, req.url]))
    .update(words)
    .digest('base64url');

/**
 * Does what a member's request asks for once, however often it comes: its answer is kept with what it tells of, and given
 * again. A refusal isn't kept: asked again, it is decided anew. Nor is a `Response`. Whoever asks again while the first
 * request is under way waits for the same answer.
 */
export const createIdempotentRequests = (db: Db, clock: Clock, vault: Vault, keptBytes: DailyBytes) => {
  const partings = new Map<string, Date>();
  const underWay = new Map<string, Promise<unknown>>();

  const find = (memberId: string, requestKey: string) => {
    const kept = db.givenAnswers.find({ memberId, requestKey });
    return kept && (JSON.parse(vault.open(kept.answer)) as { given?: unknown });
  };

  const keep = (memberId: string, requestKey: string, given: unknown) => {
    if (given instanceof Response) return;
    const now = clock.worldTime();
    db.givenAnswers.removeBefore(addMinutes(now, -KEPT_MINUTES).toISOString());
    const answer = vault.seal(JSON.stringify({ given }));
    // Small requests have large answers.
    if (!keptBytes.takes(memberId, answer.length)) return;
    db.givenAnswers.insert({ memberId, requestKey, givenAt: now.toISOString(), answer });
  };

  const partingOf = (context: ServerContext) => {
    const key = keyOf(context);
    return key && nameOf(context, key, context.req.header('authorization') ?? '');
  };

  const isRecent = (parting: string) => {
    const at = partings.get(parting);
    return at !== undefined && addMinutes(at, PARTING_MINUTES) > clock.worldTime();
  };

  /** A changed password ends the session that it was changed in. */
  const noteParting = (context: ServerContext, { member, sessionId }: Caller) => {
    if (db.sessions.find({ id: sessionId, memberId: member.id })) return;
    const parting = partingOf(context);
    if (!parting) return;
    for (const name of partings.keys()) if (!isRecent(name)) partings.delete(name);
    partings.set(parting, clock.worldTime());
  };

  /**
   * Whether this request was done and has ended its own session. Whoever asks again with the same key and token hears that
   * much, and nothing else: neither is good for anything any more.
   */
  const hasEndedSession = (context: ServerContext) => isRecent(partingOf(context) ?? '');

  return {
    hasEndedSession,

    once: (context: ServerContext, sender: Caller, words: string, work: () => unknown): unknown => {
      const key = keyOf(context);
      if (!key) return work();
      const memberId = sender.member.id;
      const requestKey = nameOf(context, key, words);
      const known = find(memberId, requestKey);
      if (known) return known.given;
      const place = `${memberId} ${requestKey}`;
      const first = underWay.get(place);
      if (first) return first;
      // It came while the first was under way.
      if (hasEndedSession(context)) return;

      const { given, refusal } = db.transaction(() => {
        try {
          const given = work();
          if (!(given instanceof Promise)) keep(memberId, requestKey, given);
          return { given };
        } catch (failure) {
          // What was written before it stays: a time that was taken meanwhile, a payment that has failed.
          if (failure instanceof HttpError) return { refusal: failure };
          throw failure;
        }
      });
      if (refusal) throw refusal;
      if (!(given instanceof Promise)) {
        noteParting(context, sender);
        return given;
      }

      // Whatever waits, such as for a password's hash, can't do so in a transaction. Its answer is kept right after.
      const done = given
        .then((value: unknown) => {
          // Nothing of a member outlasts their account.
          if (db.members.find({ id: memberId })) keep(memberId, requestKey, value);
          noteParting(context, sender);
          return value;
        })
        .finally(() => underWay.delete(place));
      underWay.set(place, done);
      return done;
    },
  };
};
