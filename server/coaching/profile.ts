import type { ProfessionalProfile } from '../../src/api/coaching/professionals';
import { addDays } from '../../src/lib/dates/calendarDates';
import { mannerOf } from '../content/professionalList';
import type { Professional } from '../content/professionals/professional';
import { dateAtOffset, INDIA_OFFSET_MINUTES } from '../frame/clock';
import type { Services } from '../frame/services';
import { clientsOf, freePlaces } from './finding/clients';
import { toSummary } from './finding/directory';
import { timesOn } from './finding/freeTimes';
import { priced } from './finding/offerings';
import { bookingRules } from './requests/mayBook';

const DAYS_SHOWN = 7;

/** A professional as one member finds them: what can be booked depends on how far the two have come. */
export const profileFor = (
  { db, clock }: Pick<Services, 'db' | 'clock'>,
  memberId: string,
  professional: Professional,
): ProfessionalProfile => {
  const now = clock.now();
  const today = dateAtOffset(now, INDIA_OFFSET_MINUTES);
  const { refusal, bookableOfferingIds, bookingBlock } = bookingRules(db, memberId, professional);
  return {
    ...toSummary(professional),
    publicId: professional.publicId,
    certifications: professional.certifications.filter(
      ({ validUntil }) => !validUntil || validUntil >= today,
    ),
    acceptingNewClients: freePlaces(db, professional) > 0,
    totalClients: clientsOf(db, professional),
    pastSessions:
      professional.otherSessions + db.coachBookings.heldBy(professional.id, now.toISOString())!.count,
    bio: `${professional.about} Demo professional: ${mannerOf(professional).says}.`,
    joinedAt: professional.joinedAt,
    openTimes: Array.from({ length: DAYS_SHOWN }, (_, day) => {
      const date = addDays(today, day);
      const { slots, closed } = timesOn(db, professional, date, now, memberId);
      return { date, closed, times: slots.filter(({ available }) => available).map(({ time }) => time) };
    }),
    offerings: professional.offerings.filter((offering) => refusal(offering) !== 'fee_not_set').map(priced),
    bookableOfferingIds,
    bookingBlock,
  };
};
