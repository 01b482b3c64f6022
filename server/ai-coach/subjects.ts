import { cycle, greeting, notUnderstood, tellMore, welcome, whatIAm } from './answers/about';
import { asksByWeek } from './answers/byWeek';
import { dayMeant } from './answers/dayMeant';
import {
  appHelp,
  cravings,
  fasting,
  forOthers,
  logIt,
  motivation,
  timeOfDay,
  workoutLength,
} from './answers/everyday';
import { goodForm, progressSafely, setsAndReps, warmUp } from './answers/exercises';
import {
  burnt,
  eaten,
  lastWorkout,
  personalRecords,
  stepsTaken,
  streak,
  weightTrend,
} from './answers/logged';
import { mealAfterWorkout, mealBeforeWorkout, mealIdea, muchProtein, weekOfMeals } from './answers/meals';
import { muscleExercise } from './answers/muscles';
import { namedFood } from './answers/namedFood';
import { changePlan, howItGoes, planWeek, workoutInDetail, workoutToday } from './answers/plan';
import { profile } from './answers/profile';
import {
  calmDown,
  lastNight,
  recoverFaster,
  restDay,
  sleepAndTraining,
  soreMuscles,
} from './answers/recovery';
import {
  buildMuscle,
  caloriesToday,
  foodForTraining,
  loseWeight,
  ownWeight,
  proteinTarget,
  supplements,
  waterToday,
} from './answers/targets';
import type { Answer } from './asker';

/** The first where the question names another day, or whole weeks. */
const todayOr =
  (earlier: Answer, today: Answer): Answer =>
  (asker) =>
    (dayMeant(asker) || asksByWeek(asker) ? earlier : today)(asker);

/** What members ask about. Each subject is recognised by the examples in the file of its name. */
export const SUBJECTS = {
  'about/appHelp': appHelp,
  'about/forOthers': forOthers,
  'about/greeting': greeting,
  'about/justTelling': tellMore,
  'about/logIt': logIt,
  'about/somethingElse': ({ question }) => notUnderstood(question.text),
  'about/profile': profile,
  'about/thanks': welcome,
  'about/whatIAm': whatIAm,
  'body/calmDown': calmDown,
  'body/cycle': cycle,
  'body/lastNight': lastNight,
  'body/ownWeight': ownWeight,
  'body/sleepAndTraining': sleepAndTraining,
  'body/weightTrend': weightTrend,
  'food/buildMuscle': buildMuscle,
  'food/caloriesToday': todayOr(eaten, caloriesToday),
  'food/cravings': cravings,
  'food/eaten': eaten,
  'food/fasting': fasting,
  'food/foodForTraining': foodForTraining,
  'food/loseWeight': loseWeight,
  'food/mealAfterWorkout': mealAfterWorkout,
  'food/mealBeforeWorkout': mealBeforeWorkout,
  'food/mealIdea': mealIdea,
  'food/muchProtein': muchProtein,
  'food/namedFood': namedFood,
  'food/proteinTarget': todayOr(eaten, proteinTarget),
  'food/supplements': supplements,
  'food/waterToday': waterToday,
  'food/weekOfMeals': weekOfMeals,
  'training/burnt': burnt,
  'training/changePlan': changePlan,
  'training/goodForm': goodForm,
  'training/howItGoes': howItGoes,
  'training/lastWorkout': lastWorkout,
  'training/motivation': motivation,
  'training/muscleExercise': (asker) => muscleExercise(asker) ?? workoutToday(asker),
  'training/personalRecords': personalRecords,
  'training/planWeek': planWeek,
  'training/progressSafely': progressSafely,
  'training/recoverFaster': recoverFaster,
  'training/restDay': restDay,
  'training/setsAndReps': setsAndReps,
  'training/soreMuscles': soreMuscles,
  'training/steps': stepsTaken,
  'training/streak': streak,
  'training/timeOfDay': timeOfDay,
  'training/warmUp': warmUp,
  'training/workoutLength': workoutLength,
  'training/workoutToday': workoutInDetail,
} satisfies Record<string, Answer>;
