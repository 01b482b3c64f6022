import { type Clock, minutesAfter } from '../frame/clock';

/** Nobody measures the same twice within so many minutes: the first answer was lost, and the member has saved once more. */
const MINUTES_TO_REPEAT = 10;

/** Since when the same figures are one and the same entry. */
export const sentAgainSince = (clock: Clock) => minutesAfter(clock.now(), -MINUTES_TO_REPEAT).toISOString();
