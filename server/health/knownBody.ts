import type { Db } from '../store/database';
import { mayUseHealth } from './healthConsent';

type KnownBody = { heightCm: number | null; weightKg: number | null };

/** What advice may rest on. The weight logged last counts, else the one told at the start. */
export const knownBody = (db: Db, memberId: string): KnownBody => {
  if (!mayUseHealth(db, memberId)) return { heightCm: null, weightKg: null };
  const told = db.assessments.find({ memberId });
  return {
    heightCm: told?.heightCm ?? null,
    weightKg: db.measurements.latestWeight(memberId)?.weightKg ?? told?.weightKg ?? null,
  };
};
