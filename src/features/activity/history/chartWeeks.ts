import type { ActivitySummary } from '../../../api/activity/activities';

/** "4/3" for the week that begins on the fourth of March. */
export const weekLabel = (weekStart: string): string => {
  const date = new Date(`${weekStart}T00:00:00Z`);
  return `${date.getUTCDate()}/${date.getUTCMonth() + 1}`;
};

export const chartWeeks = (weeks: ActivitySummary['weeks']) =>
  weeks.map(({ weekStart, distanceMeters }) => ({
    label: weekLabel(weekStart),
    value: Math.round(distanceMeters / 100) / 10,
  }));
