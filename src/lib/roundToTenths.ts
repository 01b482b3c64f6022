/** To one decimal, halves upwards. What rounds to nothing has no sign. */
export const roundToTenths = (value: number) => Math.round(value * 10) / 10 + 0;
