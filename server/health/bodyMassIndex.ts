/** By the limits that the WHO advises for Asian adults. */
export const HEALTHY_BMI = { least: 18.5, most: 23 };

/** Where either isn't known it is no number, which is neither more nor less than any other. */
export const bodyMassIndex = (weightKg: number | null, heightCm: number | null) =>
  weightKg && heightCm ? weightKg / (heightCm / 100) ** 2 : Number.NaN;

/** Whoever weighs so little has none to lose. */
export const isTooLight = ({ weightKg, heightCm }: { weightKg: number | null; heightCm: number | null }) =>
  bodyMassIndex(weightKg, heightCm) < HEALTHY_BMI.least;

/** Nothing where the height isn't known. */
export const leastHealthyKg = ({ heightCm }: { heightCm: number | null }) =>
  HEALTHY_BMI.least * ((heightCm ?? 0) / 100) ** 2;

type Aim = { weightKg: number | null; heightCm: number | null; targetWeightKg: number | null };

/** Whoever has come to the weight that they aim for, or aims for a higher one, wants to lose none any more. */
export const weighsNoMoreThanWanted = ({ weightKg, targetWeightKg }: Omit<Aim, 'heightCm'>) =>
  !!weightKg && targetWeightKg !== null && weightKg <= targetWeightKg;

/** What a programme to lose weight takes in its twelve weeks. */
const USUAL_LOSS_KG = 3;

/** Whoever names no target would be led below a healthy weight. */
export const hasLittleToLose = ({ weightKg, heightCm, targetWeightKg }: Aim) =>
  targetWeightKg === null && isTooLight({ weightKg: weightKg && weightKg - USUAL_LOSS_KG, heightCm });

/** Whoever aims for too little is helped no further than to a healthy weight. */
export const aimsTooLow = ({ weightKg, heightCm, targetWeightKg }: Aim) =>
  isTooLight({ weightKg: targetWeightKg, heightCm }) &&
  !(bodyMassIndex(weightKg, heightCm) >= HEALTHY_BMI.most);
