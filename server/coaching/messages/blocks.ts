import type { Professional } from '../../content/professionals/professional';
import { HttpError } from '../../frame/httpErrors';
import type { Db } from '../../store/database';

export const blocksBetween = (db: Db, memberId: string, professionalId: string) => {
  const blocks = db.coachBlocks.list({ memberId, professionalId }).map(({ blockedBy }) => blockedBy);
  return { byMe: blocks.includes('user'), byThem: blocks.includes('coach') };
};

export const isBlocked = (db: Db, memberId: string, professionalId: string) =>
  db.coachBlocks.find({ memberId, professionalId }) !== undefined;

/** Before anything that the member writes reaches the professional. */
export const refuseIfBlocked = (db: Db, memberId: string, { id, fullName }: Professional) => {
  const { byMe, byThem } = blocksBetween(db, memberId, id);
  const name = fullName.split(' ')[0];
  if (byMe) throw new HttpError(403, 'blocked', `You blocked ${name}. Unblock them in your messages first.`);
  if (byThem) throw new HttpError(403, 'blocked', `${name} doesn't take messages or requests from you.`);
};
