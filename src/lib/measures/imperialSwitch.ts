import { createLocalFlag } from '../createLocalFlag';

/** Whether this phone shows imperial units where the member's profile names none. */
export const imperialSwitch = createLocalFlag('vantorel.measureUnits.imperial');
