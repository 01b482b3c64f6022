import type { Sql } from './sql';

/** The dates on which a member has logged something, by an offset of UTC minus local time. */
export const loggedDates = (sql: Sql, table: string) =>
  sql.all<{ date: string }>(
    `SELECT DISTINCT date(logged_at, -? || ' minutes') AS date FROM ${table} WHERE member_id = ?`,
  );
