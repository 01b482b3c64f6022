import type { Services } from '../frame/services';
import { comingSessions } from './bookings/comingSessions';
import type { Coming } from './happening';
import { comingReplies } from './messages/comingReplies';
import { comingRefunds } from './payments/refunds';
import { comingSettlements } from './payments/settlePayment';
import { comingAnswers } from './requests/comingAnswers';
import { comingMatches } from './requests/matching';

const SUBJECTS: Coming[] = [
  comingAnswers,
  comingMatches,
  comingReplies,
  comingSettlements,
  comingRefunds,
  comingSessions,
];

/** Lets everything happen that has come due since the member last asked, in its order: one thing leads to the next. */
export const catchUpCoaching = (services: Services, memberId: string) => {
  const now = services.clock.now().toISOString();
  const next = () =>
    SUBJECTS.flatMap((coming) => coming(services, memberId))
      .filter(({ at }) => at <= now)
      .sort((one, other) => one.at.localeCompare(other.at))[0];
  for (let due = next(); due; due = next()) services.db.transaction(due.happen);
};
