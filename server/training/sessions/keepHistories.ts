import type { Db } from '../../store/database';
import { packedHistory } from './packedHistory';

/** Shorter ones are put together as fast as they are found. */
const WORTH_KEEPING = 200_000;
/** Each of them is some megabytes after years of training. */
const MOST_KEPT = 20;

/** Gives members' packed histories, the long ones from memory until something in them changes. */
export const keepHistories = (db: Db, worthKeeping = WORTH_KEEPING) => {
  const kept = new Map<string, ReturnType<typeof packedHistory> & { changes: number }>();
  return (memberId: string) => {
    const changes = db.historyChanges.find({ memberId })?.changes ?? 0;
    const known = kept.get(memberId);
    const { history, isPacked } = known?.changes === changes ? known : packedHistory(db, memberId);
    // Put in anew, so that the first is always the one that was asked for longest ago.
    kept.delete(memberId);
    if (isPacked && history.length >= worthKeeping) kept.set(memberId, { changes, history, isPacked });
    const [oldest] = kept.keys();
    if (oldest && kept.size > MOST_KEPT) kept.delete(oldest);
    return history;
  };
};
