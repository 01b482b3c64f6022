import { diffDays } from '../dates/calendarDates';

type Plan<Item> = { status: string; createdAt: string; durationDays: number; items: readonly Item[] };

/**
 * What a meal plan has for a date. Its first day is the calendar day on which it was made, whatever the hour, and after its
 * last day it has nothing more.
 */
export const plannedMealsOn = <Item extends { dayNumber: number }>(
  { status, createdAt, durationDays, items }: Plan<Item>,
  date: string,
  dateOf: (moment: string) => string,
): Item[] => {
  const day = diffDays(date, dateOf(createdAt)) + 1;
  if (status !== 'generated' || day > durationDays) return [];
  return items.filter(({ dayNumber }) => dayNumber === day);
};
