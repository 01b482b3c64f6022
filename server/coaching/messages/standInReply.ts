import type { Professional } from '../../content/professionals/professional';
import { minutesAfter } from '../../frame/clock';
import type { Db } from '../../store/database';
import { seenBy } from '../requests/access';

const A_WEEK = 7 * 24 * 60;

/** What a demo professional answers, whatever they are asked: who they are, and what they see of the member. */
export const standInReply = (db: Db, memberId: string, { id, verifiedServices }: Professional, at: Date) => {
  const seen = seenBy(db, memberId, id);
  const [since, until] = [minutesAfter(at, -A_WEEK).toISOString(), at.toISOString()];
  const workouts = db.workoutSessions
    .completedSince(memberId, since)
    .filter(({ completedAt }) => completedAt <= until);
  const facts = [
    seen?.workouts &&
      verifiedServices.includes('fitness') &&
      `workouts (${workouts.length} in the last 7 days)`,
    seen?.foodLogs &&
      verifiedServices.includes('nutrition') &&
      `meals (${db.mealLogs.between(memberId, since, until).length} in the last 7 days)`,
  ].filter(Boolean);
  return [
    "This is an automatic reply: I'm a demo professional, so nobody reads your messages.",
    facts.length ? `I can see your ${facts.join(' and your ')}.` : "I can't see any of your data.",
    'For anything about your health, please ask a doctor.',
  ].join(' ');
};
