import * as v from 'valibot';
import type { OfferingServiceType } from '../../src/api/coaching/professionals';
import type { ChangeRequest, CoachRequest, CoachTeam } from '../../src/api/coaching/relationships';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { offeringById } from '../content/professionalList';
import { area } from '../frame/area';
import { HttpError, invalidFields, notFound } from '../frame/httpErrors';
import { type BodyOf, calendarDate, oneOf, text } from '../frame/schemas';
import { catchUpCoaching } from './catchUpCoaching';
import { knownProfessional } from './finding/knownProfessional';
import { servicesOf } from './finding/offerings';
import { refuseIfBlocked } from './messages/blocks';
import { refundWithNotice } from './payments/refunds';
import { endOffer } from './requests/matching';
import { isFullFor } from './requests/mayBook';
import { addRequest, changeRelationship, relationshipsOf } from './requests/relationships';
import { hasRight } from './requests/rights';
import { teamOf } from './requests/team';

const request = v.object({
  professionalId: text(100),
  serviceType: oneOf<OfferingServiceType>()(['fitness', 'nutrition', 'combined']),
  offeringId: text(100),
  preferredDate: v.optional(calendarDate),
  note: v.optional(text(MAX_TEXT_LENGTH.requestNote)),
}) satisfies BodyOf<CoachRequest>;

const changeRequest = v.object({
  reason: oneOf<ChangeRequest['reason']>()(['schedule_conflict', 'different_specialization', 'other']),
  note: v.optional(text(2000, 'A note has at most 2,000 characters.')),
}) satisfies BodyOf<ChangeRequest>;

export const relationships = area('/coaching', (tools) => {
  const { get, post, member, db, clock } = tools;

  const owned = (id: string) => {
    catchUpCoaching(tools, member().id);
    const relationship = db.coachRelationships.find({ memberId: member().id, id });
    if (!relationship) throw notFound("We couldn't find that request.");
    return relationship;
  };

  get('/relationships/status', () => {
    catchUpCoaching(tools, member().id);
    return { relationships: relationshipsOf(db, member().id) };
  });

  get('/team', (): CoachTeam => {
    catchUpCoaching(tools, member().id);
    return teamOf(tools, member());
  });

  post('/relationships/request', { body: request }, ({ body }) => {
    const { professionalId, serviceType, ...wishes } = body;
    const professional = knownProfessional(professionalId);
    const offering = offeringById.get(body.offeringId);
    if (offering?.professional !== professional || offering.serviceType !== serviceType) {
      throw invalidFields({ offeringId: ['This service is no longer offered. Please choose another one.'] });
    }
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    const own = db.coachRelationships.list({ memberId, professionalId });
    const missing = servicesOf(serviceType).filter(
      (service) => !own.some((each) => each.serviceType === service && hasRight(each, 'live')),
    );
    if (!missing.length) return { created: false };

    const name = professional.fullName.split(' ')[0];
    refuseIfBlocked(db, memberId, professional);
    if (isFullFor(db, professional, own)) {
      const message = `${name} can't take new clients now. Please choose somebody else, or ask us to match you.`;
      throw new HttpError(409, 'client_list_full', message);
    }
    const createdAt = clock.now().toISOString();
    db.transaction(() =>
      addRequest(db, missing, { memberId, professionalId, status: 'requested', createdAt, ...wishes }),
    );
    return { created: true };
  });

  post('/relationships/:relationshipId/cancel', ({ params }) => {
    const relationship = owned(params.relationshipId);
    // The answer to the first time may have been lost.
    if (relationship.status === 'cancelled') return;
    if (!hasRight(relationship, 'cancel')) {
      const message = hasRight(relationship, 'live')
        ? "This is paid for, so it can't be cancelled here. You can cancel the session itself."
        : 'This request is over already.';
      throw new HttpError(409, 'not_cancellable', message);
    }
    const { memberId, requestId } = relationship;
    const changes = { status: 'cancelled', statusSince: clock.now().toISOString() } as const;
    db.transaction(() => {
      const together = db.coachRelationships.list({ memberId, requestId });
      for (const each of together) if (hasRight(each, 'cancel')) changeRelationship(db, each, changes);
      endOffer(db, relationship, changes);
    });
  });

  post('/relationships/:relationshipId/change-request', { body: changeRequest }, ({ params, body }) => {
    const relationship = owned(params.relationshipId);
    if (relationship.status === 'changing') return;
    if (!hasRight(relationship, 'change')) {
      const message = hasRight(relationship, 'write')
        ? 'Your session is being booked. You can change once it is.'
        : "You don't work with this professional now.";
      throw new HttpError(409, 'not_changeable', message);
    }
    const { memberId, paymentId } = relationship;
    const now = clock.now();
    db.transaction(() => {
      const unbooked = paymentId && db.coachPayments.find({ memberId, id: paymentId });
      // Who leaves doesn't want the session that still has no time.
      if (unbooked) refundWithNotice(tools, unbooked, 'coach_changed', now);
      changeRelationship(db, relationship, {
        status: 'changing',
        statusSince: now.toISOString(),
        changeReason: body.reason,
        changeNote: body.note,
      });
    });
  });
});
