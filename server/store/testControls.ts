import type { Sql } from './sql';

/** What happens to a set that a member logs: stored without an answer, or not stored at all. */
export type SetTrouble = 'set cut off' | 'set held back' | 'set refused';
/** What becomes of the next payment for a session. */
export type BookingTrouble = 'booking fails' | 'booking comes later' | 'booking hangs';

export const testControlTables = (sql: Sql) => ({
  forcedFailures: sql.table<{ memberId: string; name: 'plan' | SetTrouble | BookingTrouble }>(
    'forced_failures',
  ),
});
