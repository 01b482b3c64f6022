import type { CoachBooking } from '../../src/api/coaching/bookings';
import type { CoachConversation } from '../../src/api/coaching/messages';
import type { ProfessionalProfile } from '../../src/api/coaching/professionals';
import type { Purchase } from '../../src/api/coaching/purchases';
import type { CoachingRelationship, CoachTeam } from '../../src/api/coaching/relationships';
import type { NotificationPage } from '../../src/api/reminders/notifications';
import { PROFESSIONALS } from '../content/professionalList';
import { nameOf, servicesOf } from './finding/offerings';

type Member = {
  /** What the app asks for when it shows a page. */
  ask: <Data>(path: string) => Promise<Data>;
  now: string;
  /** The professionals whom they have blocked, or who have blocked them. */
  blocked: string[];
};

const ASKS_TO_PAY = /Pick a time (and pay )?within/;
const COST_NOTHING = /(nothing was|haven't been) charged/;

/** What was paid for, by the name under which it stands in the list. */
const isFor = ({ itemName }: Purchase, { professionalId, serviceType }: CoachingRelationship) =>
  PROFESSIONALS.find(({ id }) => id === professionalId)!.offerings.some(
    (offering) =>
      itemName?.startsWith(`${nameOf(offering)} with `) &&
      servicesOf(offering.serviceType).includes(serviceType),
  );

/** For tests: where one page tells a member something else than another, or sends them to what isn't there. */
export const contradictionsIn = async ({ ask, now, blocked }: Member) => {
  const { items: notices } = await ask<NotificationPage>('/notifications?limit=100');
  const { relationships } = await ask<{ relationships: CoachingRelationship[] }>(
    '/coaching/relationships/status',
  );
  const { team } = await ask<CoachTeam>('/coaching/team');
  const { items: sessions } = await ask<{ items: CoachBooking[] }>('/coaching/bookings');
  const purchases = await ask<Purchase[]>('/checkout/purchases');
  const { conversations } = await ask<{ conversations: CoachConversation[] }>('/coaching/conversations');

  const found: string[] = [];
  const expect = (holds: unknown, fault: string, about: object) => {
    if (!holds) found.push(`${fault}: ${JSON.stringify(about)}`);
  };

  for (const notice of notices) {
    const { title, body, deepLink } = notice;
    const [path, query] = (deepLink ?? '').split('?');
    const value = (name: string) => new URLSearchParams(query).get(name);
    if (path === 'coach-request') {
      const request = relationships.find(({ relationshipId }) => relationshipId === value('relationshipId'));
      expect(request, 'A notice leads to a request that is listed nowhere', notice);
    }
    if (ASKS_TO_PAY.test(body)) {
      const isOpen = relationships.some(
        ({ relationshipId, status }) =>
          deepLink?.endsWith(relationshipId) && ['accepted', 'awaiting_payment'].includes(status),
      );
      expect(isOpen, 'A notice asks to pay for what is over or paid', notice);
    }
    if (path === 'coach-session') {
      const session = sessions.find(({ id }) => id === value('bookingId'));
      const isCancelled = session?.status === 'cancelled';
      expect(session, 'A notice leads to a session that is listed nowhere', notice);
      expect(title.includes('cancelled') === isCancelled, 'A notice is wrong about a session', notice);
      if (title.includes('asks to move')) expect(session?.proposedScheduledAt, 'Nothing to answer', notice);
    }
    if (path === 'coaching/rebook') {
      const payment = purchases.find(({ id }) => id === value('paymentId'));
      expect(payment?.activationFailed, 'A notice asks for another time for a session that has one', notice);
    }
    if (path === 'coach-messages') {
      const isThere = conversations.some(({ partnerId }) => partnerId === value('professionalId'));
      expect(isThere, 'A notice leads to messages that are listed nowhere', notice);
    }
  }

  for (const relationship of relationships) {
    const { professionalId, status, paymentId, stuck, createdAt, feeMissing, acceptedAt } = relationship;
    const payment = purchases.find(({ id }) => id === paymentId);
    const paid = purchases.filter((each) => each.createdAt >= createdAt && isFor(each, relationship));
    if (status === 'declined' || status === 'expired') {
      expect(!paid.length, 'A page says that nothing was charged', { relationship, paid });
    }
    const profile = () => ask<ProfessionalProfile>(`/coaching/professionals/${professionalId}`);
    if ((status === 'accepted' || status === 'awaiting_payment') && !feeMissing) {
      const { bookableOfferingIds, bookingBlock } = await profile();
      // Another payment with them may need a time first.
      const isBookable = bookableOfferingIds?.length || bookingBlock?.reason.startsWith('payment');
      expect(isBookable, 'Asked to pay for what cannot be booked', relationship);
      expect(!blocked.includes(professionalId), 'Asked to pay somebody behind a block', relationship);
      expect(relationship.payBy! > now, 'Asked to pay when the time is over', relationship);
    }
    if (paymentId) {
      expect(payment && !payment.refund, 'A payment hangs on a request and nowhere else', relationship);
      const isWaiting = !stuck && status !== 'activating';
      expect(payment?.activationFailed === isWaiting, 'Two pages tell where the money is', relationship);
      const retry = blocked.includes(professionalId) ? 'blocked_by_member' : 'payment_retry';
      const reason = isWaiting ? retry : 'payment_in_progress';
      expect((await profile()).bookingBlock?.reason === reason, 'The money has no way on', relationship);
    }
    if (acceptedAt) {
      const isThere = conversations.some(({ partnerId }) => partnerId === professionalId);
      expect(isThere, 'Messages are out of reach', relationship);
    }
    if (status === 'active') {
      const next = team.find(({ relationshipId }) => relationshipId === relationship.relationshipId);
      const ahead = sessions
        .filter((each) => each.professionalId === professionalId && each.status === 'confirmed')
        .filter(({ serviceType }) => servicesOf(serviceType).includes(relationship.serviceType))
        .map(({ scheduledAt }) => scheduledAt)
        .filter((at) => at > now)
        .sort()[0];
      expect((next?.nextSessionAt ?? undefined) === ahead, 'Two next sessions', { relationship, ahead });
    }
  }
  for (const payment of purchases.filter(({ activationFailed }) => activationFailed)) {
    const isThere = relationships.some(({ paymentId }) => paymentId === payment.id);
    expect(isThere, 'A payment without a session, and no way to one', payment);
  }
  for (const notice of notices.filter(({ body }) => COST_NOTHING.test(body))) {
    const isOver = relationships.some(
      ({ relationshipId, status }) =>
        notice.deepLink?.endsWith(relationshipId) && ['declined', 'expired'].includes(status),
    );
    expect(isOver, 'A notice says that nothing was charged', notice);
  }
  return found;
};
