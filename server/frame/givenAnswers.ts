import type { Db } from '../store/database';
import { type Clock, minutesAfter } from './clock';
import { Failure } from './failures';
import type { Vault } from './vault';

const KEPT_MINUTES = 24 * 60;

/**
 * Does what a request asks for once, however often it comes: its answer is kept with what it tells of, and given again. A
 * refusal isn't kept: asked again, it is decided anew.
 */
export const createGivenAnswers = (db: Db, clock: Clock, vault: Vault) => {
  const underWay = new Map<string, Promise<unknown>>();

  const keep = (memberId: string, requestKey: string, given: unknown) => {
    if (given instanceof Response) return;
    const now = clock.worldTime();
    db.givenAnswers.removeOldest(minutesAfter(now, -KEPT_MINUTES).toISOString());
    const answer = vault.seal(JSON.stringify({ given }));
    db.givenAnswers.insert({ memberId, requestKey, givenAt: now.toISOString(), answer });
  };

  return (memberId: string, requestKey: string, work: () => unknown): unknown => {
    const known = db.givenAnswers.find({ memberId, requestKey });
    if (known) return (JSON.parse(vault.open(known.answer)) as { given?: unknown }).given;
    const name = `${memberId} ${requestKey}`;
    const running = underWay.get(name);
    if (running) return running;

    const { given, refusal } = db.transaction(() => {
      try {
        const given = work();
        if (!(given instanceof Promise)) keep(memberId, requestKey, given);
        return { given };
      } catch (failure) {
        // What was written before it stays: a time that was taken meanwhile, a payment that has failed.
        if (failure instanceof Failure) return { refusal: failure };
        throw failure;
      }
    });
    if (refusal) throw refusal;
    if (!(given instanceof Promise)) return given;

    // Whatever waits, such as for a password's hash, can't do so in a transaction. Its answer is kept right after.
    const later = given
      .then((value: unknown) => {
        // Who has deleted their account asks for nothing again.
        if (db.members.find({ id: memberId })) keep(memberId, requestKey, value);
        return value;
      })
      .finally(() => underWay.delete(name));
    underWay.set(name, later);
    return later;
  };
};
