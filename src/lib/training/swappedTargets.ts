type Kind = { isTimed?: boolean };

/** What is asked of an exercise that nobody has planned: repetitions, or for one that is held a time. */
export const usualTargets = ({ isTimed }: Kind) => ({
  targetReps: isTimed ? 1 : 10,
  targetRepsMax: null,
  targetSeconds: isTimed ? 30 : null,
  targetSecondsMax: null,
  targetRir: null,
  targetRirMax: null,
});

/**
 * What changes in a row of a workout with its exercise. The targets stay, unless one is counted and the other held; what
 * the coach said was about the old one.
 */
export const swappedTargets = <Source extends string | null | undefined>(
  from: Kind,
  to: Kind,
  source: Source,
) => ({
  ...(!from.isTimed !== !to.isTimed && usualTargets(to)),
  source: source === 'coach' ? ('plan' as const) : source,
  setByCoach: false,
  targetWeightKg: null,
  coachNote: null,
});
