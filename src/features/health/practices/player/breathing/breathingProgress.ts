import type { BreathingPhase } from '../../content/breathingPatterns';

export type BreathingProgress = {
  /** Of the phase. */
  idx: number;
  /** Whole seconds left in the phase. */
  left: number;
  elapsed: number;
};

export const firstBreath = (phases: readonly BreathingPhase[]): BreathingProgress => ({
  idx: 0,
  left: phases[0]?.seconds ?? 0,
  elapsed: 0,
});

export const breatheOn = (
  phases: readonly BreathingPhase[],
  progress: BreathingProgress,
): BreathingProgress => {
  const elapsed = progress.elapsed + 1;
  if (progress.left > 1) return { ...progress, left: progress.left - 1, elapsed };
  const idx = (progress.idx + 1) % phases.length;
  return { idx, left: phases[idx]?.seconds ?? 0, elapsed };
};
