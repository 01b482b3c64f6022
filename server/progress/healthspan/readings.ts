import type { HealthReading, HealthReadingKind } from '../../../src/api/progress/healthspan';
import { memberCalendar } from '../../frame/memberCalendar';
import { byDate, latestWith } from '../../health/sources';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';

/** The date is that of the member's own calendar. */
type DatedReading = HealthReading & { date: string };

/** Of a day of which two devices tell, one counts: they mostly pass on the same reading. */
const measuredReadings = (db: Db, member: Member, kind: HealthReadingKind): DatedReading[] => {
  const { noonOf } = memberCalendar(member);
  const figure = kind === 'blood_pressure' ? 'systolic' : 'vo2max';
  return [...byDate(db.deviceReadings(member.id)).values()].flatMap((ofDay) => {
    const found = latestWith(ofDay, figure);
    if (!found) return [];
    const { deviceId, deviceName, date, systolic, diastolic, vo2max } = found;
    const values = kind === 'blood_pressure' ? { systolic, diastolic } : { vo2max };
    return [
      {
        id: `${deviceId} ${date}`,
        kind,
        ...values,
        measuredAt: noonOf(date),
        source: 'device' as const,
        deviceName,
        date,
      },
    ];
  });
};

/** Newest first. Within a day, what the member has typed goes before what a device has sent. */
export const readingsOf = (db: Db, member: Member, kind: HealthReadingKind): DatedReading[] => {
  const { dateAt } = memberCalendar(member);
  const typed = db.healthReadings.newestFirst(member.id, kind).map(({ memberId, ...reading }) => ({
    ...reading,
    source: 'manual' as const,
    date: dateAt(reading.measuredAt),
  }));
  return [...typed, ...measuredReadings(db, member, kind)].sort((one, other) =>
    other.date.localeCompare(one.date),
  );
};
