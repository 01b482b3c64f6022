import type { BookingErrorCode } from '../../../api/coaching/bookings';
import { extractErrorCode, extractErrorMessage } from '../../../api/http/errors';
import type { TextKey, translate as Translate } from '../../../i18n/translate';

const TEXTS: Record<BookingErrorCode, TextKey> = {
  slot_unavailable: 'bookingChanges.checkout.errors.slotUnavailable',
  relationship_pending_acceptance: 'bookingChanges.checkout.errors.relationshipPending',
  relationship_request_required: 'coachBooking.errors.requestRequired',
  service_not_accepted: 'coachBooking.errors.serviceNotAccepted',
  relationship_declined: 'coachBooking.errors.declined',
  relationship_completed: 'coachBooking.errors.completed',
  payment_window_ended: 'coachBooking.errors.windowEnded',
  payment_retry_required: 'coachBooking.errors.retryRequired',
  payment_in_progress: 'coachBooking.errors.inProgress',
  invalid_slot: 'coachBooking.errors.invalidSlot',
  fee_not_set: 'coachBooking.errors.feeNotSet',
};

const isKnown = (code: string | undefined): code is BookingErrorCode =>
  code !== undefined && Object.hasOwn(TEXTS, code);

/** Why a session couldn't be booked or moved, in the member's language where there are words for it. */
export const bookingErrorMessage = (error: unknown, translate: typeof Translate, fallback: string) => {
  const code = extractErrorCode(error);
  return isKnown(code) ? translate(TEXTS[code]) : extractErrorMessage(error, fallback);
};
