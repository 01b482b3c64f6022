import type { WorkoutDetail } from '../../src/api/training/workouts';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberTraining } from './plan/memberTraining';
import { readPopularWorkouts, trendingWorkout } from './trendingWorkout';
import { withPicture } from './workout/exerciseRecord';

export const workouts = area('/workouts', (tools) => {
  const { get, member, db, settings } = tools;
  const popularWorkouts = readPopularWorkouts(tools);

  get('/trending', () => trendingWorkout(tools, popularWorkouts()));

  get('/:workoutId', ({ params }) => {
    const workout = memberTraining(tools).workout(params.workoutId);
    if (!workout) throw notFound("We couldn't find that workout.");
    const rests = db.exerciseRests.list({ memberId: member().id });
    return {
      ...workout,
      exercises: workout.exercises.map((row) => {
        const { restSeconds } = rests.find(({ exerciseId }) => exerciseId === row.exercise.id) ?? row;
        return { ...row, exercise: withPicture(row.exercise, settings), restSeconds };
      }),
    } satisfies WorkoutDetail;
  });
});
