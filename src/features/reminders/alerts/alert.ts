import { localDateString } from '../../../lib/dates/localDate';
import type { LocalNotification, WeeklyTime } from '../../../platform/notifications';
import { inParts, planSchedule, type Reach, type Schedule } from './planSchedule';

/** What the phone is told to show, and when. Its id says what it is for and when: told again, it takes its own place. */
export type Alert = LocalNotification & { when: Date | WeeklyTime };

export const clockText = (hour: number, minute: number) =>
  [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');

export type AlertPart = {
  alerts: Alert[];
  /** What takes less room than these, but rings past the end; nothing for what is yet to begin. */
  weekly: Alert[];
};

/** One alert for each time of a schedule that the phone can keep, made from the time of day, such as 08:00. */
export const alertParts = (
  name: string,
  schedule: Schedule,
  now: Date,
  contentAt: (time: string) => Omit<LocalNotification, 'id'>,
  reach?: Reach,
) =>
  inParts(schedule, now, reach).map((part): AlertPart => {
    const plan = planSchedule(part, now, part.windowDays);
    if (plan.kind === 'none') return { alerts: [], weekly: [] };
    const weekly = part.times.flatMap(({ hour, minute }) => {
      const time = clockText(hour, minute);
      return part.daysOfWeek.map((weekday) => ({
        ...contentAt(time),
        id: `${name}/${weekday}/${time}`,
        when: { weekday, hour, minute },
      }));
    });
    if (plan.kind === 'weekly') return { alerts: weekly, weekly };
    const alerts = plan.at.map((at) => {
      const time = clockText(at.getHours(), at.getMinutes());
      return { ...contentAt(time), id: `${name}/${localDateString(at)}/${time}`, when: at };
    });
    return { alerts, weekly: part.startDate ? [] : weekly };
  });

export const alertsFor = (...schedule: Parameters<typeof alertParts>) =>
  alertParts(...schedule).flatMap(({ alerts }) => alerts);
