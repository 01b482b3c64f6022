import type { Clock } from './clock';
import { Failure } from './failures';

/** Counts what each member sends in a day: without an end to it, one of them could fill the disk for all. */
export const createDailyBytes = ({ worldTime }: Clock, most: number) => {
  const sent = new Map<string, number>();
  let day = '';
  return {
    add: (memberId: string, bytes: number) => {
      const today = worldTime().toISOString().slice(0, 10);
      if (today !== day) sent.clear();
      day = today;
      const sum = (sent.get(memberId) ?? 0) + bytes;
      // What is refused doesn't count, so that there is still room for a set after a clip that was too much.
      if (sum > most) {
        throw new Failure(
          429,
          'too_much_today',
          "That's more than we can take in a day. Try again tomorrow.",
        );
      }
      sent.set(memberId, sum);
    },
  };
};
