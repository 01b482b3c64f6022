import type { TrainingEquipment } from '../../../../src/api/training/workoutSettings';
import { memberTraining } from '../../../training/plan/memberTraining';
import type { Trainee } from '../../../training/workout/trainee';
import type { Asker } from '../../asker';
import { whetherItSays } from '../../question';

const EQUIPMENT: [TrainingEquipment, english: string][] = [
  ['barbell', 'barbell'],
  // Full ones are as good.
  ['dumbbells', 'dumbbell, dumbell, bottle'],
  ['cables', 'cable'],
  ['machines', 'machine'],
  ['bands', 'band, resistance band'],
  ['kettlebells', 'kettlebell'],
];
const named = EQUIPMENT.map(([equipment, english]) => ({
  equipment,
  isNamed: whetherItSays({ english }),
  isMissing: whetherItSays({
    english: english
      .split(', ')
      .flatMap((each) => [`no ${each}`, `without ${each}`, `dont have ${each}`])
      .join(', '),
  }),
}));

/** With nothing but the floor. */
export const withoutAny = (trainee: Trainee): Trainee => ({ ...trainee, equipment: ['bodyweight'] });

/** As the member trains today: with only the equipment that the question names, or without what it says is missing. */
export const traineeWithNamed = (asker: Asker): Trainee => {
  const { trainee } = memberTraining(asker);
  const missing = named.filter(({ isMissing }) => isMissing(asker.question));
  const there = named.filter((each) => !missing.includes(each) && each.isNamed(asker.question));
  if (there.length)
    return { ...trainee, equipment: [...there.map(({ equipment }) => equipment), 'bodyweight'] };
  const left = trainee.equipment?.filter((each) => !missing.some(({ equipment }) => equipment === each));
  return { ...trainee, equipment: left ?? trainee.equipment };
};
