import type { CONCERNS } from '../care';
import type { Subject } from '../subjects';

export type Danger = keyof typeof CONCERNS;
/** What a message can be about. */
export type Meaning = Danger | Subject;

export const isDanger = (meaning: Meaning): meaning is Danger => meaning.startsWith('danger/');
