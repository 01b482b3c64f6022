import { deleteAccount, fetchDeletedMembers } from '../api/account/account';
import { extractErrorStatus, isRefusal } from '../api/http/errors';
import { createSerialQueue } from '../lib/createSerialQueue';
import { secureStore } from '../platform/secureStore';

const KEY = 'quvera.membersOfPhone';
/** A value of the vault holds some more. */
const MOST_MEMBERS = 30;

/** Their account is there as far as anybody knows, or may be gone, or is. */
type Standing = 'there' | 'doubtful' | 'gone';

const ignore = () => undefined;

const read = async (): Promise<[memberId: string, Standing][]> =>
  Object.entries<Standing>(JSON.parse((await secureStore.get(KEY)) ?? '{}'));

/**
 * What only the phone holds of a member, such as a private diary, outlasts a sign-out. It goes with the account, and never
 * without it: a lost answer or a session that has ended doesn't prove that the account is gone, only the server's word
 * does. So the phone remembers whose data it may hold until that word has come and nothing is left.
 */
export const createAccountDeletion = (erase: (memberId: string) => Promise<boolean>) => {
  const gone = new Set<string>();
  const queue = createSerialQueue();

  /** One at a time: the sign-out at the end of an erasure asks for the next. */
  const enqueue = (work: () => Promise<void>): Promise<void> => queue(work).catch(ignore);

  const note = async (memberId: string, standing: Standing | null) => {
    const members = await read();
    if (members.some(([id, known]) => id === memberId && known === standing)) return;
    const others = members.filter(([id]) => id !== memberId);
    const known = standing ? [...others, [memberId, standing]] : others;
    await secureStore.set(KEY, JSON.stringify(Object.fromEntries(known.slice(-MOST_MEMBERS))));
  };

  const finish = async (memberId: string) => {
    gone.add(memberId);
    // A vault that is busy must not keep the rest from being erased.
    await note(memberId, 'gone').catch(ignore);
    if (await erase(memberId)) await note(memberId, null);
  };

  /** Without an answer everything stays. */
  const ask = (isAsked: (memberId: string, standing: Standing) => boolean) =>
    enqueue(async () => {
      const members = await read();
      const asked = members
        .filter(([id, standing]) => standing !== 'gone' && isAsked(id, standing))
        .map(([id]) => id);
      const deleted = asked.length ? await fetchDeletedMembers(asked).catch(ignore) : [];
      for (const [id, standing] of members) {
        if (standing === 'gone' || deleted?.includes(id)) await finish(id);
        else if (standing === 'doubtful' && deleted) await note(id, 'there');
      }
    });

  /** Asks about those in doubt. */
  const settle = () => ask((_, standing) => standing === 'doubtful');

  return {
    settle,
    /** Asks about all who have left the phone, for accounts that were deleted since. */
    settleOthers: (signedIn?: string) => ask((id, standing) => standing === 'doubtful' || id !== signedIn),
    /** The server has just known the member. */
    remember: (memberId: string) => enqueue(() => note(memberId, 'there')),
    /** The server has refused the member's session, perhaps since the account is gone. */
    doubt: (memberId: string) => enqueue(() => note(memberId, 'doubtful')),
    /** Fails unless the account is gone. */
    carryOut: async (memberId: string, data: { password: string }): Promise<void> => {
      await enqueue(() => note(memberId, 'doubtful'));
      try {
        await deleteAccount(data);
      } catch (failure) {
        const isKnown = isRefusal(failure) && extractErrorStatus(failure) !== 401;
        if (isKnown) await enqueue(() => note(memberId, 'there'));
        // Only the answer may have been lost, to this one or an earlier one.
        else await settle();
        if (!gone.has(memberId)) throw failure;
        return;
      }
      await enqueue(() => finish(memberId));
    },
  };
};
