import { mannerOf, professionalById } from '../../content/professionalList';
import type { Professional } from '../../content/professionals/professional';
import { addMinutes } from '../../frame/clock';
import type { Db } from '../../store/database';
import { hasRight } from '../requests/rights';

/** A thread exists from the moment on when a professional has accepted, and stays. */
const acceptedBy = (db: Db, memberId: string, professionalId: string) =>
  db.coachRelationships.list({ memberId, professionalId }).filter(({ acceptedAt }) => acceptedAt);

export const hasThread = (db: Db, memberId: string, professionalId: string) =>
  acceptedBy(db, memberId, professionalId).length > 0;

/** Each with the moment when it last moved. */
export const threadsOf = (db: Db, memberId: string) => {
  const latest = new Map(db.coachMessages.latest(memberId).map((each) => [each.professionalId, each]));
  const began = new Map<string, string>();
  for (const { professionalId, acceptedAt } of db.coachRelationships.list({ memberId })) {
    if (acceptedAt) began.set(professionalId, acceptedAt);
  }
  return [...began]
    .flatMap(([id, acceptedAt]) => {
      const professional = professionalById.get(id);
      const last = latest.get(id);
      return professional ? { professional, last, movedAt: last?.createdAt ?? acceptedAt } : [];
    })
    .sort((one, other) => other.movedAt.localeCompare(one.movedAt));
};

/** Coaching that is over can be talked about only as long as a session lies ahead. */
const isOver = (db: Db, memberId: string, professionalId: string, now: Date) =>
  !acceptedBy(db, memberId, professionalId).some((each) => hasRight(each, 'write')) &&
  !db.coachBookings
    .list({ memberId, professionalId, status: 'confirmed' })
    .some(({ scheduledAt }) => scheduledAt > now.toISOString());

const isAway = (db: Db, memberId: string, professional: Professional, now: Date) => {
  const { awayForMinutes = 0 } = mannerOf(professional);
  return acceptedBy(db, memberId, professional.id).some(
    ({ acceptedAt }) => addMinutes(new Date(acceptedAt!), awayForMinutes) > now,
  );
};

export const takesMessages = (db: Db, memberId: string, professional: Professional, now: Date) =>
  !isOver(db, memberId, professional.id, now) && !isAway(db, memberId, professional, now);
