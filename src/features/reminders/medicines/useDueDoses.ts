import { useQuery } from '@tanstack/react-query';
import { useReducer } from 'react';
import { dueMedicationsQuery } from '../../../api/reminders/medications';
import { clock } from '../../../platform/clock';
import { useRunAt } from '../../../ui/time/useRunAt';
import { nextChange, standingAt } from './standingAt';

/** A day's doses, also as they change by themselves while the page stays open or nothing can be asked for. */
export const useDueDoses = (date: string) => {
  const now = clock.now();
  const query = useQuery({
    ...dueMedicationsQuery(date),
    select: ({ items }) => ({ items: items.map((dose) => standingAt(dose, now)) }),
  });
  const { data, refetch } = query;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useRunAt(data && nextChange(data.items, now), () => {
    redraw();
    void refetch({ cancelRefetch: false });
  });
  return query;
};
