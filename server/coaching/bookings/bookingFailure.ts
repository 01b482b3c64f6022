import type { BookingErrorCode, CreditErrorCode } from '../../../src/api/coaching/bookings';
import { HttpError } from '../../frame/httpErrors';

const SENTENCES: Record<BookingErrorCode | CreditErrorCode, string> = {
  slot_unavailable: 'That time has just been taken. Pick another one.',
  invalid_slot: "That time isn't available. Pick one of the times shown.",
  relationship_pending_acceptance: "Your request hasn't been accepted yet. You can book once it is.",
  relationship_request_required: 'Send a request first. You can book once it is accepted.',
  service_not_accepted: 'Your request was accepted for a different service.',
  relationship_declined: "Your request was declined, so it can't be booked.",
  relationship_completed: 'Your coaching has finished. Send a new request to book again.',
  payment_window_ended: 'The time to pay for this request has passed. Send a new request to book.',
  payment_retry_required: "You've already paid for a session that still needs a time.",
  payment_in_progress: 'You have paid for this session already.',
  fee_not_set: "This service can't be booked right now because its fee isn't set.",
  credit_too_small: "This credit doesn't cover this session's full price.",
  credit_used: 'This credit has already been used.',
  credit_expired: 'This credit has expired.',
};

/** `money` says what has become of the member's, where they may wonder. */
export const bookingFailure = (code: keyof typeof SENTENCES, money?: string) =>
  new HttpError(409, code, [SENTENCES[code], money].filter(Boolean).join(' '));
