import { memberDays } from '../frame/memberDays';
import type { Member } from '../store/accounts';
import type { Db } from '../store/database';

type Weight = { weightKg: number; date: string; deviceName?: string | null };

/** What the member last weighed: by hand, or by a scale that was heard from later. */
export const latestWeight = (db: Db, member: Member, fromDevice: Weight | undefined): Weight | undefined => {
  const typed = db.measurements.latestWeight(member.id);
  if (!typed) return fromDevice;
  const date = memberDays(member).dateAt(typed.loggedAt);
  return fromDevice && fromDevice.date > date ? fromDevice : { weightKg: typed.weightKg, date };
};
