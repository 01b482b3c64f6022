import { randomUUID } from 'node:crypto';
import { mannerOf, type Service } from '../../content/professionalList';
import type { Cost, StoredBooking } from '../../store/coaching';
import type { Db } from '../../store/database';
import { timeRefusal } from '../finding/freeTimes';
import { servicesOf } from '../finding/offerings';
import { takeBackReadNotices } from '../notices';
import { bookingRules } from '../requests/mayBook';
import { changeRelationship } from '../requests/relationships';
import { hasRight } from '../requests/rights';
import { meetingPlace } from './meetingPlace';

export type Wanted = { memberId: string; service: Service; scheduledAt: string };

/** Why the member can't have a session; null when they can. */
export const refusalOf = (db: Db, { memberId, service, scheduledAt }: Wanted, now: Date) =>
  bookingRules(db, memberId, service.professional).refusal(service) ??
  timeRefusal(db, service.professional, scheduledAt, now, memberId);

/** The member has it already: an answer was lost, or a button was pressed again. */
export const sameSession = (db: Db, { memberId, service, scheduledAt }: Wanted) =>
  db.coachBookings.find({ memberId, offeringId: service.id, scheduledAt, status: 'confirmed' });

/**
 * The only way in which a session comes about, and with the first one the coaching. Whoever calls it has asked `refusalOf`
 * in the same transaction.
 */
export const bookSession = (
  db: Db,
  { memberId, service, scheduledAt }: Wanted,
  { priceCents, gstCents, paymentId = null }: Cost & { paymentId?: string | null },
  now: Date,
): StoredBooking => {
  const { professional } = service;
  const id = randomUUID();
  const at = now.toISOString();
  db.coachBookings.insert({
    id,
    memberId,
    professionalId: professional.id,
    offeringId: service.id,
    scheduledAt,
    status: 'confirmed',
    priceCents,
    gstCents,
    paymentId,
    createdAt: at,
    place: mannerOf(professional).placeMinutesBefore ? null : meetingPlace(service, id),
  });
  // What was cancelled has been made good.
  for (const each of db.coachBookings.list({
    memberId,
    professionalId: professional.id,
    status: 'cancelled',
  })) {
    takeBackReadNotices(db, each);
  }
  const relationships = db.coachRelationships
    .list({ memberId, professionalId: professional.id })
    .filter((each) => hasRight(each, 'book') && servicesOf(service.serviceType).includes(each.serviceType));
  for (const relationship of relationships) {
    if (relationship.status === 'active') continue;
    changeRelationship(db, relationship, { status: 'active', statusSince: at, payBy: null });
  }
  return db.coachBookings.find({ memberId, id })!;
};
