import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { StoredBlock } from '../../store/coaching';
import { refundWithNotice } from '../payments/refunds';
import { endBlockedRequests } from '../requests/endBlockedRequests';
import { requestNotice } from '../requests/requestNotice';

/** Ends the messages, and the requests that aren't paid for. Coaching that has begun goes on. */
export const block = (services: Services, wanted: StoredBlock, at: Date) => {
  const { db } = services;
  const { memberId, professionalId, blockedBy } = wanted;
  db.transaction(() => {
    if (db.coachBlocks.find(wanted)) return;
    db.coachBlocks.insert(wanted);
    if (blockedBy === 'user') {
      endBlockedRequests(db, { memberId, professionalId }, at);
      return;
    }
    // No time can be picked any more for what is paid.
    const unbooked = db.coachRelationships
      .list({ memberId, professionalId })
      .map(({ paymentId }) => paymentId);
    for (const id of new Set(unbooked)) {
      const payment = id && db.coachPayments.find({ memberId, id });
      if (payment) refundWithNotice(services, payment, 'not_booked', at);
    }
    const [declined] = endBlockedRequests(db, { memberId, professionalId }, at);
    if (declined) notify(services, memberId, requestNotice(db, declined), at);
  });
};
