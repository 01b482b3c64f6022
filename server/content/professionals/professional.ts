import type { CoachBooking } from '../../../src/api/coaching/bookings';
import type { OfferingServiceType, ProfessionalProfile } from '../../../src/api/coaching/professionals';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { MANNERS } from './manners';

export type Offering = {
  id: string;
  label: string | null;
  serviceType: OfferingServiceType;
  durationMinutes: number;
  mode: NonNullable<CoachBooking['sessionMode']>;
  /** In paise, before tax; 0 for a free session. */
  priceCents: number;
};

/** From and to, in whole hours of India's clock. */
export type Hours = [from: number, to: number];

export type Professional = Pick<
  ProfessionalProfile,
  | 'id'
  | 'publicId'
  | 'fullName'
  | 'languages'
  | 'verifiedServices'
  | 'specializationTags'
  | 'yearsExperience'
  | 'certifications'
  | 'joinedAt'
> & {
  gender: 'female' | 'male';
  level: string | null;
  about: string;
  manner: keyof typeof MANNERS;
  /** For those who meet in person. */
  studio?: string;
  /** Invented like the rest; clients and sessions of this server are added. */
  otherClients: number;
  mostClients: number;
  otherSessions: number;
  hours: Partial<Record<Weekday, Hours[]>>;
  /** Days whose times are all taken by clients from elsewhere. */
  fullOn: Weekday[];
  offerings: Offering[];
};
