import { roundToTenths } from '../../lib/roundToTenths';

type StepperScale = { step: number; min: number; max: number };

/** Each button stops at its own bound only: a value beyond the other one can be walked back. */
export const steppedDown = (value: number | null | undefined, { step, min }: StepperScale) =>
  Math.max(min, roundToTenths((value ?? min) - step));

export const steppedUp = (value: number | null | undefined, { step, min, max }: StepperScale) =>
  Math.min(max, roundToTenths((value ?? min) + step));
