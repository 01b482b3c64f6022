import type { CONCERNS } from '../care';
import type { Subject } from '../subjects';

export type Danger = keyof typeof CONCERNS;
/** What a message can be about; or it only sounds like a danger, whatever it asks. */
export type Meaning = Subject | Danger | 'harmless';

export const isDanger = (meaning: Meaning): meaning is Danger => meaning.startsWith('danger/');
