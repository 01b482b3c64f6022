import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { CheckInPeriod } from '../../src/api/progress/checkIns';
import type { Event } from './habits';
import type { Life } from './life';

/** What somebody keeps for themselves, besides their weight. */
export type OwnProgress = {
  /** Files of the folder photos/. */
  photos?: { daysAgo: number; file: string }[];
  /** The days ago on which they said how it was going. */
  checkIns?: Record<CheckInPeriod, number[]>;
};

const TAKEN_AT = 6.9;
const CHECKED_IN_AT = 21.6;

export const followOwnProgress = ({ person, phone, random }: Life, daysAgo: number): Event[] => {
  const { photos = [], checkIns } = person;
  const taken = photos
    .filter((photo) => photo.daysAgo === daysAgo)
    .map(({ file }): Event => {
      const imageData = `data:image/jpeg;base64,${readFileSync(join(__dirname, 'photos', file), 'base64')}`;
      return { hour: TAKEN_AT, act: () => phone.ask('POST', '/progress-photos', { imageData }) };
    });
  const said = (['daily', 'weekly'] as const)
    .filter((period) => checkIns?.[period].includes(daysAgo))
    .map((period): Event => {
      const marks = {
        energy: random.pick([3, 3, 4, 5]),
        soreness: random.pick([1, 2, 2, 3]),
        adherence: random.pick([3, 4, 5, 5]),
      };
      const note = period === 'weekly' ? { note: 'A good week. More sleep next time.' } : {};
      return {
        hour: CHECKED_IN_AT,
        act: () => phone.ask('POST', '/check-ins', { period, ...marks, ...note }),
      };
    });
  return [...taken, ...said];
};
