import { addDays, weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS, type Weekday } from '../../../src/lib/dates/weekdays';
import type { Tools } from '../../frame/area';
import { traineeOf } from '../workout/trainee';
import type { CourseDay, ProgramCourse } from './programCourse';

/** The weekdays on which a member's plans have had workouts: what was a day of rest stays one under another plan. */
export const plannedDays = ({ db, member, today }: Pick<Tools, 'db' | 'member' | 'today'>) => {
  const memberId = member().id;
  const date = today(member());

  /** Where the plan has no weekdays, the member's own are what Today goes by. */
  const weekdaysOf = (days: CourseDay[]): Weekday[] | null => {
    const planned = days.flatMap(({ kind, weekday }) => (kind === 'workout' && weekday ? [weekday] : []));
    const { preferredDays } = traineeOf(db, memberId, date);
    return [planned, preferredDays].find(({ length }) => length > 0) ?? null;
  };

  return {
    /** Of a plan that has just begun, or has other days. Today still goes by what was planned this morning. */
    note: ({ days, nextDays, weekBegan }: ProgramCourse) => {
      const tomorrow = addDays(date, 1);
      const since = new Map([[tomorrow, weekdaysOf(days)]]);
      if (nextDays.length) since.set(addDays(weekBegan, WEEKDAY_KEYS.length), weekdaysOf(nextDays));
      db.plannedDays.removeFrom(memberId, tomorrow);
      const isFirst = !db.plannedDays.find({ memberId });
      for (const [begins, trainingDays] of since) {
        db.plannedDays.insert({
          memberId,
          since: isFirst && begins === tomorrow ? '' : begins,
          trainingDays,
        });
      }
    },

    restsOn: () => {
      const periods = db.plannedDays
        .list({ memberId })
        .toSorted((one, other) => one.since.localeCompare(other.since));
      return (day: string) => {
        const trainingDays = periods.findLast(({ since }) => since <= day)?.trainingDays;
        return trainingDays != null && !trainingDays.includes(WEEKDAY_KEYS[weekdayIndex(day)]!);
      };
    },
  };
};
