type Range = { min: number; max: number };

const within = (value: number, { min, max }: Range) => (value >= min && value <= max ? value : undefined);

/** Rounded, halves upwards; nothing where the result can't be right. */
export const whole = (value: number | undefined, range: Range) =>
  value === undefined ? undefined : within(Math.round(value), range);

export const decimal = (value: number | undefined, digits: number, range: Range) => {
  if (value === undefined) return undefined;
  const unit = 10 ** digits;
  // 72.35 is stored as a little less, and is a half all the same.
  return within(Math.round(value * unit * (1 + Number.EPSILON)) / unit, range);
};
