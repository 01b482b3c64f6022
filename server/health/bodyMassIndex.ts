/** Of adults. */
export const HEALTHY_BMI = { least: 18.5, most: 25 };

export const bodyMassIndex = (weightKg: number, heightCm: number) => weightKg / (heightCm / 100) ** 2;
