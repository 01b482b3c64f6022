import { mannerOf, professionalById } from '../../content/professionalList';
import type { Manner } from '../../content/professionals/manners';
import { addMinutesToIso } from '../../frame/clock';
import { notify } from '../../frame/notify';
import type { StoredRelationship } from '../../store/coaching';
import type { Coming } from '../happening';
import { hasLedToCoaching } from './cameOfIt';
import { endOffer } from './matching';
import { changeRelationship, isFeeMissing, payByFrom, replyByOf } from './relationships';
import { requestNotice } from './requestNotice';

const A_DAY = 24 * 60;

type Step = Partial<StoredRelationship> & Pick<StoredRelationship, 'status' | 'statusSince'>;

/** What becomes of a relationship if the member does nothing, and when. */
const nextStep = (relationship: StoredRelationship, manner: Manner): Step | null => {
  const { status, statusSince, createdAt, acceptedAt, payBy } = relationship;
  switch (status) {
    case 'requested':
    case 'offered': {
      const { answer, answersAfterMinutes, noFeeForMinutes } = manner;
      const at = addMinutesToIso(createdAt, answersAfterMinutes);
      if (answer === null) return { status: 'expired', statusSince: replyByOf(relationship) };
      if (answer === 'declined') return { status: answer, statusSince: at };
      return {
        status: answer,
        statusSince: at,
        acceptedAt: at,
        payBy: noFeeForMinutes ? null : payByFrom(at),
      };
    }
    case 'accepted':
    case 'awaiting_payment': {
      if (payBy) return { status: 'expired', statusSince: payBy };
      const feeSetAt = addMinutesToIso(acceptedAt ?? statusSince, manner.noFeeForMinutes ?? 0);
      return { status, statusSince: feeSetAt, payBy: payByFrom(feeSetAt) };
    }
    case 'changing':
      return { status: 'ended', statusSince: addMinutesToIso(statusSince, A_DAY) };
    default:
      return null;
  }
};

/** Replies of professionals, and the ends of requests that nobody answered or paid for. */
export const comingAnswers: Coming = (services, memberId) => {
  const { db } = services;
  const all = db.coachRelationships.list({ memberId });
  return all.flatMap((first) => {
    // What was asked for at once is answered at once, and told once.
    const { requestId, status, statusSince } = first;
    const together = all.filter(
      (each) => each.requestId === requestId && each.status === status && each.statusSince === statusSince,
    );
    const professional = professionalById.get(first.professionalId);
    const step = professional && nextStep(first, mannerOf(professional));
    if (!step || together[0] !== first) return [];
    const happen = () => {
      for (const relationship of together) changeRelationship(db, relationship, step);
      const isOffer = first.status === 'offered';
      if (isOffer) endOffer(db, first, step);
      // A refused match goes on to the next professional.
      if (isOffer && step.status !== 'accepted') return;
      if (step.status === 'expired' && hasLedToCoaching(db, first)) return;
      const notice = requestNotice(db, { ...first, ...step }, isFeeMissing(first));
      notify(services, memberId, notice, new Date(step.statusSince));
    };
    return { at: step.statusSince, happen };
  });
};
