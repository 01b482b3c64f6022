const within = (value: number, min: number, max: number) =>
  value >= min && value <= max ? value : undefined;

/** Rounded, halves upwards; nothing where the result can't be right. */
export const whole = (value: number | undefined, min: number, max: number) =>
  value === undefined ? undefined : within(Math.round(value), min, max);

export const decimal = (value: number | undefined, digits: number, min: number, max: number) => {
  if (value === undefined) return undefined;
  const unit = 10 ** digits;
  // 72.35 is stored as a little less, and is a half all the same.
  return within(Math.round(value * unit * (1 + Number.EPSILON)) / unit, min, max);
};
