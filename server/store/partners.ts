import type { Sql } from './sql';

export type StoredSubmission = {
  id: string;
  memberId: string;
  exerciseId: string | null;
  createdAt: string;
  reviewedAt: string | null;
  coachNote: string | null;
};

/** Clips for a coach, and the gyms that a member belongs to. */
export const partnerTables = (sql: Sql) => ({
  formSubmissions: {
    ...sql.table<StoredSubmission & { video: string }>('form_submissions'),
    /** Without the clips. */
    newestFirst: sql.all<StoredSubmission>(`
      SELECT id, member_id, exercise_id, created_at, reviewed_at, coach_note FROM form_submissions
      WHERE member_id = ? ORDER BY created_at DESC, rowid DESC`),
    /** The same clip, if no coach has looked at it yet. Its size comes first: all others needn't be read. */
    waiting: sql.first<StoredSubmission>(`
      SELECT id, member_id, exercise_id, created_at, reviewed_at, coach_note FROM form_submissions
      WHERE member_id = ? AND reviewed_at IS NULL AND octet_length(video) = ? AND video = ?`),
  },
  partnerLinks: sql.table<{ memberId: string; code: string; linkedAt: string }>('partner_links'),
});
