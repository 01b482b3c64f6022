import { catchUpCoaching } from '../coaching/catchUpCoaching';
import type { Tools } from '../frame/area';
import { catchUpTickets } from '../help/tickets/catchUpTickets';
import { endForgottenSessions } from '../training/sessions/endSession';
import { reviewWeek } from './weekInReview';

/** What others did while nobody asked becomes a notice when the inbox is next opened: a timer would miss restarts. */
const SUBJECTS: ((tools: Tools, memberId: string) => void)[] = [
  endForgottenSessions,
  reviewWeek,
  catchUpCoaching,
  catchUpTickets,
];

export const catchUp = (tools: Tools, memberId: string) => {
  for (const subject of SUBJECTS) subject(tools, memberId);
};
