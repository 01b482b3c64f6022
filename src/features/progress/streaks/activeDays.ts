import type { ProgressStreaks } from '../../../api/progress/progress';
import { addDays, mondayOf } from '../../../lib/dates/calendarDates';
import type { ColorRoles } from '../../../ui/theme/theme';

/** On how many kinds of things the member has logged something, by date. */
export const countByDate = ({
  categories,
}: Pick<ProgressStreaks, 'categories'>): ReadonlyMap<string, number> => {
  const counts = new Map<string, number>();
  for (const date of categories.flatMap(({ activeDates }) => activeDates)) {
    const day = date.slice(0, 10);
    counts.set(day, (counts.get(day) ?? 0) + 1);
  }
  return counts;
};

export const HISTORY_WEEKS = 20;

/** The dates of the weeks up to the present one, from Monday to Sunday; null for those to come. */
export const historyWeeks = (today: string) => {
  const monday = mondayOf(today);
  return Array.from({ length: HISTORY_WEEKS }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => {
      const date = addDays(monday, 7 * (week - HISTORY_WEEKS + 1) + day);
      return date > today ? null : date;
    }),
  );
};

export const heatColor = (count: number, colors: Pick<ColorRoles, 'surfaceRaised' | 'success'>) => {
  if (count === 0) return colors.surfaceRaised;
  if (count === 1) return 'rgba(52,211,153,0.35)';
  return count === 2 ? 'rgba(52,211,153,0.6)' : colors.success;
};

/** Of a number on such a colour, so that it can be read in light and dark. */
export const numberColor = (count: number, colors: Pick<ColorRoles, 'textPrimary' | 'textSecondary'>) => {
  if (count > 1) return '#000000';
  return count === 1 ? colors.textPrimary : colors.textSecondary;
};
