import type { MindfulnessLog } from '../../src/api/health/mindfulnessLogs';
import { createSeededRandom } from '../../src/lib/seededRandom';
import type { Event } from './habits';
import type { Life } from './life';

/** What the guided players write at the end of a session. */
const PRACTICES: Record<'morning' | 'evening', MindfulnessLog[]> = {
  morning: [
    { type: 'yoga', durationMinutes: 15, note: 'Gentle Yoga' },
    { type: 'mobility', durationMinutes: 8, note: 'Shoulder & hamstring mobility' },
  ],
  evening: [
    { type: 'breathing', durationMinutes: 5, note: 'Easy paced breathing' },
    { type: 'breathing', durationMinutes: 3, note: 'Box breathing' },
    { type: 'yoga', durationMinutes: 15, note: 'Gentle Yoga' },
  ],
};
const HOURS = { morning: 6.2, evening: 21.6 };

/** A few times a week, and today for those who do it in the morning. */
export const practiseAt = ({ person, phone }: Life) => {
  const random = createSeededRandom(person.joinedDaysAgo);
  return (daysAgo: number): Event[] => {
    const time = person.practises;
    const log = time && random.pick(PRACTICES[time]);
    if (!log || !(random.happens(0.45) || daysAgo === 0)) return [];
    return [{ hour: HOURS[time], act: () => phone.ask('POST', '/mindfulness-logs', log) }];
  };
};
