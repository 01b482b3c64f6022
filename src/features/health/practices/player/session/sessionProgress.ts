import type { GuidedStep } from '../../content/guidedRoutine';

export type GuidedSessionProgress = {
  step: number;
  /** Whole seconds left in the step. */
  remaining: number;
  /** Whole seconds that the member has practised; pauses and what was skipped don't count. */
  elapsed: number;
  done: boolean;
};

type Steps = readonly Pick<GuidedStep, 'seconds'>[];

export const firstSecond = (steps: Steps): GuidedSessionProgress => ({
  step: 0,
  remaining: steps[0]?.seconds ?? 0,
  elapsed: 0,
  done: false,
});

const nextStep = (steps: Steps, progress: GuidedSessionProgress): GuidedSessionProgress => {
  const next = steps[progress.step + 1];
  return next
    ? { ...progress, step: progress.step + 1, remaining: next.seconds }
    : { ...progress, remaining: 0, done: true };
};

export const tick = (steps: Steps, progress: GuidedSessionProgress): GuidedSessionProgress => {
  if (progress.done) return progress;
  const counted = { ...progress, elapsed: progress.elapsed + 1 };
  return progress.remaining > 1
    ? { ...counted, remaining: progress.remaining - 1 }
    : nextStep(steps, counted);
};

export const skip = (steps: Steps, progress: GuidedSessionProgress): GuidedSessionProgress =>
  progress.done ? progress : nextStep(steps, progress);

/** Where in the planned time the member is. It runs ahead of the counted time once a step was skipped. */
export const positionIn = (steps: Steps, { step, remaining }: GuidedSessionProgress) =>
  steps.slice(0, step + 1).reduce((sum, { seconds }) => sum + seconds, 0) - remaining;
