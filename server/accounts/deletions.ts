import { Failure } from '../frame/failures';
import { hashToken } from '../frame/vault';
import type { Db } from '../store/database';

/** Deletions of accounts, by the number that the phone gave to each. */
export const createDeletions = ({ deletionOutcomes, transaction }: Db) => ({
  /** Belongs into the transaction that deletes the account. */
  carryOut: (deletionId: string) => {
    const hash = hashToken(deletionId);
    if (deletionOutcomes.find({ hash })) {
      throw new Failure(409, 'deletion_given_up', 'Your account was not deleted. Please try again.');
    }
    deletionOutcomes.insert({ hash, deleted: true });
  },

  /**
   * Whether the account is gone. The phone keeps or erases the member's data by this answer, so a deletion that comes
   * later than the question isn't carried out any more.
   */
  outcomeOf: (deletionId: string): boolean =>
    transaction(() => {
      const hash = hashToken(deletionId);
      const known = deletionOutcomes.find({ hash });
      if (!known) deletionOutcomes.insert({ hash, deleted: false });
      return known?.deleted ?? false;
    }),
});
