import type { Difficulty } from '../../../src/api/training/exercises';
import type { Weekday } from '../../../src/lib/dates/weekdays';
import type { ExerciseId } from '../exerciseCatalogue';

/** Repetitions, or seconds for an exercise that is timed; two numbers are a range. */
export type Amount = number | [from: number, to: number];
type Amounts = Partial<Record<ExerciseId, Amount>>;

/** One exercise done for some sets, or several under a title that are done in turn, with a rest after each round. */
export type Block = { title?: string; sets: number; rest: number; exercises: Amounts };

export type CatalogueWorkout = {
  id: string;
  name: string;
  /** What it is about, for the programme's week. */
  note: string;
  intensity: Difficulty;
  /** Only for members with days to spare. */
  isOptional?: true;
  warmup: Amounts;
  main: Block[];
  cooldown: Amounts;
};

/** From a week on, the main part has so many sets and repetitions more or fewer. */
export type WeekStep = {
  from: number;
  sets: number;
  reps: number;
  /** Good repetitions left at the end of a set. */
  reserve?: [from: number, to: number];
};

export type CatalogueProgram = {
  id: string;
  name: string;
  type: 'strength' | 'fat loss' | 'wellness' | 'endurance' | 'mobility' | 'nutrition';
  level: Difficulty;
  durationWeeks: number;
  description: string;
  /** How it works, in words that follow its name. */
  approach: string;
  /** The day of each workout: a weekday, or a number from 1 where members choose the day themselves. */
  days: Weekday[] | number[] | null;
  /** A member with fewer days takes turns through those that aren't optional. */
  workouts: CatalogueWorkout[];
  weeks: WeekStep[];
  /** Made for members who are ill, hurt or too thin: the trained among them get no harder variants either. */
  isEasyForAll?: true;
};
