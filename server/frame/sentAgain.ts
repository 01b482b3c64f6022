import { type Clock, minutesAfter } from './clock';

/** Nobody measures or asks the same twice within so many minutes: the first answer was lost, and it was sent once more. */
const MINUTES_TO_REPEAT = 10;

/** Since when the same entry is one and the same. */
export const sentAgainSince = (clock: Clock) => minutesAfter(clock.now(), -MINUTES_TO_REPEAT).toISOString();
