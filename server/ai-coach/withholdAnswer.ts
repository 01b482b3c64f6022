import type { Db } from '../store/database';

/** As after a review: it keeps its place in the latest conversation, and nothing of what it said. */
export const withholdAnswer = (db: Db, memberId: string) => {
  const answer = db.aiMessages.list({ memberId }).findLast(({ role }) => role === 'assistant');
  if (!answer) return;
  const content = 'This answer was withdrawn after a review.';
  db.aiMessages.update({ memberId, id: answer.id }, { hidden: true, content, sources: [] });
};
