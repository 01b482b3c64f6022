import { setImmediate } from 'node:timers/promises';
import type { Services } from '../frame/services';
import { hashToken } from '../frame/vault';
import type { Db } from '../store/database';
import { memberTables } from '../store/memberTables';

/** To write down what was deleted in that time takes ten times as long, and keeps others waiting too. */
const LONGEST_MS = 3;

/** Row by row with pauses: what somebody has stored in years would keep everybody waiting. Gives whether there was any. */
const removeRows = async ({ sql }: Db, memberId: string) => {
  let wasAny = false;
  // What refers to other rows of the member stands in later tables.
  for (const { name, owner } of memberTables(sql).reverse()) {
    if (name === 'members') continue;
    const removeOne = sql.run(
      `DELETE FROM ${name} WHERE rowid = (SELECT rowid FROM ${name} WHERE ${owner} = ? LIMIT 1)`,
    );
    const removeSome = () => {
      const end = performance.now() + LONGEST_MS;
      while (removeOne(memberId)) {
        wasAny = true;
        if (performance.now() > end) return true;
      }
      return false;
    };
    while (sql.transaction(removeSome)) await setImmediate();
  }
  return wasAny;
};

const finish = async (db: Db, id: string) => {
  // An export that was being made may still have added to it.
  while (await removeRows(db, id));
  db.members.remove({ id });
  // The log beside the database still holds what was overwritten there.
  db.sql.database.pragma('wal_checkpoint(TRUNCATE)');
};

/** From the first step on the account is gone for everybody; its data follow. */
export const deleteMember = async ({ db }: Services, id: string) => {
  db.transaction(() => {
    db.deletedMembers.insert({ hash: hashToken(id) });
    db.sessions.remove({ memberId: id });
    db.passwords.remove({ memberId: id });
    db.oneTimeTokens.remove({ memberId: id });
    // Both are free for others from now on.
    db.members.update({ id }, { email: id, referralCode: id });
  });
  await finish(db, id);
};

/** For a start of the server, which may have been stopped in the middle. */
export const finishDeletions = async ({ db }: Services) => {
  for (const { id } of db.members.leaving()) await finish(db, id);
};
