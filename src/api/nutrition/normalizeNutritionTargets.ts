import { trimmedOrNull } from '../../lib/trimmedOrNull';
import type { Macros } from './mealLogs';

export type NormalizedNutritionTargets = Macros & {
  note: string | null;
  setByCoach: boolean;
  coachName: string | null;
  /** General figures, not worked out for the member. */
  isDefault: boolean;
};

export const DEFAULT_TARGETS: Readonly<Macros> = { calories: 2000, proteinG: 150, carbsG: 200, fatG: 65 };

const NO_TARGETS: Readonly<NormalizedNutritionTargets> = {
  ...DEFAULT_TARGETS,
  note: null,
  setByCoach: false,
  coachName: null,
  isDefault: true,
};

const isAmount = (value: unknown): value is number => Number.isFinite(value) && Number(value) >= 0;

/** A whole record whatever the server sent: no screen has to think of a missing target. */
export const normalizeNutritionTargets = (answer: unknown): Readonly<NormalizedNutritionTargets> => {
  if (typeof answer !== 'object' || answer === null) return NO_TARGETS;
  const sent = answer as Record<string, unknown>;
  const amount = (field: keyof Macros) => (isAmount(sent[field]) ? sent[field] : DEFAULT_TARGETS[field]);
  const setByCoach = sent.setByCoach === true;
  const coach = sent.coach as { fullName?: unknown } | null | undefined;
  return {
    // A day without any food is nobody's target; one without fat may be.
    calories: amount('calories') || DEFAULT_TARGETS.calories,
    proteinG: amount('proteinG'),
    carbsG: amount('carbsG'),
    fatG: amount('fatG'),
    note: trimmedOrNull(sent.note),
    setByCoach,
    coachName: setByCoach ? trimmedOrNull(coach?.fullName) : null,
    isDefault: sent.isDefault === true || (!('isDefault' in sent) && !setByCoach),
  };
};
