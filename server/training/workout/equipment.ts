import type { EquipmentContext } from '../../../src/api/account/onboarding';
import type { TrainingEquipment } from '../../../src/api/training/workoutSettings';
import type { CatalogueExercise } from '../../content/exercises/exercise';

/** Whether there are benches and racks too, where it stands. */
const IS_OF_GYM: Record<TrainingEquipment, boolean> = {
  barbell: true,
  dumbbells: false,
  cables: true,
  machines: true,
  bands: false,
  kettlebells: false,
  bodyweight: false,
};

export const ALL_EQUIPMENT = Object.keys(IS_OF_GYM) as TrainingEquipment[];

/** What there is where a member trains, until they say it more precisely in the workout settings. */
export const EQUIPMENT_AT: Record<EquipmentContext, TrainingEquipment[]> = {
  full_gym: ALL_EQUIPMENT,
  home_dumbbells_bands: ['dumbbells', 'bands', 'bodyweight'],
  home_bodyweight_only: ['bodyweight'],
  none_travel: ['bodyweight'],
};

const NEEDED: Record<CatalogueExercise['equipment'], TrainingEquipment> = {
  Barbell: 'barbell',
  Dumbbell: 'dumbbells',
  Kettlebell: 'kettlebells',
  Machine: 'machines',
  Cable: 'cables',
  Band: 'bands',
  Bodyweight: 'bodyweight',
};

export const hasGym = (owned: TrainingEquipment[] | null) => !owned || owned.some((each) => IS_OF_GYM[each]);

export const hasEquipmentFor = (exercise: CatalogueExercise, owned: TrainingEquipment[] | null) =>
  !owned ||
  ((exercise.equipment === 'Bodyweight' || owned.includes(NEEDED[exercise.equipment])) &&
    (!exercise.needsGym || hasGym(owned)));
