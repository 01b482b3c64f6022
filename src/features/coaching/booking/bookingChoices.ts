import type { PaymentStatus } from '../../../api/coaching/payments';
import type { ProfessionalOffering, ProfessionalProfile } from '../../../api/coaching/professionals';
import type { SessionCredit } from '../../../api/coaching/sessionCredits';
import type { TextKey } from '../../../i18n/translate';
import { takesNoRequest } from '../page/takesNoRequest';

type Bookable = Pick<ProfessionalProfile, 'offerings' | 'bookableOfferingIds' | 'bookingBlock'>;

export type BookingView =
  /** Paid, and still without a time. */
  | { kind: 'paid'; paymentId: string }
  /** Paid, and the session is still being booked. */
  | { kind: 'inProgress' }
  | { kind: 'waiting' }
  /** Nobody has been asked yet. */
  | { kind: 'ask' }
  | { kind: 'unavailable' }
  /** Nor can the professional be asked. */
  | { kind: 'noRequest' }
  | { kind: 'form' };

export const bookingView = ({ offerings, bookingBlock }: Bookable, isRebooking: boolean): BookingView => {
  const { reason, paymentId } = bookingBlock ?? {};
  if (takesNoRequest({ bookingBlock })) return { kind: 'noRequest' };
  if (isRebooking) return { kind: 'form' };
  if (reason === 'payment_retry' && paymentId) return { kind: 'paid', paymentId };
  if (reason === 'payment_in_progress') return { kind: 'inProgress' };
  if (reason === 'awaiting_coach') return { kind: 'waiting' };
  if (reason === 'request_needed' && offerings.length) return { kind: 'ask' };
  return { kind: offerings.length && reason !== 'fee_missing' ? 'form' : 'unavailable' };
};

/** What was paid for costs nothing more, and is there also where the professional has changed their services since. */
const paidService = (
  offerings: ProfessionalOffering[],
  { referenceId, offeringLabel, durationMinutes }: PaymentStatus,
): ProfessionalOffering => ({
  id: referenceId,
  label: offeringLabel,
  durationMinutes,
  ...offerings.find(({ id }) => id === referenceId),
  priceCents: 0,
  gstCents: 0,
  totalCents: 0,
});

/** What can be chosen: for a payment that waits for its time, only what was paid for. */
export const listedServices = (
  { offerings, bookableOfferingIds }: Bookable,
  paidFor: PaymentStatus | undefined,
  isRebooking: boolean,
) => {
  if (isRebooking) return paidFor ? [paidService(offerings, paidFor)] : [];
  return bookableOfferingIds ? offerings.filter(({ id }) => bookableOfferingIds.includes(id)) : offerings;
};

/** The only one there is needs no choice. */
export const chosenService = (
  listed: readonly ProfessionalOffering[],
  wish: string | null,
): ProfessionalOffering | undefined =>
  listed.find(({ id }) => id === wish) ?? (listed.length === 1 ? listed[0] : undefined);

/**
 * What a credit has left after paying for a service, in paise: nothing for the one that it came from, which it buys again at
 * the price of then. Negative when it can't pay for it.
 */
export const leftOnCredit = ({ amountCents, source }: SessionCredit, service: ProfessionalOffering) =>
  source.offeringId === service.id ? 0 : amountCents - service.totalCents;

/** Of the credits that can pay for a service, the one that expires first; of several, the one of which least is lost. */
export const offeredCredit = (
  credits: readonly SessionCredit[] | undefined,
  service: ProfessionalOffering | undefined,
): SessionCredit | undefined => {
  if (!service?.priceCents) return undefined;
  return credits
    ?.filter((credit) => leftOnCredit(credit, service) >= 0)
    .sort(
      (one, other) =>
        one.expiresAt.localeCompare(other.expiresAt) ||
        leftOnCredit(one, service) - leftOnCredit(other, service),
    )[0];
};

/** What is still missing, in the order in which it is asked for. */
export const missingChoice = (hasService: boolean, time: string | null): TextKey | null => {
  if (!hasService) return 'coachBooking.pickServiceFirst';
  return time ? null : 'coachBooking.pickTimeFirst';
};
