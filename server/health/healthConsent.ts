import type { Db } from '../store/database';

/**
 * What the member has said about the use of their health data. Whoever never chose has told nothing that needs a consent;
 * whoever took it back was told that advice from health data stops.
 */
export const healthConsent = (db: Db, memberId: string): 'given' | 'withdrawn' | 'never chosen' => {
  const consent = db.consents.find({ memberId, type: 'health_data_processing' });
  if (!consent) return 'never chosen';
  return consent.granted ? 'given' : 'withdrawn';
};

/**
 * Whether advice and insights may rest on the member's health: on what they told, wrote down or measured. Without it the
 * member still sees their own entries.
 */
export const mayUseHealth = (db: Db, memberId: string) => healthConsent(db, memberId) !== 'withdrawn';

/**
 * Tells a member that something is missing because they withdrew their consent. Otherwise they would be asked to enter more, to
 * no avail.
 */
export const sinceWithdrawn = (whatFollows: string) =>
  `You withdrew your consent to the use of your health data, so ${whatFollows}. You can give it again at any time.`;
