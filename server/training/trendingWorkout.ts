import type { TrendingWorkout } from '../../src/api/training/workouts';
import { programById, workoutById } from '../content/programCatalogue';
import type { Tools } from '../frame/area';
import { minutesAfter } from '../frame/clock';
import { BOOK } from '../nutrition/recipeBook';
import { memberTraining } from './plan/memberTraining';
import { GENTLE_PROGRAM, limitOf } from './plan/programLimits';
import { pictureOf } from './programs';
import { mustGoEasy } from './workout/trainee';

const DAYS_MINUTES = 30 * 24 * 60;
/** Fewer would tell what somebody trains. */
const FEWEST_MEMBERS = 3;

/** While nothing is popular. */
const PICK = 'strength-basics-squat-push';
const GENTLE_WORKOUTS = programById.get(GENTLE_PROGRAM)!.workouts.map(({ id }) => id);

/** What many members train at the moment, or else a good one to begin with. */
export const trendingWorkout = (tools: Tools): TrendingWorkout => {
  const { db, clock, settings } = tools;
  const { trainee, workout } = memberTraining(tools);
  const isEasy = mustGoEasy(trainee);
  // What others do could harm them.
  const isLimited = isEasy || trainee.isTooLight;
  const among = [...workoutById].flatMap(([id, { program }]) =>
    isLimited && limitOf(program.id, trainee) ? [] : id,
  );
  const since = minutesAfter(clock.now(), -DAYS_MINUTES).toISOString();
  const most = db.workoutSessions.mostStarted(since, among);
  const isPopular = most !== undefined && most.members >= FEWEST_MEMBERS;
  const id = isPopular ? most.workoutId : isEasy ? GENTLE_WORKOUTS[0]! : PICK;
  const { program } = workoutById.get(id)!;
  const { name, intensity, durationMinutes } = workout(id)!;
  return {
    basis: isPopular ? 'most_started_30d' : 'editors_pick',
    workout: {
      id,
      name,
      imageUrl: pictureOf(program, settings),
      intensity,
      durationMinutes,
      programName: program.name,
    },
    catalog: { workouts: workoutById.size, recipes: BOOK.length },
  };
};
