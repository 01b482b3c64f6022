import type { GymSwapSuggestion, GymWorkoutExercise } from '../../../src/api/training/gym';
import type { WorkoutDetail } from '../../../src/api/training/workouts';
import { exerciseById } from '../../content/exerciseCatalogue';
import type { CatalogueExercise } from '../../content/exercises/exercise';
import { toExercise } from '../workout/exerciseRecord';
import { substitutesFor } from '../workout/substitutes';
import type { Trainee } from '../workout/trainee';
import type { gymToday } from './gymToday';

type Equipment = ReturnType<typeof gymToday>['equipment'];

/** Where an exercise is done, what works first; nothing for one that takes no equipment, or none that the gym has. */
const placeFor = (equipment: Equipment, exerciseId: string) => {
  const places = equipment.filter(({ exercises }) => exercises.some((id) => id === exerciseId));
  return places.find(({ available }) => available) ?? places[0];
};

/** A workout held against what works at a gym, with a stand-in for each exercise that can't be done there today. */
export const gymWorkout = (
  { exercises }: WorkoutDetail,
  equipment: Equipment,
  trainee: Trainee,
  lastWeightOf: (exerciseId: string) => number | null,
): { exercises: GymWorkoutExercise[]; swapSuggestions: GymSwapSuggestion[] } => {
  const taken = new Set(exercises.map(({ exercise }) => exercise.id));
  const isPossible = ({ id, equipment: kind, needsGym }: CatalogueExercise) =>
    placeFor(equipment, id)?.available ?? (!needsGym && (kind === 'Bodyweight' || kind === 'Band'));

  const swapSuggestions = exercises.flatMap(({ id, exercise }): GymSwapSuggestion[] => {
    const planned = exerciseById.get(exercise.id)!;
    if (isPossible(planned)) return [];
    const place = placeFor(equipment, exercise.id);
    const to = substitutesFor(planned, trainee).find((each) => !taken.has(each.id) && isPossible(each));
    if (!to) return [];
    taken.add(to.id);
    return [
      {
        workoutExerciseId: id,
        from: { id: exercise.id, name: exercise.name },
        to: toExercise(to),
        toEquipmentLabel: placeFor(equipment, to.id)?.name ?? null,
        unavailableEquipmentName: place?.name ?? planned.equipment,
        updatedAt: place?.availabilityUpdatedAt ?? null,
        reason: place
          ? `Your gym has marked its ${place.name.toLowerCase()} as out of order.`
          : `Your gym lists no equipment for ${planned.name}.`,
      },
    ];
  });

  return {
    exercises: exercises.map((row) => {
      const place = placeFor(equipment, row.exercise.id);
      return {
        workoutExerciseId: row.id,
        name: row.exercise.name,
        phase: row.phase,
        sets: row.targetSets,
        reps: row.targetReps,
        seconds: row.targetSeconds,
        lastWeightKg: lastWeightOf(row.exercise.id),
        equipment: row.exercise.equipment,
        equipmentLabel: place?.name ?? null,
        gymUnavailable: !isPossible(exerciseById.get(row.exercise.id)!),
        source: row.source,
        setByCoach: row.setByCoach,
        targetWeightKg: row.targetWeightKg,
        coachNote: row.coachNote,
      };
    }),
    swapSuggestions,
  };
};
