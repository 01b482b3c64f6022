import type { PartKey } from '../measurementParts';

/** Where the tape lies on the plain figure, in its units: a level line from x1 to x2, and the x of the marker on it. */
export type LogMark = { y: number; x1: number; x2: number; point: number };

/** The figure faces the member, whose left side is on the right. */
export const LOG_MARKS: Record<PartKey, LogMark> = {
  neck: { y: 18.6, x1: 29.9, x2: 41.1, point: 31.9 },
  shoulders: { y: 25.2, x1: 15.5, x2: 56.5, point: 17.5 },
  chest: { y: 36.6, x1: 19.5, x2: 52.5, point: 21 },
  upperBack: { y: 42, x1: 20.5, x2: 51.5, point: 22.3 },
  bicepLeft: { y: 45.6, x1: 53.8, x2: 60.6, point: 60 },
  bicepRight: { y: 45.6, x1: 11.4, x2: 18.2, point: 12 },
  forearmLeft: { y: 61.2, x1: 55.7, x2: 61.8, point: 61.2 },
  forearmRight: { y: 61.2, x1: 10.2, x2: 16.3, point: 10.8 },
  waist: { y: 57.6, x1: 20.4, x2: 51.6, point: 24.6 },
  hips: { y: 74.4, x1: 17.4, x2: 53.6, point: 21.1 },
  thighLeft: { y: 90, x1: 36.5, x2: 50.5, point: 47.5 },
  thighRight: { y: 90, x1: 21.5, x2: 35.5, point: 23.5 },
  calfLeft: { y: 112.8, x1: 37, x2: 48.4, point: 46.8 },
  calfRight: { y: 112.8, x1: 23.6, x2: 35, point: 25.2 },
};
