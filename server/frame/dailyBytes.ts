import type { Clock } from './clock';
import { HttpError } from './httpErrors';

/** Photos and clips are larger. They leave some of the day's room, so that whoever has filled theirs can still train and eat. */
const SMALL_BYTES = 20_000;
const SHARE_OF_LARGE = 0.9;

/** Counts what each member adds in a day: without an end to it, one of them could fill the disk for all. */
export const createDailyBytes = ({ worldTime }: Clock, most: number) => {
  const sent = new Map<string, number>();
  let day = '';
  /** Whether there is room. What is refused doesn't count, so that a set still fits after a clip that was too much. */
  const takes = (memberId: string, bytes: number) => {
    const today = worldTime().toISOString().slice(0, 10);
    if (today !== day) sent.clear();
    day = today;
    const sum = (sent.get(memberId) ?? 0) + bytes;
    if (sum > (bytes > SMALL_BYTES ? most * SHARE_OF_LARGE : most)) return false;
    sent.set(memberId, sum);
    return true;
  };
  return {
    takes,
    add: (memberId: string, bytes: number) => {
      if (takes(memberId, bytes)) return;
      throw new HttpError(
        429,
        'too_much_today',
        "That's more than we can take in a day. Try again tomorrow.",
      );
    },
  };
};

export type DailyBytes = ReturnType<typeof createDailyBytes>;
