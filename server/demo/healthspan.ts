import type { Device } from '../../src/api/health/devices';
import type { HealthspanAnswers } from '../../src/api/progress/healthspan';
import { PHONES_DEVICE } from '../../src/lib/health/healthProviders';
import { roundToTenths } from '../../src/lib/roundToTenths';
import { createSeededRandom } from '../../src/lib/seededRandom';
import type { Event } from './habits';
import type { Life } from './life';

const TOLD_AT = 21;
const PRESSED_AT = 7;

/** What somebody tells and measures for the estimates of their health. */
export type HealthTold = {
  healthspan?: HealthspanAnswers;
  /** About so much, by hand and once a week. */
  pressure?: [systolic: number, diastolic: number];
  /** A member for two years, whose phone knows their days. */
  hasTwoYears?: boolean;
};

export const tellOfHealth = ({ person, phone, random }: Life, daysAgo: number): Event[] => {
  const { joinedDaysAgo, healthspan, pressure } = person;
  const events: Event[] = [];
  if (healthspan && daysAgo === joinedDaysAgo - 1) {
    events.push({ hour: TOLD_AT, act: () => phone.ask('PUT', '/healthspan/answers', healthspan) });
  }
  if (pressure && (joinedDaysAgo - daysAgo) % 7 === 1) {
    const [systolic, diastolic] = pressure.map((about) => Math.round(about + random.between(-4, 4)));
    const body = { kind: 'blood_pressure', systolic, diastolic };
    events.push({ hour: PRESSED_AT, act: () => phone.ask('POST', '/healthspan/readings', body) });
  }
  return events;
};

const TWO_YEARS = 2 * 366;

/** Straight into the tables: to live through them would take a minute. */
export const rememberTwoYears = async ({ person, phone, services: { db }, calendar }: Life) => {
  const { memberId } = phone;
  const random = createSeededRandom(person.joinedDaysAgo);
  const device = await phone.ask<Device>('POST', '/devices', { ...PHONES_DEVICE, kind: 'other' });
  const at = (daysAgo: number) => calendar.at(daysAgo, PRESSED_AT).toISOString();
  db.transaction(() => {
    db.members.update({ id: memberId }, { createdAt: at(TWO_YEARS + 1) });
    for (let daysAgo = TWO_YEARS; daysAgo > 0; daysAgo -= 1) {
      // Slowly for the better, and every winter a little back.
      const worse = daysAgo / TWO_YEARS + Math.sin(daysAgo / 58) / 8;
      const about = (now: number, before: number, varies: number) =>
        now + worse * (before - now) + random.between(-varies, varies);
      db.deviceSamples.insert({
        deviceId: device.id,
        memberId,
        date: calendar.dateOf(daysAgo),
        receivedAt: at(daysAgo - 1),
        steps: Math.round(about(6900, 4300, 1700)),
        restingHr: Math.round(about(64, 73, 2)),
        hrvMs: Math.round(about(36, 28, 5)),
        sleepHours: roundToTenths(about(6.9, 6.3, 0.7)),
        ...(daysAgo % 7 === 3 && {
          weightKg: roundToTenths(about(78.6, 85.5, 0.3)),
          systolicBp: Math.round(about(134, 151, 5)),
          diastolicBp: Math.round(about(83, 92, 3)),
        }),
        ...(daysAgo % 20 === 5 && { vo2max: roundToTenths(about(37.4, 34, 0.4)) }),
      });
      if (daysAgo % 14 === 9) {
        const waistCm = roundToTenths(about(94.5, 101, 0.5));
        db.measurements.insert({ id: `${memberId} ${daysAgo}`, memberId, loggedAt: at(daysAgo), waistCm });
      }
    }
  });
};
