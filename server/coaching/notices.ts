import { offeringById } from '../content/professionalList';
import type { StoredBooking, StoredPayment, StoredRelationship } from '../store/coaching';
import type { Db } from '../store/database';

/**
 * Where notices about professionals lead. By the same link one is taken back when the member has done what it asks for, or
 * when it no longer holds.
 */
export const noticeLinks = {
  professionals: 'coaching/hub',
  planProposal: 'train/plan-proposal',
  mealTargets: 'fuel',
  purchases: 'purchases',
  request: ({ id }: Pick<StoredRelationship, 'id'>) => `coach-request?relationshipId=${id}`,
  /** To another time for what is paid. */
  rebooking: ({ id, offeringId }: StoredPayment) =>
    `coaching/rebook?professionalId=${offeringById.get(offeringId)!.professional.id}&paymentId=${id}`,
  session: ({ id }: Pick<StoredBooking, 'id'>) => `coach-session?bookingId=${id}`,
  thread: (professionalId: string) => `coach-messages?professionalId=${professionalId}`,
};

/** What was asked for at once has one notice. */
export const takeBackRequestNotices = (
  db: Db,
  { memberId, requestId }: Pick<StoredRelationship, 'memberId' | 'requestId'>,
) => {
  for (const each of db.coachRelationships.list({ memberId, requestId })) {
    db.notifications.remove({ memberId, deepLink: noticeLinks.request(each) });
  }
};

/** Also that it is booked. */
export const takeBackSessionNotices = (db: Db, booking: StoredBooking) =>
  db.notifications.remove({ memberId: booking.memberId, deepLink: noticeLinks.session(booking) });

/** Whoever looks at a session has read what was told of it. */
export const noteSessionRead = (db: Db, booking: StoredBooking, at: Date) =>
  db.notifications.update(
    { memberId: booking.memberId, deepLink: noticeLinks.session(booking), readAt: null },
    { readAt: at.toISOString() },
  );

/** Only what the member has read: they may have booked another session beside the one that was cancelled. */
export const takeBackReadNotices = (db: Db, booking: StoredBooking) => {
  const { memberId } = booking;
  for (const { id, readAt } of db.notifications.list({ memberId, deepLink: noticeLinks.session(booking) })) {
    if (readAt) db.notifications.remove({ memberId, id });
  }
};

/** That the professional asks for another time. */
export const takeBackProposalNotice = (db: Db, booking: StoredBooking) =>
  db.notifications.remove({
    memberId: booking.memberId,
    deepLink: noticeLinks.session(booking),
    kind: 'coach',
  });
