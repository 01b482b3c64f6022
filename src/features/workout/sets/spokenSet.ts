import type { translate as Translate } from '../../../i18n/translate';
import { readWhole } from '../../../lib/typedNumbers';

/** What a screen reader calls the set with that label in the table. */
export const spokenKind = (label: string, translate: typeof Translate) => {
  if (label === 'W') return translate('ui.train.activeWorkout.rowWarmup');
  if (label === 'D') return translate('ui.train.activeWorkout.rowDrop');
  return translate('ui.train.activeWorkout.rowSet', { label });
};

type PlannedSet = {
  number: number | string;
  weight: string;
  reps: string;
  /** What a timed exercise counts, with its unit. */
  time?: string;
};

export const spokenPlannedSet = ({ number, weight, reps, time }: PlannedSet, translate: typeof Translate) =>
  translate(weight ? 'ui.train.activeWorkout.todoA11yWeight' : 'ui.train.activeWorkout.todoA11y', {
    number,
    weight,
    amount: time || translate('ui.lib.lastLoad.reps', { count: readWhole(reps) || 0 }),
  });
