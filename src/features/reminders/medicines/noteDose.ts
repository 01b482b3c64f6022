import type { QueryClient } from '@tanstack/react-query';
import { type DueDose, dueMedicationsQuery } from '../../../api/reminders/medications';

/** How the server has a dose by now. Pages and alerts go by it, also where the network goes before the day is read anew. */
export const noteDose = (
  cache: QueryClient,
  { medicationId, scheduledFor }: DueDose,
  entry: Pick<DueDose, 'status' | 'loggedAt' | 'snoozedUntil'>,
) => {
  const isIt = (dose: DueDose) => dose.medicationId === medicationId && dose.scheduledFor === scheduledFor;
  cache.setQueryData(
    dueMedicationsQuery(scheduledFor.slice(0, 10)).queryKey,
    (due) => due && { items: due.items.map((dose) => (isIt(dose) ? { ...dose, ...entry } : dose)) },
  );
};
