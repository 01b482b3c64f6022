import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { NewReminder } from '../../src/api/reminders/reminders';
import type { RoutineInput } from '../../src/api/training/routines';
import { reviewOldestClip } from '../coaching/formClips';
import { gymByCode } from '../content/gyms';
import type { Event } from './habits';
import type { Life } from './life';
import type { Medicine } from './medicines';

const MADE_AT = 20;

/** What somebody has besides their plan, since a day. */
export type Belongings = {
  routines?: { sinceDaysAgo: number; items: RoutineInput[] };
  /** A clip of a squat, and what the coach wrote the next day. */
  clip?: { sentDaysAgo: number; note: string };
  gym?: { sinceDaysAgo: number; code: string };
  medicines?: Medicine[];
  /** Besides the one that calls to training. Their first and last day are counted from today. */
  reminders?: { sinceDaysAgo: number; items: ReminderOnDays[] };
};

type ReminderOnDays = Pick<NewReminder, 'category' | 'label' | 'hour' | 'minute'> &
  Partial<Pick<NewReminder, 'daysOfWeek' | 'isEnabled'>> & { startsInDays?: number; endsInDays?: number };

const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];

const squat = () => readFileSync(join(__dirname, 'squat.webm')).toString('base64');

export const acquire = (
  { person: { routines, clip, gym, reminders }, phone, services, calendar }: Life,
  daysAgo: number,
): Event[] => {
  const { memberId } = phone;
  const events: (Event | false | undefined)[] = [
    routines?.sinceDaysAgo === daysAgo && {
      hour: MADE_AT,
      act: async () => {
        for (const routine of routines.items) await phone.ask('POST', '/routines', routine);
      },
    },
    clip?.sentDaysAgo === daysAgo && {
      hour: MADE_AT,
      act: () => {
        const videoUrl = `data:video/webm;base64,${squat()}`;
        return phone.ask('POST', '/form-analysis', { exerciseId: 'back-squat', videoUrl });
      },
    },
    clip?.sentDaysAgo === daysAgo + 1 && {
      hour: MADE_AT,
      act: () => reviewOldestClip(services, memberId, clip.note),
    },
    reminders?.sinceDaysAgo === daysAgo && {
      hour: MADE_AT,
      act: async () => {
        for (const { startsInDays = -daysAgo, endsInDays, ...reminder } of reminders.items) {
          await phone.ask('POST', '/reminders', {
            daysOfWeek: EVERY_DAY,
            playSound: true,
            isEnabled: true,
            ...reminder,
            startDate: calendar.dateOf(-startsInDays),
            endDate: endsInDays === undefined ? null : calendar.dateOf(-endsInDays),
          });
        }
      },
    },
    gym?.sinceDaysAgo === daysAgo && {
      hour: MADE_AT,
      // Not by a request: the gym may have stopped being a partner since.
      act: (start) => {
        if (!gymByCode.has(gym.code)) throw new Error(`No gym has the code ${gym.code}`);
        services.db.partnerLinks.insert({ memberId, code: gym.code, linkedAt: start.toISOString() });
      },
    },
  ];
  return events.filter((event) => typeof event === 'object');
};
