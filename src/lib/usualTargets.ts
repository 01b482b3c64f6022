/** What is asked of an exercise that nobody has planned: repetitions, or for one that is held a time. */
export const usualTargets = (isTimed?: boolean) => ({
  targetReps: isTimed ? 1 : 10,
  targetRepsMax: null,
  targetSeconds: isTimed ? 30 : null,
  targetSecondsMax: null,
  targetRir: null,
  targetRirMax: null,
});
