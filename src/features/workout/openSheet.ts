import type { SetLog } from '../../api/training/workoutSessions';
import type { EditedRow } from './sets/NextSetSheet';

/** What lies over the workout: one sheet at a time, and each opening is an object of its own. */
export type OpenSheet =
  | ({ kind: 'nextSet' } & EditedRow)
  | { kind: 'loggedSet'; set: SetLog }
  | { kind: 'menu' | 'superset' | 'rest' | 'plates' | 'add' }
  /** `pauses`: the workout was running and goes on when the sheet closes. */
  | { kind: 'safety'; pauses: boolean };
