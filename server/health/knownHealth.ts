import { needsHealthConsent } from '../../src/lib/account/assessmentOptions';
import type { Db } from '../store/database';
import { healthConsent } from './healthConsent';

export type KnownHealth = {
  /** The member didn't tell, or took the consent back. */
  healthIsUnknown: boolean;
  conditions: string[];
  injuries: string[];
};

/** What a workout and a meal must spare. */
export const knownHealth = (db: Db, memberId: string): KnownHealth => {
  const health = db.healthAnswers.find({ memberId });
  const isWithheld =
    health !== undefined &&
    (health.skippedAt !== null || (needsHealthConsent(health) && healthConsent(db, memberId) !== 'given'));
  const { medicalConditions: conditions = [], injuries = [] } = (!isWithheld && health) || {};
  return { healthIsUnknown: isWithheld || conditions.includes('Prefer not to say'), conditions, injuries };
};
