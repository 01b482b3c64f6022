import { catchUpCoaching } from '../coaching/catchUpCoaching';
import type { Services } from '../frame/services';
import { catchUpTickets } from '../help/tickets/catchUpTickets';
import { reviewWeek } from './weekInReview';

/** What others did while nobody asked becomes a notice when the inbox is next opened: a timer would miss restarts. */
const SUBJECTS: ((services: Services, memberId: string) => void)[] = [
  reviewWeek,
  catchUpCoaching,
  catchUpTickets,
];

export const catchUp = (services: Services, memberId: string) => {
  for (const subject of SUBJECTS) subject(services, memberId);
};
