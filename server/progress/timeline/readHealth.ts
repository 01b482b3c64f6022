import { addDays } from '../../../src/lib/dates/calendarDates';
import { latestNight } from '../../health/healthDays';
import { byDate, latestWith } from '../../health/sources';
import type { Db } from '../../store/database';

/** Of one date. The source is null for what the member has typed. */
export type Reading = { date: string; value: number; deviceName: string | null };

/** They take some milliseconds. */
const DAYS_AT_ONCE = 100;

/** Of every day the figure that counts, oldest first. Between its pieces others are answered. */
export const readHealth = async (
  db: Db,
  memberId: string,
  today: string,
  yieldToOthers: () => Promise<void>,
) => {
  const nights: Reading[] = [];
  const heartRates: Reading[] = [];
  const weights: Reading[] = [];
  let from = db.firstHealthDay(memberId)?.date;
  while (from && from <= today) {
    const until = addDays(from, DAYS_AT_ONCE - 1);
    const some = db.daySources(memberId, from, until < today ? until : today);
    for (const [date, sources] of [...byDate(some)].reverse()) {
      const night = latestNight(sources);
      if (night) nights.push({ date, value: night.sleepHours, deviceName: night.deviceName });
      const heart = latestWith(sources, 'restingHeartRate');
      if (heart) heartRates.push({ date, value: heart.restingHeartRate, deviceName: heart.deviceName });
      const scale = latestWith(sources, 'weightKg');
      if (scale) weights.push({ date, value: scale.weightKg, deviceName: scale.deviceName });
    }
    await yieldToOthers();
    from = addDays(until, 1);
  }
  return { nights, heartRates, weights };
};
