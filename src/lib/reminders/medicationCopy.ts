import { translate } from '../../i18n/translate';
import { BRAND_NAME } from '../brand';

type MealTiming = 'before_food' | 'after_food';

export const MEAL_LABEL: Readonly<Record<MealTiming, string>> = {
  get before_food() {
    return translate('ui.lib.medicationReminder.beforeFood');
  },
  get after_food() {
    return translate('ui.lib.medicationReminder.afterFood');
  },
};

// Older records have the timing at the start of their notes, always in these words.
const STORED_LABELS: [string, MealTiming][] = [
  ['Before food', 'before_food'],
  ['After food', 'after_food'],
];
const SEPARATOR = ' · ';

export const splitMedicationNotes = (medication: {
  notes?: string | null;
  mealTiming?: MealTiming | null;
}): { mealTiming: MealTiming | null; note: string } => {
  const notes = medication.notes ?? '';
  const mealTiming = medication.mealTiming ?? null;
  for (const [label, timing] of STORED_LABELS) {
    if (notes === label) return { mealTiming: mealTiming ?? timing, note: '' };
    if (notes.startsWith(label + SEPARATOR)) {
      return { mealTiming: mealTiming ?? timing, note: notes.slice(label.length + SEPARATOR.length) };
    }
  }
  return { mealTiming, note: notes };
};

export type LockScreenCopy = { title: string; lines: string[] };

/** What a medicine's notification says where anyone may read it. */
export const lockScreenCopy = (showDetails: boolean, text: string): LockScreenCopy => {
  const details = showDetails ? text.trim() : '';
  return {
    title: BRAND_NAME,
    lines: [
      details || translate('ui.lib.medicationReminder.scheduledReminder'),
      translate('ui.lib.medicationReminder.openToView', { brand: BRAND_NAME }),
    ],
  };
};

export const lockScreenBody = ({ lines }: LockScreenCopy) => lines.join('\n');
