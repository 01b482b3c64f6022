type SliderScale = { min: number; max: number; step: number };

export const THUMB = 18;

const within = ({ min, max }: SliderScale, value: number) => Math.min(max, Math.max(min, value));

// Tenths don't add up exactly in binary, and the sum is shown to the member.
const withoutRemainder = (value: number) => Number(value.toPrecision(12));

/**
 * The value under a finger `x` from the left of a slider, or none as long as the slider has no room.
 * Values lie on multiples of the step, counted from zero, and at the ends.
 */
export const valueAt = (x: number, width: number, scale: SliderScale) => {
  const room = width - THUMB;
  if (room <= 0) return undefined;
  const fraction = Math.min(1, Math.max(0, (x - THUMB / 2) / room));
  const raw = scale.min + fraction * (scale.max - scale.min);
  return within(scale, withoutRemainder(Math.round(raw / scale.step) * scale.step));
};

/** How far along the slider a value lies, from 0 to 1. */
export const fractionOf = (value: number, scale: SliderScale) =>
  (within(scale, value) - scale.min) / (scale.max - scale.min);

/** Steps keep a value that lies off the grid off it: from 37 to 42. */
export const valueAfter = (value: number, steps: number, scale: SliderScale) =>
  within(scale, withoutRemainder(value + steps * scale.step));

export const valueByKey = (key: string, value: number, scale: SliderScale) => {
  const leap = Math.max(1, Math.round((scale.max - scale.min) / scale.step / 10));
  switch (key) {
    case 'ArrowRight':
    case 'ArrowUp':
      return valueAfter(value, 1, scale);
    case 'ArrowLeft':
    case 'ArrowDown':
      return valueAfter(value, -1, scale);
    case 'PageUp':
      return valueAfter(value, leap, scale);
    case 'PageDown':
      return valueAfter(value, -leap, scale);
    case 'Home':
      return scale.min;
    case 'End':
      return scale.max;
    default:
      return undefined;
  }
};
