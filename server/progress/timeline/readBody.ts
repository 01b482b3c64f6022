import { roundToTenths } from '../../../src/lib/roundToTenths';
import { memberCalendar } from '../../frame/memberCalendar';
import { withoutNulls } from '../../frame/withoutNulls';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import type { Taped, WeighIn } from './bodyChanges';
import type { Reading } from './readHealth';

const oldestFirst = <Dated extends { date: string }>(entries: Map<string, Dated>) =>
  [...entries.values()].sort((one, other) => one.date.localeCompare(other.date));

/**
 * What the member weighed and measured on each date. What was typed holds there, the last of several: that is how
 * somebody corrects a slip. On other dates the scale counts.
 */
export const readBody = (db: Db, member: Member, scale: readonly Reading[]) => {
  const { dateAt, noonOf } = memberCalendar(member);
  const weighIns = new Map<string, WeighIn>();
  const tapings = new Map<string, Taped>();
  for (const { date, value, deviceName } of scale) {
    weighIns.set(date, { date, at: noonOf(date), weightKg: roundToTenths(value), source: deviceName ?? '' });
  }
  for (const { id, memberId, loggedAt: at, ...values } of db.measurements.newestFirst(member.id).reverse()) {
    const date = dateAt(at);
    const { weightKg, bodyFatPercent, ...taped } = withoutNulls(values);
    if (weightKg) weighIns.set(date, { date, at, weightKg: roundToTenths(weightKg), source: 'Typed in' });
    if (Object.keys(taped).length) tapings.set(date, { ...tapings.get(date), ...taped, date, at });
  }
  return { weighIns: oldestFirst(weighIns), tapings: oldestFirst(tapings) };
};
