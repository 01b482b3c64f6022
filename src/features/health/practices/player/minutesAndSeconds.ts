/** Minutes and seconds of a practice, each with at least two digits. */
export const minutesAndSeconds = (seconds: number) => {
  const whole = Math.max(0, seconds);
  return [Math.floor(whole / 60), whole % 60].map((part) => String(part).padStart(2, '0')).join(':');
};
