import type { SessionExercise, SetInput } from '../../src/api/training/workoutSessions';
import type { SeededRandom } from '../../src/lib/seededRandom';
import { type ExerciseId, exerciseById } from '../content/exerciseCatalogue';
import type { CatalogueExercise } from '../content/exercises/exercise';

/**
 * What a man who trains regularly lifts for eight to twelve repetitions, as a part of his own weight; with dumbbells,
 * each of them.
 */
const SHARE_OF_WEIGHT: Partial<Record<ExerciseId, number>> = {
  'barbell-bench-press': 0.65,
  'dumbbell-bench-press': 0.22,
  'incline-dumbbell-press': 0.18,
  'dumbbell-floor-press': 0.2,
  'chest-press-machine': 0.5,
  'cable-chest-fly': 0.1,
  'barbell-row': 0.55,
  'dumbbell-row': 0.25,
  'lat-pulldown': 0.55,
  'row-machine': 0.5,
  'cable-row': 0.55,
  'overhead-press': 0.4,
  'dumbbell-shoulder-press': 0.16,
  'dumbbell-lateral-raise': 0.08,
  'shoulder-press-machine': 0.35,
  'face-pull': 0.2,
  'barbell-curl': 0.3,
  'dumbbell-curl': 0.12,
  'curl-machine': 0.25,
  'cable-curl': 0.25,
  'close-grip-bench-press': 0.5,
  'overhead-triceps-extension': 0.15,
  'dip-machine': 0.5,
  'triceps-pushdown': 0.25,
  'back-squat': 0.8,
  'goblet-squat': 0.35,
  'dumbbell-split-squat': 0.15,
  'leg-press': 1.4,
  'leg-extension': 0.5,
  deadlift: 1,
  'romanian-deadlift': 0.75,
  'dumbbell-romanian-deadlift': 0.3,
  'leg-curl-machine': 0.4,
  'hip-thrust': 0.9,
  'dumbbell-glute-bridge': 0.3,
  'kettlebell-swing': 0.22,
  'dumbbell-calf-raise': 0.25,
  'calf-raise-machine': 0.8,
  'suitcase-carry': 0.25,
  'cable-press-out': 0.15,
};

type Lifter = { weightKg: number; gender: string; level: string };

/** Light dumbbells come in small steps. */
const stepOf = ({ equipment }: CatalogueExercise, kg: number) => {
  if (equipment === 'Barbell') return 2.5;
  return kg < 10 ? 1 : 2;
};

const firstLoad = (exercise: CatalogueExercise, { weightKg, gender, level }: Lifter) => {
  const share = SHARE_OF_WEIGHT[exercise.id as ExerciseId];
  if (!share) return null;
  const kg = weightKg * share * (gender === 'female' ? 0.7 : 1) * (level === 'beginner' ? 0.6 : 0.9);
  const step = stepOf(exercise, kg);
  return Math.max(step, Math.round(kg / step) * step);
};

/** Adds repetitions until the target is reached in every set, then weight: how most people are taught to progress. */
export const createLifting = (lifter: Lifter, random: SeededRandom) => {
  const pace = lifter.level === 'beginner' ? 2 : 1;
  const known = new Map<string, { weightKg: number | null; extraReps: number }>();

  return {
    /** The sets of one exercise of a session, in their order. */
    setsOf: ({ exerciseId, phase, ...target }: SessionExercise): SetInput[] => {
      const exercise = exerciseById.get(exerciseId)!;
      const state = known.get(exerciseId) ?? { weightKg: firstLoad(exercise, lifter), extraReps: 0 };
      const isMain = phase === 'main';
      const most = target.targetRepsMax ?? target.targetReps;
      const best = Math.min(most, target.targetReps + state.extraReps);
      const sets = Array.from({ length: target.targetSets }, (_, index): SetInput => {
        const isTired = index > 0 && index === target.targetSets - 1 && random.happens(0.4);
        return {
          exerciseId,
          setNumber: index + 1,
          reps: target.targetSeconds ? 0 : Math.max(1, best - (isTired ? 1 : 0)),
          durationSeconds: target.targetSeconds ?? undefined,
          weightKg: (isMain && state.weightKg) || undefined,
          rpe: isMain ? 7 + Math.min(index, 2) * 0.5 + (isTired ? 0.5 : 0) : undefined,
        };
      });

      const isMastered = sets.every(({ reps }, index) => reps >= (index ? most - 1 : most));
      if (!isMastered) known.set(exerciseId, { ...state, extraReps: state.extraReps + pace });
      else if (state.weightKg) {
        const weightKg = state.weightKg + stepOf(exercise, state.weightKg);
        known.set(exerciseId, { weightKg, extraReps: 0 });
      }
      return sets;
    },
    /** Who comes back after a break takes it easy with the same weights. */
    comeBack: () => {
      for (const [id, state] of known) known.set(id, { ...state, extraReps: 0 });
    },
  };
};

export type Lifting = ReturnType<typeof createLifting>;
