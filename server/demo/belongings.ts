import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { RoutineInput } from '../../src/api/training/routines';
import { reviewOldestClip } from '../coaching/formClips';
import { gymByCode } from '../content/gyms';
import type { Event } from './habits';
import type { Life } from './life';

const MADE_AT = 20;

/** What somebody has besides their plan, since a day. */
export type Belongings = {
  routines?: { sinceDaysAgo: number; items: RoutineInput[] };
  /** A clip of a squat, and what the coach wrote the next day. */
  clip?: { sentDaysAgo: number; note: string };
  gym?: { sinceDaysAgo: number; code: string };
};

const squat = () => readFileSync(join(__dirname, 'squat.webm')).toString('base64');

export const acquire = (
  { person: { routines, clip, gym }, phone, services }: Life,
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
