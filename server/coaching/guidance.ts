import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { GuidanceRequest, NewGuidanceRequest } from '../../src/api/coaching/guidance';
import type { ServiceType } from '../../src/api/coaching/professionals';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { fullNameOf } from '../content/professionalList';
import { area } from '../frame/area';
import { HttpError, notFound } from '../frame/httpErrors';
import { type BodyOf, oneOf, text } from '../frame/schemas';
import { catchUpCoaching } from './catchUpCoaching';
import { changeRelationship } from './requests/relationships';
import { hasRight } from './requests/rights';

const newRequest = v.object({
  serviceType: oneOf<ServiceType>()(['fitness', 'nutrition']),
  userNote: v.optional(text(MAX_TEXT_LENGTH.matchNote)),
  coachGender: v.optional(oneOf<NewGuidanceRequest['coachGender']>()(['female', 'male'])),
}) satisfies BodyOf<NewGuidanceRequest>;

export const guidance = area('/coaching/guidance-requests', (tools) => {
  const { get, post, member, db, clock } = tools;

  /** Newest first, as they stand now. */
  const requests = () => {
    const memberId = member().id;
    catchUpCoaching(tools, memberId);
    return db.guidanceRequests.list({ memberId }).reverse();
  };
  const isOpen = ({ status }: GuidanceRequest) => status === 'open' || status === 'offered';

  get('/', () =>
    requests().map(
      ({ memberId, userNote, createdAt, searchingSince, ...request }) => request satisfies GuidanceRequest,
    ),
  );

  post('/', { body: newRequest }, ({ body: { coachGender, ...wishes } }) => {
    if (requests().some(isOpen)) {
      const message = 'You already have an open request. Cancel it first, or wait for its answer.';
      throw new HttpError(409, 'request_open', message);
    }
    const createdAt = clock.now().toISOString();
    db.guidanceRequests.insert({
      id: randomUUID(),
      memberId: member().id,
      status: 'open',
      ...wishes,
      coachGenderPreference: coachGender,
      rematchCount: 0,
      createdAt,
      searchingSince: createdAt,
    });
  });

  post('/:requestId/cancel', ({ params }) => {
    const request = requests().find(({ id }) => id === params.requestId);
    if (!request) throw notFound("We couldn't find that request.");
    if (request.status === 'cancelled') return;
    const { memberId, id } = request;
    if (!isOpen(request)) {
      const accepted = db.coachRelationships
        .list({ memberId, guidanceRequestId: id })
        .find((each) => hasRight(each, 'cancel'));
      const message = accepted
        ? `${fullNameOf(accepted.professionalId)} has accepted this request. You can cancel it under My Professionals.`
        : 'This request is over already.';
      throw new HttpError(409, 'not_cancellable', message);
    }
    db.transaction(() => {
      db.guidanceRequests.update({ memberId, id }, { status: 'cancelled' });
      const statusSince = clock.now().toISOString();
      for (const offer of db.coachRelationships.list({
        memberId,
        guidanceRequestId: id,
        status: 'offered',
      })) {
        changeRelationship(db, offer, { status: 'cancelled', statusSince });
      }
    });
  });
});
