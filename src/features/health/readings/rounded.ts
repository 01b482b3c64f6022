/** Halves go up, and a whole number stays one: 72, 72.5. */
export const rounded = (value: number, decimals: number) => {
  const scale = 10 ** decimals;
  return Math.round(value * scale) / scale;
};
