import type {
  HealthDashboard,
  HealthMetricKey,
  HealthMetricPoint,
  HeartRateDay,
} from '../../../src/api/health/healthMetrics';
import type { StoredSample } from '../../store/devices';
import { highestWith, latestWith } from '../sources';

/** All of these read the samples of one day, of which the first counts most. */
type Samples = StoredSample[];

export const activityOf = (samples: Samples): HealthDashboard['activity'] => {
  const activeCalories = highestWith(samples, 'activeCalories')?.activeCalories ?? null;
  const steps = highestWith(samples, 'steps')?.steps ?? null;
  const activeMinutes = highestWith(samples, 'activeMinutes')?.activeMinutes ?? null;
  const distanceMeters = highestWith(samples, 'distanceM')?.distanceM ?? null;
  const figures = { activeCalories, steps, activeMinutes, distanceMeters };
  const isKnown = Object.values(figures).some((figure) => figure !== null);
  return isKnown ? { date: samples[0]!.date, ...figures } : null;
};

export const heartRateOf = (samples: Samples): HeartRateDay | null => {
  const measured = samples.find(({ hrAvg, hrLatest }) => hrAvg !== null || hrLatest !== null);
  const resting = latestWith(samples, 'restingHr');
  if (!measured && !resting) return null;
  return {
    date: samples[0]!.date,
    latest: measured?.hrLatest ?? null,
    latestAt: measured?.hrLatestAt ?? null,
    avg: measured?.hrAvg ?? null,
    resting: resting?.restingHr ?? null,
    min: measured?.hrMin ?? null,
    max: measured?.hrMax ?? null,
    hourly: (measured?.hrHourly ?? []).map(({ hour, min, max }) => ({ hour, min, max })),
  };
};

type Point = Omit<HealthMetricPoint, 'date'>;

const latest =
  (field: 'sleepHours' | 'spo2' | 'hrvMs' | 'respiratoryRate' | 'vo2max' | 'weightKg') =>
  (samples: Samples): Point | null => {
    const found = latestWith(samples, field);
    return found ? { value: found[field] } : null;
  };
const highest =
  (field: 'steps' | 'activeCalories' | 'activeMinutes' | 'distanceM') =>
  (samples: Samples): Point | null => {
    const found = highestWith(samples, field);
    return found ? { value: found[field] } : null;
  };

/** What a chart shows of one day; nothing where no device measured it. */
export const METRIC_POINTS: Record<HealthMetricKey, (samples: Samples) => Point | null> = {
  steps: highest('steps'),
  activeCalories: highest('activeCalories'),
  activeMinutes: highest('activeMinutes'),
  distance: highest('distanceM'),
  sleep: latest('sleepHours'),
  spo2: latest('spo2'),
  hrv: latest('hrvMs'),
  respiratoryRate: latest('respiratoryRate'),
  vo2max: latest('vo2max'),
  weight: latest('weightKg'),
  heartRate: (samples) => {
    const day = heartRateOf(samples);
    return day && { avg: day.avg, resting: day.resting, min: day.min, max: day.max };
  },
  bloodPressure: (samples) => {
    const found = latestWith(samples, 'systolicBp');
    return found ? { systolic: found.systolicBp, diastolic: found.diastolicBp } : null;
  },
};
