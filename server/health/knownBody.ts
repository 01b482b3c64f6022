import type { Db } from '../store/database';
import { currentWeight } from './bodyWeight';
import { mayUseHealth } from './healthConsent';

export type KnownBody = { heightCm: number | null; weightKg: number | null };

/** What advice may rest on. */
export const knownBody = (db: Db, memberId: string): KnownBody => {
  if (!mayUseHealth(db, memberId)) return { heightCm: null, weightKg: null };
  return {
    heightCm: db.assessments.find({ memberId })?.heightCm ?? null,
    weightKg: currentWeight(db, db.members.find({ id: memberId })!),
  };
};
