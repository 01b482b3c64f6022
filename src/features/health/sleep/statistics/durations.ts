/** Minutes as 7h 35m, and as 45m below an hour. The letters are the same in every language. */
export const hm = (minutes: number) => {
  const whole = Math.max(0, Math.round(minutes));
  return whole < 60 ? `${whole}m` : hoursAndMinutes(whole);
};

/** The same with its hours always written: 0h 45m. */
export const hoursAndMinutes = (minutes: number) => {
  const whole = Math.round(minutes);
  return `${Math.floor(whole / 60)}h ${String(whole % 60).padStart(2, '0')}m`;
};
