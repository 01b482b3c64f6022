import type { EquipmentContext } from '../../../src/api/account/onboarding';
import type { TrainingEquipment } from '../../../src/api/training/workoutSettings';
import type { CatalogueExercise } from '../../content/exercises/exercise';

export const ALL_EQUIPMENT: TrainingEquipment[] = [
  'barbell',
  'dumbbells',
  'cables',
  'machines',
  'bands',
  'kettlebells',
  'bodyweight',
];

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

/** Where one of these stands, there are benches and racks too. */
const GYM_EQUIPMENT: TrainingEquipment[] = ['barbell', 'cables', 'machines'];

export const hasGym = (owned: TrainingEquipment[] | null) =>
  !owned || owned.some((each) => GYM_EQUIPMENT.includes(each));

export const hasEquipmentFor = (exercise: CatalogueExercise, owned: TrainingEquipment[] | null) =>
  !owned ||
  ((exercise.equipment === 'Bodyweight' || owned.includes(NEEDED[exercise.equipment])) &&
    (!exercise.needsGym || hasGym(owned)));
