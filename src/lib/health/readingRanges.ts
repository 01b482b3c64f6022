/** What can be measured of a person: blood pressure in mmHg, VO₂max in mL/kg/min. */
export const SYSTOLIC_RANGE = { min: 70, max: 260 };
export const DIASTOLIC_RANGE = { min: 40, max: 160 };
export const VO2MAX_RANGE = { min: 10, max: 90 };

/** What a watch, a band or a phone tells of a day, or a member types in its place. All but the hours are whole. */
export const DEVICE_RANGES = {
  steps: { min: 0, max: 200_000 },
  activeCalories: { min: 0, max: 20_000 },
  activeMinutes: { min: 0, max: 1440 },
  restingHr: { min: 20, max: 220 },
  sleepHours: { min: 0, max: 24 },
  /** At 0, the sensor found nothing. */
  hrvMs: { min: 1, max: 400 },
  spo2: { min: 50, max: 100 },
  stressScore: { min: 0, max: 100 },
  batteryPct: { min: 0, max: 100 },
};
