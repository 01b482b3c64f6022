/** To two decimals, halves upwards: sums of decimals come out as 45.300000000000004. */
export const roundToHundredths = (value: number) => Math.round(value * 100) / 100;
