import { memberCalendar } from '../frame/memberCalendar';
import type { Member } from '../store/accounts';
import type { Db } from '../store/database';

export type WeighIn = {
  weightKg: number;
  at: string;
  date: string;
  deviceName: string | null;
  /** Told at the start: what the member weighs until they are weighed, and nothing to hold a scale against. */
  isTold?: true;
};

const toldAtStart = (db: Db, member: Member): WeighIn | undefined => {
  const weightKg = db.assessments.find({ memberId: member.id })?.weightKg;
  const at = member.onboardingCompletedAt ?? member.createdAt;
  return weightKg
    ? { weightKg, at, date: memberCalendar(member).dateAt(at), deviceName: null, isTold: true }
    : undefined;
};

/** What the member weighed day by day, oldest first. What was typed last holds on its date, on others the scale. */
export const weighIns = (db: Db, member: Member): WeighIn[] => {
  const { dateAt, noonOf } = memberCalendar(member);
  const typed = new Map<string, WeighIn>();
  for (const { weightKg, loggedAt: at } of db.measurements.weighIns(member.id)) {
    const date = dateAt(at);
    typed.set(date, { weightKg, at, date, deviceName: null });
  }
  const known = new Set(typed.keys());
  const measured = db.weightsOnScale(member.id).flatMap((reading): WeighIn[] => {
    const { date } = reading;
    if (known.has(date)) return [];
    known.add(date);
    return [{ ...reading, at: noonOf(date) }];
  });
  return [...measured.reverse(), ...typed.values()].sort((one, other) =>
    one.date === other.date ? 0 : one.date < other.date ? -1 : 1,
  );
};

/** The last of them, without reading the others; after a scale's, also what was told at the start. */
export const latestWeighIn = (db: Db, member: Member): WeighIn | undefined => {
  const { dateAt, noonOf } = memberCalendar(member);
  const typed = db.measurements.latestWeight(member.id);
  const typedOn = typed ? dateAt(typed.loggedAt) : '';
  const onScale = db.latestOnScale(member.id);
  if (typed && (!onScale || onScale.date <= typedOn)) {
    return { weightKg: typed.weightKg, at: typed.loggedAt, date: typedOn, deviceName: null };
  }
  const told = onScale && toldAtStart(db, member);
  return told && told.date > onScale.date ? told : onScale && { ...onScale, at: noonOf(onScale.date) };
};

export const currentWeight = (db: Db, member: Member): number | null =>
  (latestWeighIn(db, member) ?? toldAtStart(db, member))?.weightKg ?? null;
