import { localDateString } from '../../../lib/dates/localDate';
import type { LocalNotification, WeeklyTime } from '../../../platform/notifications';
import { inParts, planSchedule, type Reach, type Schedule } from './planSchedule';

/** What the phone is told to show, and when. Its id says what it is for and when: told again, it takes its own place. */
export type Alert = LocalNotification & { when: Date | WeeklyTime };

export const clockText = (hour: number, minute: number) =>
  [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');

/** One alert for each time of a schedule that the phone can keep, made from the time of day, such as 08:00. */
export const alertsFor = (
  name: string,
  schedule: Schedule,
  now: Date,
  contentAt: (time: string) => Omit<LocalNotification, 'id'>,
  reach?: Reach,
) =>
  inParts(schedule, now, reach).flatMap((part): Alert[] => {
    const plan = planSchedule(part, now, part.windowDays);
    if (plan.kind === 'none') return [];
    if (plan.kind === 'dated') {
      return plan.at.map((at) => {
        const time = clockText(at.getHours(), at.getMinutes());
        return { ...contentAt(time), id: `${name}/${localDateString(at)}/${time}`, when: at };
      });
    }
    return part.times.flatMap(({ hour, minute }) => {
      const time = clockText(hour, minute);
      return part.daysOfWeek.map((weekday) => ({
        ...contentAt(time),
        id: `${name}/${weekday}/${time}`,
        when: { weekday, hour, minute },
      }));
    });
  });
