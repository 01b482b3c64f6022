/** Of at least one value. */
export const meanOf = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;
