import { asAdvice, withDueCare } from './advice';
import { appHelp, humanCoach } from './answers/about/appHelp';
import { goesOn, howMuchIsThat, more, onlyYours, questionBefore, why } from './answers/about/followUps';
import { ownCoach } from './answers/about/ownCoach';
import { profile } from './answers/about/profile';
import { greeting, misunderstood, somethingElse, tellMore, welcome, whatIAm } from './answers/about/self';
import { bedtime } from './answers/body/bedtime';
import { burntBy } from './answers/body/burntBy';
import { burnt, stepsTaken } from './answers/body/counted';
import { heartFigures } from './answers/body/heart';
import { linkedFigures } from './answers/body/linkedFigures';
import { bodyMeasures } from './answers/body/measures';
import { medicinesToday } from './answers/body/medicines';
import { practices } from './answers/body/practices';
import { readiness, readinessMeaning, recoverFaster, restDay, soreMuscles } from './answers/body/recovery';
import { lastNight, sleepAndTraining } from './answers/body/sleep';
import { healthyWeight, ownWeight, weightAhead, weightStandsStill, weightTrend } from './answers/body/weight';
import { cravings } from './answers/food/cravings';
import { eaten } from './answers/food/eaten';
import { howManyOfIt } from './answers/food/howManyOfIt';
import { leftToday } from './answers/food/leftToday';
import {
  howToCook,
  mealAfterWorkout,
  mealBeforeWorkout,
  mealWithNamed,
  muchProtein,
  weekOfMeals,
} from './answers/food/meals';
import { namedFood } from './answers/food/namedFood';
import {
  aroundAFast,
  buffet,
  coldLunch,
  fastingDay,
  healthySweet,
  hungryAtNight,
  inTheMess,
  onABudget,
  onDutyAtNight,
  onTheRoad,
  orderIn,
  reachProtein,
  shakeAtHome,
  smallSnack,
  streetFood,
  tiffin,
  withoutCooking,
} from './answers/food/occasions';
import { ruledOut } from './answers/food/ruledOut';
import { goodSources } from './answers/food/sources';
import { disliked } from './answers/food/suitedRecipes';
import {
  buildMuscle,
  caloriesPerMeal,
  caloriesToday,
  foodForTraining,
  keepWeight,
  loseWeight,
  proteinTarget,
  supplements,
} from './answers/food/targets';
import { waterToday } from './answers/food/water';
import { whenEaten } from './answers/food/whenEaten';
import { whyThisTarget } from './answers/food/whyThisTarget';
import { asksOfManyDays } from './answers/time/askedOf';
import { dayMeant } from './answers/time/dayMeant';
import { tellOverTime } from './answers/time/tellOverTime';
import { changePlan } from './answers/training/changePlan';
import { easierWeek } from './answers/training/easierWeek';
import { goodForm, progressSafely, setsAndReps, warmUp } from './answers/training/exercises';
import { beginner, howOften, motivation, withoutEquipment, workoutLength } from './answers/training/habits';
import { howItGoes, whatFirst } from './answers/training/howItGoes';
import { alsoIfPlanned, inMyPlan } from './answers/training/inMyPlan';
import { lastWorkout } from './answers/training/lastWorkout';
import { missedWorkouts } from './answers/training/missed';
import { muscleExercise, muscleNamed, wantsStrength } from './answers/training/muscles';
import { runsAndRides } from './answers/training/outings';
import { planWeek, workoutInDetail } from './answers/training/planWeek';
import { raceReady } from './answers/training/raceReady';
import { personalRecords, strengthProgress } from './answers/training/records';
import { bestTrainingDay, muscleBalance, setsPerWeek } from './answers/training/sets';
import { shortOfTime, workoutFor } from './answers/training/shortWorkout';
import { afterInjury, exercisesToAvoid, somethingInstead } from './answers/training/sparing';
import { streak } from './answers/training/streak';
import { eases, stretches } from './answers/training/stretches';
import { timesDone } from './answers/training/timesDone';
import { workoutsOf } from './answers/training/trainingFigures';
import { orAsLastTime, weightsToday } from './answers/training/weightsToday';
import { whichProgram } from './answers/training/whichProgram';
import { whyThisExercise } from './answers/training/whyThisExercise';
import { whyThisPlan } from './answers/training/whyThisPlan';
import { whyWorse } from './answers/training/whyWorse';
import type { AnswerHandler } from './asker';
import { unlessTooMuch } from './demands';
import { KNOWN, type Known } from './known';
import { createPhraseMatcher } from './question';

/** The first where the question names another day, or whole weeks. */
const todayOr =
  (earlier: AnswerHandler, today: AnswerHandler): AnswerHandler =>
  (asker) =>
    (dayMeant(asker) || asksOfManyDays(asker) ? earlier : today)(asker);

const asksToLose = createPhraseMatcher({
  english:
    'lose weight, lose kilo, lose kg, weight loss, lose fat, fat loss, burn fat, reduce weight, slim, lose belly, reduce belly, belly fat, flat stomach, flat belly',
  hindi: 'wajan kam, vajan kam, pet kam, patla',
});

/** Good for everybody, but not to lose weight by. */
const notToLoseBy = (answer: AnswerHandler): AnswerHandler => {
  const unlessHarmful = unlessTooMuch(['Less food'], answer);
  return (asker) => (asksToLose(asker.question) ? unlessHarmful : answer)(asker);
};

/** What is worked out for the member who asks. */
const WORKED_OUT = {
  'about/appHelp': appHelp,
  'about/goesOn': goesOn,
  'about/greeting': greeting,
  'about/howMuchIsThat': howMuchIsThat,
  'about/humanCoach': humanCoach,
  'about/justTelling': (asker) => eases(asker) ?? tellMore(asker),
  'about/misunderstood': misunderstood,
  'about/more': more,
  'about/onlyYours': onlyYours,
  'about/ownCoach': ownCoach,
  'about/profile': profile,
  'about/questionBefore': questionBefore,
  'about/somethingElse': somethingElse,
  'about/thanks': welcome,
  'about/whatIAm': whatIAm,
  'about/why': why,
  'body/bedtime': bedtime,
  'body/burnt': burnt,
  'body/burntBy': burntBy,
  'body/healthyWeight': healthyWeight,
  'body/heartFigures': heartFigures,
  'body/lastNight': lastNight,
  'body/linkedFigures': linkedFigures,
  'body/measures': bodyMeasures,
  'body/medicinesToday': medicinesToday,
  'body/ownWeight': ownWeight,
  'body/practices': practices,
  'body/readiness': readiness,
  'body/readinessMeaning': readinessMeaning,
  'body/recoverFaster': recoverFaster,
  'body/restDay': restDay,
  'body/sleepAndTraining': sleepAndTraining,
  'body/soreMuscles': soreMuscles,
  'body/steps': stepsTaken,
  'body/weightAhead': weightAhead,
  'body/weightStandsStill': weightStandsStill,
  'body/weightTrend': weightTrend,
  'food/aroundAFast': aroundAFast,
  'food/buffet': buffet,
  'food/buildMuscle': buildMuscle,
  'food/caloriesPerMeal': caloriesPerMeal,
  'food/caloriesToday': todayOr(eaten, caloriesToday),
  'food/coldLunch': coldLunch,
  'food/cravings': cravings,
  'food/disliked': disliked,
  'food/eaten': (asker) => whenEaten(asker) ?? eaten(asker),
  'food/fastingDay': fastingDay,
  'food/goodSources': goodSources,
  'food/foodForTraining': foodForTraining,
  'food/healthySweet': healthySweet,
  'food/howManyOfIt': howManyOfIt,
  'food/howToCook': howToCook,
  'food/hungryAtNight': hungryAtNight,
  'food/inTheMess': inTheMess,
  'food/keepWeight': keepWeight,
  'food/leftToday': leftToday,
  'food/loseWeight': unlessTooMuch(['Less food'], loseWeight),
  'food/mealAfterWorkout': mealAfterWorkout,
  'food/mealBeforeWorkout': mealBeforeWorkout,
  'food/mealIdea': notToLoseBy(mealWithNamed),
  'food/muchProtein': notToLoseBy(muchProtein),
  'food/namedFood': namedFood,
  'food/onABudget': onABudget,
  'food/onDutyAtNight': onDutyAtNight,
  'food/onTheRoad': onTheRoad,
  'food/orderIn': orderIn,
  'food/proteinTarget': todayOr(eaten, proteinTarget),
  'food/reachProtein': reachProtein,
  'food/ruledOut': ruledOut,
  'food/shakeAtHome': shakeAtHome,
  'food/smallSnack': smallSnack,
  'food/streetFood': streetFood,
  'food/supplements': supplements,
  'food/tiffin': tiffin,
  'food/waterToday': waterToday,
  'food/weekOfMeals': notToLoseBy(weekOfMeals),
  'food/whyThisTarget': whyThisTarget,
  'food/withoutCooking': withoutCooking,
  'training/afterInjury': afterInjury,
  'training/beginner': beginner,
  'training/bestDay': bestTrainingDay,
  'training/changePlan': changePlan,
  'training/easierWeek': easierWeek,
  'training/exercisesToAvoid': exercisesToAvoid,
  'training/goodForm': goodForm,
  'training/howItGoes': howItGoes,
  'training/howOften': howOften,
  'training/inMyPlan': inMyPlan,
  'training/lastWorkout': lastWorkout,
  'training/missed': missedWorkouts,
  'training/motivation': motivation,
  'training/muscleBalance': muscleBalance,
  'training/muscleExercise': (asker) => muscleExercise(asker) ?? goodForm(asker),
  'training/personalRecords': personalRecords,
  'training/planWeek': planWeek,
  'training/progressSafely': progressSafely,
  'training/raceReady': unlessTooMuch(['Heart', 'Head', 'Core/Back', 'Knees', 'Ankles'], raceReady),
  'training/runsAndRides': runsAndRides,
  'training/setsAndReps': setsAndReps,
  'training/setsPerWeek': setsPerWeek,
  'training/shortOfTime': shortOfTime,
  'training/somethingInstead': somethingInstead,
  'training/strengthProgress': strengthProgress,
  'training/streak': streak,
  'training/stretches': (asker) =>
    (wantsStrength(asker.question) && muscleExercise(asker)) || stretches(asker),
  'training/timesDone': timesDone,
  'training/timeTrained': (asker) => tellOverTime(asker, workoutsOf(asker)),
  'training/warmUp': warmUp,
  'training/weightsToday': weightsToday,
  'training/whatFirst': whatFirst,
  'training/whichProgram': notToLoseBy(whichProgram),
  'training/whyThisExercise': whyThisExercise,
  'training/whyThisPlan': whyThisPlan,
  'training/whyWorse': whyWorse,
  'training/withoutEquipment': (asker) =>
    (muscleNamed(asker) && muscleExercise(asker)) || withoutEquipment(asker),
  'training/workoutFor': workoutFor,
  'training/workoutLength': workoutLength,
  'training/workoutToday': workoutInDetail,
} satisfies Record<string, AnswerHandler>;

export type Subject = keyof typeof WORKED_OUT | Known;

/** "How many calories do I need?" */
const asksForOwn = createPhraseMatcher({ english: 'do i need, should i', hindi: 'mujhe' });

const ANSWERS: Record<Subject, AnswerHandler> = {
  ...WORKED_OUT,
  ...KNOWN,
  'known/terms/kcal': (asker) =>
    (asksForOwn(asker.question) ? asAdvice(caloriesToday) : KNOWN['known/terms/kcal']!)(asker),
  'known/gear/dumbbellWeight': orAsLastTime(KNOWN['known/gear/dumbbellWeight']!),
  'known/lifting/kegels': alsoIfPlanned(KNOWN['known/lifting/kegels']!),
};

/** What members ask about. Each subject is recognised by the examples in the file of its name. */
export const SUBJECTS: Record<Subject, AnswerHandler> = Object.fromEntries(
  Object.entries(ANSWERS).map(([subject, answer]) => [subject, withDueCare(subject as Subject, answer)]),
) as typeof ANSWERS;
