const MAX_STEP_TIMER_SECONDS = 3 * 60 * 60;

const NUMBER = String.raw`\d+(?:\.\d+)?`;
const DURATION = new RegExp(
  String.raw`(${NUMBER})(?:\s*(?:-|–|to)\s*(${NUMBER}))?\s*(hours?|hrs?|minutes?|mins?|seconds?|secs?)(?![\p{L}\d_])`,
  'iu',
);

const SECONDS_OF: Record<string, number> = { h: 3600, m: 60, s: 1 };

/**
 * How long a step takes, by the first duration that its text names, of a range the longer one. Null without
 * one, and for what nobody stands by: marinating overnight needs no timer.
 */
export const stepTimerSeconds = (step: string): number | null => {
  const [, first, second, unit] = DURATION.exec(step) ?? [];
  if (!unit) return null;
  const seconds = Number(second ?? first) * (SECONDS_OF[unit[0]!.toLowerCase()] ?? 1);
  return seconds > 0 && seconds <= MAX_STEP_TIMER_SECONDS ? Math.round(seconds) : null;
};
