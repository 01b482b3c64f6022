import { memberDays } from '../frame/memberDays';
import type { Member } from '../store/accounts';
import type { Db } from '../store/database';

type WeighIn = { weightKg: number; date: string; deviceName: string | null };

/** By hand, or by a scale that was heard from on a later day. */
export const latestWeighIn = (db: Db, member: Member): WeighIn | undefined => {
  const typed = db.measurements.latestWeight(member.id);
  const onScale = db.latestOnScale(member.id);
  if (!typed) return onScale;
  const date = memberDays(member).dateAt(typed.loggedAt);
  return onScale && onScale.date > date ? onScale : { weightKg: typed.weightKg, date, deviceName: null };
};

/** What the member weighs: by the latest weigh-in, or as told at the start where no later one is known. */
export const currentWeight = (db: Db, member: Member): number | null => {
  const weighIn = latestWeighIn(db, member);
  const told = db.assessments.find({ memberId: member.id })?.weightKg ?? null;
  const toldOn = memberDays(member).dateAt(member.onboardingCompletedAt ?? member.createdAt);
  return weighIn && (told === null || weighIn.date >= toldOn) ? weighIn.weightKg : told;
};
