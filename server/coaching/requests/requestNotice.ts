import type { NotificationItem } from '../../../src/api/reminders/notifications';
import { REQUEST_REPLY_HOURS } from '../../../src/lib/coaching/requestReplyHours';
import { offeringById } from '../../content/professionalList';
import type { Professional } from '../../content/professionals/professional';
import type { StoredRelationship } from '../../store/coaching';
import { isFeeMissing } from './relationships';

type Notice = Pick<NotificationItem, 'kind' | 'title' | 'body'> & { deepLink: string };

const isFree = ({ offeringId }: StoredRelationship) => offeringById.get(offeringId ?? '')?.priceCents === 0;

const wordsFor = (relationship: StoredRelationship, name: string, hadNoFee: boolean): [string, string] => {
  const { status, acceptedAt } = relationship;
  if (status === 'declined') {
    return [
      `${name} can't take your request`,
      "You haven't been charged. You can choose somebody else, or ask us to match you.",
    ];
  }
  if (status === 'expired') {
    return acceptedAt
      ? [
          `The time to book ${name} has passed`,
          'Your request ended and nothing was charged. You can ask again.',
        ]
      : [
          `${name} didn't reply in ${REQUEST_REPLY_HOURS} hours`,
          'Your request ended and nothing was charged. You can ask somebody else.',
        ];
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
      ? 'Pick a time within 48 hours. This session is free.'
      : 'Pick a time and pay within 48 hours to book. Until then nothing is charged.',
  ];
};

/** What a member who waited is told. It leads to the request while there is something to do about it. */
export const requestNotice = (
  relationship: StoredRelationship,
  { fullName }: Professional,
  hadNoFee: boolean,
): Notice => {
  const [title, body] = wordsFor(relationship, fullName.split(' ')[0]!, hadNoFee);
  const deepLink =
    relationship.status === 'ended' ? 'coaching/hub' : `coach-request?relationshipId=${relationship.id}`;
  return { kind: 'coach', title, body, deepLink };
};
