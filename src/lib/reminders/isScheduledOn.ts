type Repeating = {
  /** 0 is Sunday. */
  daysOfWeek: readonly number[];
  startDate?: string | null;
  endDate?: string | null;
  /** A medicine that is taken on one day only has no use for weekdays. */
  repeatMode?: 'once' | 'daily' | 'selected';
};

/** Whether a reminder or a medicine comes on a date: on its weekdays, from its first day to its last. */
export const isScheduledOn = ({ daysOfWeek, startDate, endDate, repeatMode }: Repeating, date: string) => {
  // The server may send a time behind a date.
  const [start, end] = [startDate?.slice(0, 10), endDate?.slice(0, 10)];
  if (repeatMode === 'once') return date === start;
  return (
    (!start || start <= date) && (!end || date <= end) && daysOfWeek.includes(new Date(date).getUTCDay())
  );
};
