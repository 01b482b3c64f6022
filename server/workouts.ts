import { area } from './frame/area';
import { notFound } from './frame/failures';
import { memberTraining } from './training/memberTraining';

export const workouts = area('/workouts', (tools) => {
  const { get, notBuilt } = tools;
  notBuilt('GET', '/trending');

  get('/:workoutId', ({ params }) => {
    const workout = memberTraining(tools).workout(params.workoutId);
    if (!workout) throw notFound("We couldn't find that workout.");
    return workout;
  });
});
