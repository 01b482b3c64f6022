import type { NotificationItem } from '../../../src/api/reminders/notifications';
import { REQUEST_PAY_HOURS } from '../../../src/lib/coaching/requestPayHours';
import { REQUEST_REPLY_HOURS } from '../../../src/lib/coaching/requestReplyHours';
import { offeringById, professionalById } from '../../content/professionalList';
import type { StoredRelationship } from '../../store/coaching';
import type { Db } from '../../store/database';
import { noticeLinks } from '../notices';
import { wasPaidFor } from './cameOfIt';
import { isFeeMissing } from './relationships';

type Notice = Pick<NotificationItem, 'kind' | 'title' | 'body'> & { deepLink: string };

const isFree = ({ offeringId }: StoredRelationship) => offeringById.get(offeringId ?? '')?.priceCents === 0;

const sentences = (...parts: (string | false)[]) => parts.filter(Boolean).join(' ');

const wordsFor = (
  relationship: StoredRelationship,
  name: string,
  isCharged: boolean,
  hadNoFee: boolean,
): [string, string] => {
  const { status, acceptedAt } = relationship;
  if (status === 'declined') {
    return [
      `${name} can't take your request`,
      sentences(
        !isCharged && "You haven't been charged.",
        'You can choose somebody else, or ask us to match you.',
      ),
    ];
  }
  if (status === 'expired') {
    const end = isCharged ? 'Your request ended.' : 'Your request ended and nothing was charged.';
    return acceptedAt
      ? [`The time to book ${name} has passed`, `${end} You can ask again.`]
      : [`${name} didn't reply in ${REQUEST_REPLY_HOURS} hours`, `${end} You can ask somebody else.`];
  }
  if (status === 'ended') {
    return [`Your coaching with ${name} has ended`, 'Sessions that you have booked stay.'];
  }
  if (isFeeMissing(relationship)) {
    return [
      `${name} accepted your request`,
      "Their fee isn't set yet, so there is nothing to pay. We'll tell you when you can book.",
    ];
  }
  return [
    hadNoFee ? `You can book ${name} now` : `${name} accepted your request`,
    isFree(relationship)
      ? `Pick a time within ${REQUEST_PAY_HOURS} hours. This session is free.`
      : `Pick a time and pay within ${REQUEST_PAY_HOURS} hours to book. Until then nothing is charged.`,
  ];
};

/** What a member is told whose request has changed, with the way to what stands there about it. */
export const requestNotice = (db: Db, relationship: StoredRelationship, hadNoFee = false): Notice => {
  const { professionalId, status } = relationship;
  const { fullName } = professionalById.get(professionalId)!;
  const isOver = status === 'declined' || status === 'expired';
  const isCharged = isOver && wasPaidFor(db, relationship);
  const [title, body] = wordsFor(relationship, fullName.split(' ')[0]!, isCharged, hadNoFee);
  // Requests that money has come back from are listed no longer.
  const deepLink = isCharged ? noticeLinks.professionals : noticeLinks.request(relationship);
  return { kind: 'coach', title, body, deepLink };
};
