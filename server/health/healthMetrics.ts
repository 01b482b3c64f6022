import * as v from 'valibot';
import type {
  HealthDashboard,
  HealthMetricKey,
  HealthMetricSeries,
} from '../../src/api/health/healthMetrics';
import { addDays } from '../../src/lib/dates/calendarDates';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { calendarDate, queryInteger } from '../frame/schemas';
import { activityOf, heartRateOf, METRIC_POINTS } from './devices/deviceReadings';
import { knownBody } from './knownBody';
import { byDate, latestWith } from './sources';

const SHOWN_DAYS = 30;

export const DAILY_STEPS = 8000;
const DAILY_ACTIVE_MINUTES = 30;
const ACTIVE_KCAL_PER_KG = 5;
const ACTIVE_KCAL = 350;

/** The app takes the day from the first ten characters, and no time zone moves noon to another one. */
const noonOf = (date: string) => `${date}T12:00:00.000Z`;

const isMetric = (text: string): text is HealthMetricKey => Object.hasOwn(METRIC_POINTS, text);

/** What devices have measured; what the member wrote down has its own pages. */
export const healthMetrics = area('/recovery', ({ get, member, today, db }) => {
  get('/health', (): HealthDashboard => {
    const date = today(member());
    const samples = db.deviceDays(member().id, addDays(date, 1 - SHOWN_DAYS), date);
    const days = byDate(samples);
    const newest = (field: 'spo2' | 'hrvMs' | 'respiratoryRate') => {
      const found = latestWith(samples, field);
      return found ? { value: found[field], date: found.date } : null;
    };
    const pressure = latestWith(samples, 'systolicBp');
    const weighed = latestWith(samples, 'weightKg');
    const scale = weighed ?? latestWith(samples, 'bodyFatPercent');
    const vo2max = latestWith(samples, 'vo2max');
    const { weightKg } = knownBody(db, member().id);
    return {
      activity: activityOf(days.get(date) ?? []),
      goals: {
        steps: DAILY_STEPS,
        activeMinutes: DAILY_ACTIVE_MINUTES,
        activeCalories: weightKg ? Math.round(weightKg * ACTIVE_KCAL_PER_KG) : ACTIVE_KCAL,
      },
      heartRate: [...days.values()].map(heartRateOf).find((day) => day !== null) ?? null,
      spo2: newest('spo2'),
      hrv: newest('hrvMs'),
      respiratoryRate: newest('respiratoryRate'),
      bloodPressure: pressure
        ? { systolic: pressure.systolicBp, diastolic: pressure.diastolicBp!, at: noonOf(pressure.date) }
        : null,
      body: scale && {
        weightKg: scale.weightKg,
        bodyFatPercent: latestWith(days.get(scale.date)!, 'bodyFatPercent')?.bodyFatPercent ?? null,
        at: noonOf(scale.date),
      },
      vo2max: vo2max ? { value: vo2max.vo2max, at: noonOf(vo2max.date) } : null,
    };
  });

  const asked = v.object({ days: v.optional(queryInteger(1, 366), '30'), date: v.optional(calendarDate) });
  get('/metrics/:metric', { query: asked }, ({ params: { metric }, query }): HealthMetricSeries => {
    if (!isMetric(metric)) throw notFound();
    const { id } = member();
    const date = today(member());
    const days = [...byDate(db.deviceDays(id, addDays(date, 1 - query.days), date)).values()];
    return {
      day:
        metric === 'heartRate' && query.date ? heartRateOf(db.deviceDays(id, query.date, query.date)) : null,
      points: days.reverse().flatMap((ofDay) => {
        const point = METRIC_POINTS[metric](ofDay);
        return point ? [{ date: ofDay[0]!.date, ...point }] : [];
      }),
    };
  });
});
