import { formatRupees } from '../../../src/lib/money';
import { englishDate } from '../../frame/englishDate';
import { memberCalendar } from '../../frame/memberCalendar';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { StoredBooking, StoredCredit } from '../../store/coaching';
import type { Db } from '../../store/database';
import { noticeLinks, takeBackSessionNotices } from '../notices';
import { refund, refundWithNotice } from '../payments/refunds';
import { giveCredit, returnCredit } from './credits';
import { serviceOf } from './toBooking';

const end = (db: Db, booking: StoredBooking, cancelledBy: StoredBooking['cancelledBy'], at: Date) => {
  const { memberId, id } = booking;
  db.coachBookings.update(
    { memberId, id },
    { status: 'cancelled', cancelledBy, cancelledAt: at.toISOString(), proposedScheduledAt: null },
  );
  takeBackSessionNotices(db, booking);
};

/** What the session has cost becomes a credit, also where a credit had paid for it. */
export const cancelAsMember = (db: Db, booking: StoredBooking, reason: StoredCredit['reason'], at: Date) =>
  db.transaction(() => {
    end(db, booking, 'member', at);
    giveCredit(db, booking, reason, at);
  });

/** The member is no worse off than before they booked. */
export const cancelAsCoach = (services: Services, booking: StoredBooking, at: Date) => {
  const { db } = services;
  const { memberId, paymentId } = booking;
  const payment = paymentId && db.coachPayments.find({ memberId, id: paymentId });
  end(db, booking, 'coach', at);
  const settlement = () => {
    if (payment) {
      refund(db, payment, 'coach_cancelled', at);
      return `${formatRupees(booking.priceCents + booking.gstCents)} goes back to your bank.`;
    }
    return returnCredit(db, booking, at) ? 'You can use your session credit again.' : 'It was free.';
  };
  const name = serviceOf(booking).professional.fullName.split(' ')[0];
  const date = englishDate(memberCalendar(db.members.find({ id: memberId })!).dateAt(booking.scheduledAt));
  const title = `${name} cancelled your session`;
  const body = `It was on ${date}. ${settlement()} You can book another time.`;
  notify(services, memberId, { kind: 'coach', title, body, deepLink: noticeLinks.session(booking) }, at);
};

/** What was paid for late gives way to what the member had chosen by then. */
export const cancelForLaterChoice = (services: Services, booking: StoredBooking, at: Date) => {
  const { memberId, paymentId } = booking;
  end(services.db, booking, null, at);
  const payment = services.db.coachPayments.find({ memberId, id: paymentId! })!;
  refundWithNotice(services, payment, 'chosen_anew', at);
};
