import type { Macros } from '../../src/api/nutrition/mealLogs';
import type { Difficulty } from '../../src/api/training/exercises';
import {
  aimsTooLow,
  bodyMassIndex,
  hasLittleToLose,
  isTooLight,
  weighsNoMoreThanWanted,
} from './bodyMassIndex';

export type Body = {
  gender: 'male' | 'female' | 'other' | null;
  age: number | null;
  heightCm: number | null;
  weightKg: number | null;
  targetWeightKg: number | null;
  goals: string[];
  level: Difficulty | null;
  daysPerWeek: number | null;
  sessionMinutes: number | null;
};

/** The formula was made from measurements of adults; children grow. */
const YOUNGEST_AGE = 18;

/** What a day without sport takes, as a multiple of resting in bed all day. */
const EVERYDAY_ACTIVITY = 1.4;
/** On how many days a week somebody trains who hasn't said. */
export const USUAL_DAYS = { beginner: 3, intermediate: 4, advanced: 5 };
/** Kilocalories for each kilogram and hour of training, on top of that. */
const TRAINING_KCAL = 4;

/** Fewer can't hold all that a body needs. */
const LEAST_KCAL = { male: 1500, female: 1200, other: 1500 };

/** Share of the calories, in grams of nine kilocalories. */
const FAT_SHARE = 0.25;
const MOST_PROTEIN_SHARE = 0.3;

/** From this body mass index on, there is enough in store to build muscles from, and fat that needs no protein. */
const AMPLE_BMI = 25;

export const hasAmpleStores = ({ weightKg, heightCm }: Pick<Body, 'weightKg' | 'heightCm'>) =>
  bodyMassIndex(weightKg, heightCm) >= AMPLE_BMI;

/** Kilocalories at complete rest, by the equation of Mifflin and St Jeor. */
export const restingKcal = (weightKg: number, heightCm: number, age: number, gender: Body['gender']) => {
  const constant = { male: 5, female: -161, other: -78 }[gender ?? 'other'];
  return 10 * weightKg + 6.25 * heightCm - 5 * age + constant;
};

export type Aims = Pick<Body, 'goals' | 'weightKg' | 'heightCm' | 'targetWeightKg'>;

/** Whether the targets are made to lose weight. */
export const areToLoseWeight = (aims: Aims) => {
  const { goals, weightKg, heightCm } = aims;
  if (!goals.includes('Lose Weight') || !weightKg || !heightCm) return false;
  return !weighsNoMoreThanWanted(aims) && !isTooLight(aims) && !aimsTooLow(aims) && !hasLittleToLose(aims);
};

/** Part of the calories that a member eats less or more than they use, for as long as their weight is to change. */
const changeFor = (body: Body, weightKg: number) => {
  const buildsMuscle = body.goals.includes('Build Muscle');
  if (areToLoseWeight(body)) return buildsMuscle ? -0.1 : -0.15;
  const isToGain = isTooLight(body) && (body.targetWeightKg ?? 0) > weightKg;
  return isToGain || (buildsMuscle && !hasAmpleStores(body)) ? 0.1 : 0;
};

/** Muscles need it, also while a body loses weight. */
const proteinPerKg = (goals: string[]) => {
  if (goals.includes('Build Muscle') || goals.includes('Sports Performance')) return 1.6;
  return goals.includes('Lose Weight') ? 1.4 : 1.2;
};

/** Null where too little is known, or the member is too young, to work anything out. */
export const dailyTargets = (body: Body): Macros | null => {
  const { gender, age, heightCm, weightKg, goals, level, sessionMinutes } = body;
  if (!heightCm || !weightKg || age === null || age < YOUNGEST_AGE) return null;
  const squareMetres = (heightCm / 100) ** 2;
  const resting = restingKcal(weightKg, heightCm, age, gender);
  const daysPerWeek = body.daysPerWeek ?? USUAL_DAYS[level ?? 'beginner'];
  const hoursPerDay = (daysPerWeek * (sessionMinutes ?? 45)) / 60 / 7;
  const used = resting * EVERYDAY_ACTIVITY + hoursPerDay * TRAINING_KCAL * weightKg;
  const wanted = used * (1 + changeFor(body, weightKg));
  const calories = Math.ceil(Math.max(wanted, resting, LEAST_KCAL[gender ?? 'other']) / 10) * 10;

  const leanishKg = Math.min(weightKg, AMPLE_BMI * squareMetres);
  const proteinG = Math.round(Math.min(leanishKg * proteinPerKg(goals), (calories * MOST_PROTEIN_SHARE) / 4));
  const fatG = Math.round((calories * FAT_SHARE) / 9);
  return { calories, proteinG, carbsG: Math.round((calories - proteinG * 4 - fatG * 9) / 4), fatG };
};
