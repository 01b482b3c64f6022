/** What can be measured of a person: blood pressure in mmHg, VO₂max in mL/kg/min. */
export const SYSTOLIC_RANGE = { min: 70, max: 260 };
export const DIASTOLIC_RANGE = { min: 40, max: 160 };
export const VO2MAX_RANGE = { min: 10, max: 90 };
