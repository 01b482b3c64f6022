import { deleteAccount, fetchDeletionOutcome } from '../api/account';
import { isRefusal } from '../api/http/errors';
import { newId } from '../lib/newId';
import { keyValueStore } from '../platform/keyValueStore';

const PREFIX = 'quvera.deletion.';

const ignore = () => undefined;

/**
 * What only the phone holds of a member, such as a private diary, goes with the account and never without it. But the
 * answer to a deletion can be lost, the session can end for another reason, and the app can stop before all is erased.
 * So each deletion stays noted until the server has said what became of it, and nothing is left.
 */
export const createAccountDeletion = (erase: (memberId: string) => Promise<boolean>) => {
  /** Members whose accounts are known to be gone. */
  const gone = new Set<string>();
  let last: Promise<unknown> = Promise.resolve();

  const note = (deletionId: string, outcome: 'asked' | 'deleted', memberId: string) =>
    keyValueStore.set(PREFIX + deletionId, `${outcome} ${memberId}`).catch(ignore);
  const forget = (deletionId: string) => keyValueStore.remove(PREFIX + deletionId).catch(ignore);

  const finish = async (deletionId: string, memberId: string) => {
    gone.add(memberId);
    await note(deletionId, 'deleted', memberId);
    if (await erase(memberId)) await forget(deletionId);
  };

  const settleOne = async (deletionId: string) => {
    const [outcome, memberId] = ((await keyValueStore.get(PREFIX + deletionId)) ?? '').split(' ');
    if (!memberId) return;
    const isDeleted = outcome === 'deleted' || (await fetchDeletionOutcome(deletionId));
    if (isDeleted === true) await finish(deletionId, memberId);
    if (isDeleted === false) await forget(deletionId);
  };

  /** One at a time: the sign-out at the end of an erasure asks for the next. */
  const inTurn = (work: () => Promise<void>): Promise<void> => {
    const done = last.then(work).catch(ignore);
    last = done;
    return done;
  };

  /** What the server doesn't answer stays noted. */
  const settle = () =>
    inTurn(async () => {
      const noted = (await keyValueStore.keys()).filter((key) => key.startsWith(PREFIX));
      for (const key of noted) await settleOne(key.slice(PREFIX.length)).catch(ignore);
    });

  return {
    settle,
    /** Fails unless the account is gone. */
    carryOut: async (memberId: string, data: { password: string }): Promise<void> => {
      const deletionId = newId();
      await note(deletionId, 'asked', memberId);
      try {
        await deleteAccount(data, deletionId);
      } catch (failure) {
        if (isRefusal(failure)) await forget(deletionId);
        // An earlier one may have done it, with only its answer lost.
        await settle();
        if (!gone.has(memberId)) throw failure;
        return;
      }
      await inTurn(() => finish(deletionId, memberId));
    },
  };
};
