/** The ramp to the working weight: the share of it, and how often to lift. */
export const WARMUP_SCHEME = [
  { pct: 0.4, reps: 10 },
  { pct: 0.65, reps: 6 },
  { pct: 0.85, reps: 3 },
] as const;
