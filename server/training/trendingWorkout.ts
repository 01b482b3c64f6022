import type { TrendingWorkout } from '../../src/api/training/workouts';
import { programById, workoutById } from '../content/programCatalogue';
import type { Tools } from '../frame/area';
import { addMinutes } from '../frame/clock';
import { RECIPE_BOOK } from '../nutrition/recipeBook';
import { memberTraining } from './plan/memberTraining';
import { GENTLE_PROGRAM, limitOf } from './plan/programLimits';
import { pictureOf } from './programs';
import { mustGoEasy, mustKeepWeight } from './workout/trainee';

const DAYS_MINUTES = 30 * 24 * 60;
/** Fewer would tell what somebody trains. */
const FEWEST_MEMBERS = 3;

/** While nothing is popular. */
const PICK = 'strength-basics-squat-push';
const GENTLE_WORKOUTS = programById.get(GENTLE_PROGRAM)!.workouts.map(({ id }) => id);

/** Looks through everybody's workouts, and so only once an hour. */
export const readPopularWorkouts = ({ db, clock }: Pick<Tools, 'db' | 'clock'>) => {
  let [readAt, ids]: [Date, string[]] = [new Date(0), []];
  return () => {
    const now = clock.worldTime();
    if (addMinutes(readAt, 60) <= now) {
      const since = addMinutes(now, -DAYS_MINUTES).toISOString();
      [readAt, ids] = [now, db.workoutSessions.popular(since, FEWEST_MEMBERS).map((each) => each.workoutId)];
    }
    return ids;
  };
};

/** What many members train at the moment, or else a good one to begin with. */
export const trendingWorkout = (tools: Tools, popular: string[]): TrendingWorkout => {
  const { settings } = tools;
  const { trainee, workout } = memberTraining(tools);
  const isEasy = mustGoEasy(trainee);
  // What others do could harm them.
  const isLimited = isEasy || mustKeepWeight(trainee);
  const suits = (workoutId: string) => {
    const found = workoutById.get(workoutId);
    return found && !(isLimited && limitOf(found.program.id, trainee));
  };
  const most = popular.find(suits);
  const id = most ?? (isEasy ? GENTLE_WORKOUTS[0]! : PICK);
  const { program } = workoutById.get(id)!;
  const { name, intensity, durationMinutes } = workout(id)!;
  return {
    basis: most ? 'most_started_30d' : 'editors_pick',
    workout: {
      id,
      name,
      imageUrl: pictureOf(program, settings),
      intensity,
      durationMinutes,
      programName: program.name,
    },
    catalog: { workouts: workoutById.size, recipes: RECIPE_BOOK.length },
  };
};
