import { browserLocation } from './browserLocation';
import type { Location } from './location';

export const location: Location = browserLocation;
