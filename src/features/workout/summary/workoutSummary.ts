import type { SessionSummary, WorkoutSession } from '../../../api/training/workoutSessions';
import type { WorkoutPhase } from '../../../api/training/workouts';
import { type TextKey, translate } from '../../../i18n/translate';
import { formatNumber } from '../../../lib/formatNumber';
import { kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';

/** 4,536 kg, grouped as the phone does. */
export const volumeText = (kg: number, unit: WeightUnit): string =>
  `${formatNumber(Math.round(kgToDisplay(kg, unit)))} ${unit}`;

export const durationText = (minutes: number | null): string =>
  minutes === null ? '-' : translate('ui.train.workoutComplete.durationValue', { minutes });

const PHASE_KEYS: Record<WorkoutPhase, TextKey> = {
  warmup: 'ui.train.workoutComplete.phaseWarmup',
  main: 'ui.train.workoutComplete.phaseMain',
  cooldown: 'ui.train.workoutComplete.phaseCooldown',
};

export const phaseName = (phase: WorkoutPhase): string => translate(PHASE_KEYS[phase]);

export const phaseFigures = (
  { sets, volumeKg }: SessionSummary['phases'][number],
  unit: WeightUnit,
): string => {
  const count = translate('ui.train.workoutComplete.phaseSets', { count: sets });
  return volumeKg > 0 ? `${count} · ${volumeText(volumeKg, unit)}` : count;
};

export const insightText = ({ newPersonalRecords, trainingStreak }: SessionSummary): string => {
  const count = newPersonalRecords.length;
  if (count > 0) return translate('ui.train.workoutComplete.insightRecords', { count });
  const days = trainingStreak.currentStreak;
  if (days > 1) return translate('ui.train.workoutComplete.insightStreak', { days });
  return translate('ui.train.workoutComplete.insightDefault');
};

export const isFirstWorkout = (
  history: readonly Pick<WorkoutSession, 'id' | 'status'>[] | undefined,
  sessionId: string,
): boolean => {
  const completed = history?.filter(({ status }) => status === 'completed') ?? [];
  return completed.length === 1 && completed[0]?.id === sessionId;
};
