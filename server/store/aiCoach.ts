import type { AiAnswerReport, AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { Sql } from './sql';

type OfMember = { memberId: string };

export type StoredAiMessage = Required<AiCoachMessage> & OfMember;

export const aiCoachTables = (sql: Sql) => ({
  aiMessages: {
    ...sql.table<StoredAiMessage>('ai_messages'),
    /** Of the conversation's end, the newest first. */
    latest: sql.all<StoredAiMessage>(
      'SELECT * FROM ai_messages WHERE member_id = ? ORDER BY rowid DESC LIMIT ?',
    ),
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
