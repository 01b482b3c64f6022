import { useQuery } from '@tanstack/react-query';
import { useEffect, useReducer } from 'react';
import { type DueDose, dueMedicationsQuery } from '../../../api/reminders/medications';
import { clock } from '../../../platform/clock';

const MINUTES_TO_TAKE_IT = 120;
/** The server's clock may be a little behind. */
const A_MOMENT_MS = 1000;
/** Or more than that: then it still says "snoozed" of a dose that has rung again. */
const ASK_AGAIN_MS = 10_000;

/** When one of the doses next falls due, is missed or comes back from a snooze; null when nothing more happens. */
export const nextChange = (doses: readonly DueDose[], now: Date): Date | null => {
  const moments = doses.flatMap(({ status, scheduledFor, snoozedUntil }) => {
    if (status === 'snoozed') {
      const comesBack = Date.parse(snoozedUntil ?? '');
      return comesBack > now.getTime() ? comesBack : now.getTime() + ASK_AGAIN_MS;
    }
    const due = Date.parse(scheduledFor);
    return status === 'pending' ? [due, due + MINUTES_TO_TAKE_IT * 60_000] : [];
  });
  const ahead = moments.filter((moment) => moment > now.getTime());
  return ahead.length ? new Date(Math.min(...ahead)) : null;
};

/** A day's doses, also as they change by themselves while the page stays open. */
export const useDueDoses = (date: string) => {
  const query = useQuery(dueMedicationsQuery(date));
  const { data, refetch } = query;
  const [round, redraw] = useReducer((count: number) => count + 1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each change comes the next one
  useEffect(() => {
    const now = clock.now();
    const next = data && nextChange(data.items, now);
    if (!next) return;
    const timer = setTimeout(
      () => {
        redraw();
        void refetch();
      },
      next.getTime() - now.getTime() + A_MOMENT_MS,
    );
    return () => clearTimeout(timer);
  }, [data, refetch, round]);
  return query;
};
