import * as v from 'valibot';
import type {
  BookingChange,
  CoachBooking,
  NewBooking,
  SessionRating,
  SessionRatingTag,
} from '../../src/api/coaching/bookings';
import { canBeMoved, SESSION_MOVE_HOURS } from '../../src/lib/coaching/sessionMoveHours';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { offeringById } from '../content/professionalList';
import { area } from '../frame/area';
import { HttpError, invalidFields, notFound } from '../frame/httpErrors';
import { type BodyOf, integerFrom, listOf, moment, oneOf, text } from '../frame/schemas';
import type { StoredBooking, StoredCredit } from '../store/coaching';
import { bookingFailure } from './bookings/bookingFailure';
import { bookSession, refusalOf, sameSession, type Wanted } from './bookings/bookSession';
import { cancelAsMember } from './bookings/cancel';
import { spendableCredit, spendCredit, toCredit } from './bookings/credits';
import { serviceOf, toBooking } from './bookings/toBooking';
import { catchUpCoaching } from './catchUpCoaching';
import { timeRefusal } from './finding/freeTimes';
import { refuseIfBlocked } from './messages/blocks';
import { noteSessionRead, takeBackProposalNotice } from './notices';

const newBooking = v.object({
  professionalId: text(100),
  offeringId: text(100),
  scheduledAt: moment,
}) satisfies BodyOf<NewBooking>;

const rating = v.object({
  stars: integerFrom(1, 5),
  tags: listOf(
    oneOf<SessionRatingTag>()(['clear_guidance', 'on_time', 'useful_plan_changes', 'good_listener']),
    4,
  ),
  comment: v.optional(text(MAX_TEXT_LENGTH.ratingComment)),
}) satisfies BodyOf<SessionRating>;

/** With one professional, still to come. They cost nothing: one member could take every time from all others. */
const MOST_FREE_SESSIONS = 3;

export const bookings = area('/coaching/bookings', (tools) => {
  const { get, post, put, member, db, clock } = tools;

  const owned = (id: string) => {
    catchUpCoaching(tools, member().id);
    const booking = db.coachBookings.find({ memberId: member().id, id });
    if (!booking) throw notFound("We couldn't find that session.");
    return booking;
  };

  /** For whatever changes a session that is still to come. */
  const refuseIfOver = ({ status, cancelledBy, scheduledAt }: StoredBooking) => {
    if (status === 'cancelled') {
      const message =
        cancelledBy === 'member' ? 'You cancelled this session.' : 'This session has been cancelled already.';
      throw new HttpError(409, 'session_cancelled', message);
    }
    if (scheduledAt <= clock.now().toISOString()) {
      throw new HttpError(409, 'session_started', 'This session has begun already.');
    }
  };

  const wantedBy = ({ professionalId, offeringId, scheduledAt }: NewBooking): Wanted => {
    const service = offeringById.get(offeringId);
    if (service?.professional.id !== professionalId) {
      throw invalidFields({ offeringId: ['This service is no longer offered. Please choose another one.'] });
    }
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    return { memberId, service, scheduledAt };
  };

  const refuseUnlessFree = (wanted: Wanted) => {
    refuseIfBlocked(db, wanted.memberId, wanted.service.professional);
    const refusal = refusalOf(db, wanted, clock.now());
    if (refusal) throw bookingFailure(refusal);
  };

  const refuseIfTooManyFree = ({ memberId, service: { professional } }: Wanted) => {
    const now = clock.now().toISOString();
    const ahead = db.coachBookings
      .list({ memberId, professionalId: professional.id, status: 'confirmed', priceCents: 0 })
      .filter(({ scheduledAt }) => scheduledAt > now);
    if (ahead.length < MOST_FREE_SESSIONS) return;
    const message = `You have ${MOST_FREE_SESSIONS} free sessions with ${professional.fullName} ahead. You can book another one after the next.`;
    throw new HttpError(409, 'too_many_free_sessions', message);
  };

  get('/', () => {
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    return { items: db.coachBookings.list({ memberId }).map(toBooking) };
  });

  get('/:bookingId/summary', ({ params }) => {
    const booking = owned(params.bookingId);
    noteSessionRead(db, booking, clock.now());
    return toBooking(booking);
  });

  post('/', { body: newBooking }, ({ body }): CoachBooking => {
    const wanted = wantedBy(body);
    if (wanted.service.priceCents) {
      throw invalidFields({ offeringId: ["This session isn't free: it is booked by paying for it."] });
    }
    return db.transaction(() => {
      const same = sameSession(db, wanted);
      if (same) return toBooking(same);
      refuseUnlessFree(wanted);
      refuseIfTooManyFree(wanted);
      return toBooking(bookSession(db, wanted, { priceCents: 0, gstCents: 0 }, clock.now()));
    });
  });

  post(
    '/with-credit',
    { body: v.object({ ...newBooking.entries, creditId: text(100) }) },
    ({ body }): CoachBooking => {
      const wanted = wantedBy(body);
      const { memberId, service } = wanted;
      if (!service.priceCents) {
        throw invalidFields({ offeringId: ['This session is free: keep your credit for another one.'] });
      }
      return db.transaction(() => {
        const same = sameSession(db, wanted);
        if (same) return toBooking(same);
        refuseUnlessFree(wanted);
        const { credit, cost } = spendableCredit(db, { memberId, id: body.creditId }, service, clock.now());
        const booking = bookSession(db, wanted, cost, clock.now());
        spendCredit(db, credit, booking);
        return toBooking(booking);
      });
    },
  );

  post('/:bookingId/reschedule', { body: v.object({ scheduledAt: moment }) }, ({ params, body }) => {
    const booking = owned(params.bookingId);
    const { memberId, id } = booking;
    refuseIfOver(booking);
    if (booking.scheduledAt === body.scheduledAt) return;
    const now = clock.now();
    if (!canBeMoved(booking, now.getTime())) {
      const message = `A session can be moved until ${SESSION_MOVE_HOURS} hours before it starts.`;
      throw new HttpError(409, 'too_late_to_move', message);
    }
    db.transaction(() => {
      const refusal = timeRefusal(db, serviceOf(booking).professional, body.scheduledAt, now, memberId);
      if (refusal) throw bookingFailure(refusal);
      const { scheduledAt } = body;
      db.coachBookings.update({ memberId, id }, { scheduledAt, proposedScheduledAt: null });
      takeBackProposalNotice(db, booking);
    });
  });

  post('/:bookingId/proposal/accept', ({ params }) => {
    const booking = owned(params.bookingId);
    const { memberId, id, proposedScheduledAt } = booking;
    refuseIfOver(booking);
    // Accepted before, or the member has chosen a time of their own since.
    if (!proposedScheduledAt) return toBooking(booking);
    const { professional } = serviceOf(booking);
    const now = clock.now();
    const isMoved = db.transaction(() => {
      const isFree = !timeRefusal(db, professional, proposedScheduledAt, now, memberId);
      const scheduledAt = isFree ? proposedScheduledAt : booking.scheduledAt;
      db.coachBookings.update({ memberId, id }, { scheduledAt, proposedScheduledAt: null });
      takeBackProposalNotice(db, booking);
      return isFree;
    });
    if (!isMoved) {
      const message = 'That time has just been taken. Your session stays where it was.';
      throw new HttpError(409, 'slot_unavailable', message);
    }
    return toBooking(db.coachBookings.find({ memberId, id })!);
  });

  /** Also gives the credit of the first time, whose answer may have been lost. */
  const cancel = (bookingId: string, reason: StoredCredit['reason']): BookingChange => {
    const booking = owned(bookingId);
    const { memberId, id, cancelledBy } = booking;
    if (cancelledBy !== 'member') {
      refuseIfOver(booking);
      if (reason === 'reschedule_declined' && !booking.proposedScheduledAt) {
        throw new HttpError(409, 'no_proposal', "There's no new time to decline any more.");
      }
      cancelAsMember(db, booking, reason, clock.now());
    }
    const credit = db.sessionCredits.find({ memberId, bookingId: id });
    return { credit: credit ? toCredit(db, credit, clock.now()) : null };
  };

  post('/:bookingId/cancel', ({ params }) => cancel(params.bookingId, 'session_cancelled'));
  post('/:bookingId/proposal/decline', ({ params }) => cancel(params.bookingId, 'reschedule_declined'));

  const ratingOf = ({ memberId, id }: StoredBooking): SessionRating | null => {
    const found = db.sessionRatings.find({ memberId, bookingId: id });
    return found ? { stars: found.stars, tags: found.tags, comment: found.comment } : null;
  };

  get('/:bookingId/rating', ({ params }) => ({ rating: ratingOf(owned(params.bookingId)) }));

  put('/:bookingId/rating', { body: rating }, ({ params, body }) => {
    const booking = owned(params.bookingId);
    const { memberId, id: bookingId, status, scheduledAt } = booking;
    const ratedAt = clock.now().toISOString();
    if (status === 'cancelled' || scheduledAt > ratedAt) {
      throw new HttpError(409, 'not_held_yet', 'You can rate a session once it has begun.');
    }
    db.transaction(() => {
      db.sessionRatings.remove({ memberId, bookingId });
      db.sessionRatings.insert({ memberId, bookingId, ...body, ratedAt });
    });
    return { rating: ratingOf(booking) };
  });
});
