import type { AiAnswerReport, AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { Sql } from './sql';

type OfMember = { memberId: string };

/** Why advice for everybody may not be for somebody. A sickness passes, an illness stays. */
export type Told = {
  what: 'pregnancy' | 'child' | 'Diabetes' | 'illness' | 'sickness' | 'allergy' | 'injury';
  /** Which allergens, parts of the body or conditions, as the profile calls them. */
  which?: string[];
  isOfAnother?: boolean;
  /** They don't have it, whatever was understood before. */
  isDenied?: boolean;
};

/** An answer keeps what was told in the message before it. */
export type StoredAiMessage = Required<AiCoachMessage> & OfMember & { told: Told[] };

export const aiCoachTables = (sql: Sql) => ({
  aiMessages: {
    ...sql.table<StoredAiMessage>('ai_messages'),
    /** Of the conversation's end, the newest first. */
    latest: sql.all<StoredAiMessage>(
      'SELECT * FROM ai_messages WHERE member_id = ? ORDER BY rowid DESC LIMIT ?',
    ),
    /** All that was ever told in the conversation, each with when it was told last. */
    telling: sql.all<Pick<StoredAiMessage, 'told' | 'createdAt'>>(`
      SELECT told, max(created_at) AS created_at FROM ai_messages
      WHERE member_id = ? AND told <> '[]' GROUP BY told`),
  },
  aiUsage: sql.table<OfMember & { date: string; used: number }>('ai_usage'),
  aiReports: sql.table<
    OfMember & {
      id: string;
      messageId: string | null;
      reason: AiAnswerReport['reason'];
      note: string | null;
      createdAt: string;
    }
  >('ai_reports'),
});
