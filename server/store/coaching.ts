import type { CoachBooking, CoachBookingStatus, SessionRating } from '../../src/api/coaching/bookings';
import type { GuidanceRequest } from '../../src/api/coaching/guidance';
import type { CoachReport } from '../../src/api/coaching/messages';
import type { ServiceType } from '../../src/api/coaching/professionals';
import type { Purchase } from '../../src/api/coaching/purchases';
import type { ChangeRequest, CoachingRelationshipStatus } from '../../src/api/coaching/relationships';
import type { SessionCredit } from '../../src/api/coaching/sessionCredits';
import type { Sql } from './sql';

type WithProfessional = { memberId: string; professionalId: string };

/** What a member cancelled is kept, so that cancelling it again is no mistake, but no longer shown. */
export type StoredStatus = CoachingRelationshipStatus | 'cancelled';

export type StoredRelationship = WithProfessional & {
  id: string;
  serviceType: ServiceType;
  /** Shared by what was asked for at once, which is answered and cancelled at once. */
  requestId: string;
  /** For those that a match request has led to. */
  guidanceRequestId: string | null;
  offeringId: string | null;
  preferredDate: string | null;
  note: string | null;
  status: StoredStatus;
  statusSince: string;
  stuck: boolean;
  /** Only while that payment has no session. */
  paymentId: string | null;
  createdAt: string;
  acceptedAt: string | null;
  /** None while the professional has no fee. */
  payBy: string | null;
  /** Why the member asked for somebody else. */
  changeReason: ChangeRequest['reason'] | null;
  changeNote: string | null;
};

export type StoredGuidanceRequest = Required<GuidanceRequest> & {
  memberId: string;
  userNote: string | null;
  createdAt: string;
  /** Since when no professional has the request. */
  searchingSince: string;
};

/** In paise. */
export type Cost = { priceCents: number; gstCents: number };

/** Where the money of an order is. */
export type PaymentStatus =
  /** Still with the member. */
  | 'ordered'
  /** Paid; the session is booked in a moment, or hangs. */
  | 'activating'
  | 'stuck'
  /** Paid; the member picks another time. */
  | 'waiting'
  /** In the session, or in the credit that was given for it. */
  | 'settled'
  | 'refunded';

export type StoredPayment = Cost & {
  id: string;
  memberId: string;
  orderId: string;
  providerPaymentId: string | null;
  offeringId: string;
  scheduledAt: string;
  couponCode: string | null;
  status: PaymentStatus;
  /** When its checkout was last opened. */
  openedAt: string;
  paidAt: string | null;
};

export type RefundReason =
  | 'request_over'
  | 'paid_twice'
  | 'chosen_anew'
  | 'not_booked'
  | 'coach_changed'
  | 'coach_cancelled'
  | 'by_support';

type StoredRefund = {
  paymentId: string;
  memberId: string;
  refundedCents: number;
  reason: RefundReason;
  status: NonNullable<Purchase['refund']>['status'];
  requestedAt: string;
  processedAt: string | null;
};

export type StoredBooking = WithProfessional &
  Cost & {
    id: string;
    offeringId: string;
    scheduledAt: string;
    status: CoachBookingStatus;
    paymentId: string | null;
    createdAt: string;
    proposedScheduledAt: string | null;
    /** They ask once. */
    proposedAt: string | null;
    /** The link of a video call or the address, once the professional has told it. */
    place: string | null;
    cancelledBy: CoachBooking['cancelledBy'] | null;
    cancelledAt: string | null;
    summaryText: string | null;
    summaryPublishedAt: string | null;
  };

export type StoredCredit = Pick<
  SessionCredit,
  'id' | 'amountCents' | 'reason' | 'createdAt' | 'expiresAt'
> & {
  memberId: string;
  /** The cancelled session that it was given for. */
  bookingId: string;
  /** The session that it paid for. */
  usedFor: string | null;
  usedAt: string | null;
};

type StoredMessage = WithProfessional & {
  id: string;
  sender: 'user' | 'coach';
  content: string;
  createdAt: string;
  /** When the member saw what the professional wrote. */
  readAt: string | null;
};

export type StoredBlock = WithProfessional & { blockedBy: StoredMessage['sender'] };

type Report = Omit<Required<CoachReport>, 'details' | 'messageId'> &
  WithProfessional & { id: string; details: string | null; messageId: string | null; createdAt: string };

type Count = { count: number };

/** What members and professionals have with each other. */
export const coachingTables = (sql: Sql) => ({
  coachRelationships: {
    ...sql.table<StoredRelationship>('coach_relationships'),
    clientsOf: sql.first<Count>(`
      SELECT count(DISTINCT member_id) AS count FROM coach_relationships
      WHERE professional_id = ? AND status = 'active'`),
  },
  guidanceRequests: sql.table<StoredGuidanceRequest>('guidance_requests'),
  coachBookings: {
    ...sql.table<StoredBooking>('coach_bookings'),
    /** Of all members, between two moments. */
    taken: sql.all<{ scheduledAt: string }>(`
      SELECT scheduled_at FROM coach_bookings
      WHERE professional_id = ? AND status = 'confirmed' AND scheduled_at >= ? AND scheduled_at < ?`),
    heldBy: sql.first<Count>(`
      SELECT count(*) AS count FROM coach_bookings
      WHERE professional_id = ? AND status = 'confirmed' AND scheduled_at < ?`),
  },
  coachPayments: {
    ...sql.table<StoredPayment>('coach_payments'),
    /** For whoever knows an order but not its member. */
    ofOrder: sql.first<StoredPayment>('SELECT * FROM coach_payments WHERE order_id = ?'),
  },
  coachRefunds: sql.table<StoredRefund>('coach_refunds'),
  sessionCredits: sql.table<StoredCredit>('session_credits'),
  sessionRatings: sql.table<
    Pick<SessionRating, 'stars' | 'tags'> & {
      bookingId: string;
      memberId: string;
      comment: string | null;
      ratedAt: string;
    }
  >('session_ratings'),
  coachMessages: {
    ...sql.table<StoredMessage>('coach_messages'),
    /** The latest of each thread, newest first. Reads no other: together they may be megabytes. */
    latest: sql.all<StoredMessage & { unreadCount: number }>(`
      SELECT message.*, (
        SELECT count(*) FROM coach_messages
        WHERE member_id = thread.member_id AND professional_id = thread.professional_id
          AND sender = 'coach' AND read_at IS NULL
      ) AS unread_count
      FROM (SELECT DISTINCT member_id, professional_id FROM coach_relationships WHERE member_id = ?) AS thread
      JOIN coach_messages AS message ON message.rowid = (
        SELECT rowid FROM coach_messages
        WHERE member_id = thread.member_id AND professional_id = thread.professional_id
        ORDER BY created_at DESC, rowid DESC LIMIT 1
      )
      ORDER BY created_at DESC`),
    countBetween: sql.first<Count>(`
      SELECT count(*) AS count FROM coach_messages
      WHERE member_id = ? AND sender = ? AND created_at > ? AND created_at <= ?`),
  },
  coachBlocks: sql.table<StoredBlock>('coach_blocks'),
  coachReports: sql.table<Report>('coach_reports'),
});
