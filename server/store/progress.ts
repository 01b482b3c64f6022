import type { CheckIn } from '../../src/api/progress/checkIns';
import type { ProgressPhoto } from '../../src/api/progress/progressPhotos';
import type { Sql } from './sql';

type OfMember = { memberId: string };

/** `beganOn` is the day, or the Monday of the week. */
export type StoredCheckIn = OfMember & CheckIn & { beganOn: string };

export const progressTables = (sql: Sql) => ({
  checkIns: {
    ...sql.table<StoredCheckIn>('check_ins'),
    newestFirst: sql.all<CheckIn>(`
      SELECT id, period, energy, soreness, adherence, note, created_at FROM check_ins
      WHERE member_id = ? ORDER BY created_at DESC, rowid DESC LIMIT ?`),
    /** Of a day each, from the first date to the second. */
    daily: sql.all<Pick<CheckIn, 'energy' | 'soreness'>>(`
      SELECT energy, soreness FROM check_ins
      WHERE member_id = ? AND period = 'daily' AND began_on >= ? AND began_on <= ?`),
  },
  progressPhotos: {
    ...sql.table<OfMember & ProgressPhoto>('progress_photos'),
    /** Without the pictures. */
    newestFirst: sql.all<Omit<ProgressPhoto, 'imageData'>>(
      'SELECT id, taken_at FROM progress_photos WHERE member_id = ? ORDER BY taken_at DESC, rowid DESC',
    ),
  },
});
