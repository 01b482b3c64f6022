import type { Services } from '../frame/services';

/**
 * Something that takes place without the member: a professional answers, a time runs out. It is worked out when the
 * member next asks, and dated to its own moment. Once it has happened, its subject no longer names it.
 */
export type Happening = { at: string; happen: () => void };

/** All that is still to come in one subject, as things stand. */
export type Coming = (services: Services, memberId: string) => Happening[];
