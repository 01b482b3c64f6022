import { PROFESSIONALS } from '../../content/professionalList';
import type { Professional } from '../../content/professionals/professional';
import { addMinutes } from '../../frame/clock';
import { notify } from '../../frame/notify';
import type { StoredGuidanceRequest, StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { freePlaces } from '../finding/clients';
import { cheapestFor } from '../finding/offerings';
import type { Coming } from '../happening';
import { noticeLinks } from '../notices';
import { addRequest } from './relationships';
import { hasRight } from './rights';

const MINUTES_TO_FIND = 1;

/**
 * Who could take the request: first those who speak the member's language, then those with most room for clients. Whoever
 * has worked with the member comes last: they may have left them.
 */
export const candidatesFor = (
  db: Db,
  {
    memberId,
    serviceType,
    coachGenderPreference,
  }: Pick<StoredGuidanceRequest, 'memberId' | 'serviceType'> & Partial<StoredGuidanceRequest>,
) => {
  const relationships = db.coachRelationships.list({ memberId });
  const blocks = db.coachBlocks.list({ memberId });
  const isOutOfQuestion = ({ id }: Professional) =>
    blocks.some(({ professionalId }) => professionalId === id) ||
    relationships.some(
      (each) =>
        each.professionalId === id &&
        (hasRight(each, 'live') ||
          each.status === 'declined' ||
          (each.status === 'expired' && !each.acceptedAt)),
    );
  const language = db.members.find({ id: memberId })?.languagePreference ?? 'en';
  const speaksIt = ({ languages }: Professional) => Number(languages.includes(language));
  const isNew = ({ id }: Professional) =>
    Number(!relationships.some(({ professionalId, acceptedAt }) => professionalId === id && acceptedAt));
  return PROFESSIONALS.filter(
    (each) =>
      (!coachGenderPreference || each.gender === coachGenderPreference) &&
      cheapestFor(each, serviceType) &&
      freePlaces(db, each) > 0 &&
      !isOutOfQuestion(each),
  ).sort(
    (one, other) =>
      isNew(other) - isNew(one) ||
      speaksIt(other) - speaksIt(one) ||
      freePlaces(db, other) - freePlaces(db, one),
  );
};

/** The search for a professional goes on in the background, one after the other. */
export const comingMatches: Coming = (services, memberId) => {
  const { db } = services;
  return db.guidanceRequests.list({ memberId, status: 'open' }).map((request) => {
    const { id, serviceType, userNote, searchingSince } = request;
    const at = addMinutes(new Date(searchingSince), MINUTES_TO_FIND);
    const happen = () => {
      const [found] = candidatesFor(db, request);
      if (!found) {
        const isWishToBlame = candidatesFor(db, { ...request, coachGenderPreference: null }).length > 0;
        const closedReason = isWishToBlame ? 'With "No preference" we could ask more professionals.' : null;
        db.guidanceRequests.update({ memberId, id }, { status: 'exhausted', closedReason });
        const title = 'No professional is free for you yet';
        const body = 'You can ask again with another wish, or choose somebody yourself.';
        notify(services, memberId, { kind: 'coach', title, body, deepLink: noticeLinks.professionals }, at);
        return;
      }
      addRequest(db, [serviceType], {
        memberId,
        professionalId: found.id,
        guidanceRequestId: id,
        offeringId: cheapestFor(found, serviceType)!.id,
        note: userNote,
        status: 'offered',
        createdAt: at.toISOString(),
      });
      db.guidanceRequests.update({ memberId, id }, { status: 'offered' });
    };
    return { at: at.toISOString(), happen };
  });
};

/** After a professional has answered, or not in time, or the member has called it off. */
export const endOffer = (
  db: Db,
  { memberId, guidanceRequestId }: StoredRelationship,
  { status, statusSince }: Pick<StoredRelationship, 'status' | 'statusSince'>,
) => {
  const own = { memberId, id: guidanceRequestId ?? '' };
  const request = db.guidanceRequests.find(own);
  if (request?.status !== 'offered') return;
  if (status === 'accepted') db.guidanceRequests.update(own, { status: 'fulfilled' });
  else if (status === 'cancelled') db.guidanceRequests.update(own, { status });
  else {
    const rematchCount = request.rematchCount + 1;
    db.guidanceRequests.update(own, { status: 'open', rematchCount, searchingSince: statusSince });
  }
};
