import { addDays, weekdayIndex } from '../../../src/lib/dates/calendarDates';
import { WEEKDAY_KEYS, type Weekday } from '../../../src/lib/dates/weekdays';
import type { Tools } from '../../frame/area';
import { traineeOf } from '../workout/trainee';
import { followedPrograms } from './followedPrograms';
import type { CourseDay } from './programCourse';

/**
 * Notes on which weekdays the member's plan wants a workout from now on: after each change of the plan, and after each
 * workout, since a day whose workout is done is a day off. A later plan can't make a missed day of it.
 */
export const notePlannedDays = (tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>) => {
  const { db, member, today } = tools;
  const { id: memberId } = member();
  const date = today(member());
  const course = followedPrograms(tools).ofPlan()?.course;
  if (!course) return;
  const { days, nextDays, weekBegan, finishedAt } = course;
  const { preferredDays } = traineeOf(db, memberId, date);

  const weekdaysOf = (week: CourseDay[]): Weekday[] | null => {
    // Without weekdays of its own, Today goes by those of the member.
    if (!week.some(({ weekday }) => weekday)) return preferredDays.length ? preferredDays : null;
    // Whoever has finished trains on as before, or the streak would never end.
    const open = week.filter(({ kind, doneAt }) => kind === 'workout' && (!doneAt || finishedAt));
    return open.flatMap(({ weekday }) => weekday ?? []);
  };

  const open = weekdaysOf(days);
  // What was a day of rest this morning stays one.
  const begins = open?.includes(WEEKDAY_KEYS[weekdayIndex(date)]!) === false ? date : addDays(date, 1);
  const since = new Map([[begins, open]]);
  if (nextDays.length) since.set(addDays(weekBegan, WEEKDAY_KEYS.length), weekdaysOf(nextDays));
  db.plannedDays.removeFrom(memberId, begins);
  const isFirst = !db.plannedDays.find({ memberId });
  for (const [day, trainingDays] of since) {
    db.plannedDays.insert({ memberId, since: isFirst && day === begins ? '' : day, trainingDays });
  }
};

/** Whether a day was one of rest, by the plan that the member had at the time; the first also speaks of all days before. */
export const plannedRest = ({ db, member }: Pick<Tools, 'db' | 'member'>) => {
  const periods = db.plannedDays
    .list({ memberId: member().id })
    .toSorted((one, other) => one.since.localeCompare(other.since));
  return (date: string) => {
    const trainingDays = periods.findLast(({ since }) => since <= date)?.trainingDays;
    return trainingDays != null && !trainingDays.includes(WEEKDAY_KEYS[weekdayIndex(date)]!);
  };
};
