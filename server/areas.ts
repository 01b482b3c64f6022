import { account } from './account';
import { activities } from './activities';
import { aiCoach, aiStatus } from './aiCoach';
import { analytics } from './analytics';
import { analyticsEvents } from './analyticsEvents';
import { auth } from './auth';
import { barcodes } from './barcodes';
import { bookings } from './bookings';
import { checkIns } from './checkIns';
import { consents } from './consents';
import { dataExports } from './dataExports';
import { deviceSync } from './deviceSync';
import { devices } from './devices';
import { exercises } from './exercises';
import { foodEstimates } from './foodEstimates';
import { formReviews } from './formReviews';
import type { Settings } from './frame/settings';
import { guidance } from './guidance';
import { gym } from './gym';
import { healthConnections } from './healthConnections';
import { healthMetrics } from './healthMetrics';
import { healthspan } from './healthspan';
import { helpArticles } from './helpArticles';
import { learnArticles } from './learnArticles';
import { mealLogs } from './mealLogs';
import { mealPlans } from './mealPlans';
import { measurements } from './measurements';
import { medications } from './medications';
import { messages } from './messages';
import { mindfulnessLogs } from './mindfulnessLogs';
import { notificationPreferences } from './notificationPreferences';
import { notifications } from './notifications';
import { nutritionSummary } from './nutritionSummary';
import { nutritionTargets } from './nutritionTargets';
import { onboarding } from './onboarding';
import { partner } from './partner';
import { payments } from './payments';
import { plans } from './plans';
import { professionals } from './professionals';
import { profilePhoto } from './profilePhoto';
import { programs } from './programs';
import { progress } from './progress';
import { progressPhotos } from './progressPhotos';
import { purchases } from './purchases';
import { pushTokens } from './pushTokens';
import { recipes } from './recipes';
import { recommendations } from './recommendations';
import { recovery } from './recovery';
import { referrals } from './referrals';
import { relationships } from './relationships';
import { reminders } from './reminders';
import { routines } from './routines';
import { savedMeals } from './savedMeals';
import { savedRecipes } from './savedRecipes';
import { sessionCredits } from './sessionCredits';
import { sharing } from './sharing';
import { signedInSessions } from './signedInSessions';
import { supportTickets } from './supportTickets';
import { testControls } from './testControls';
import { timeline } from './timeline';
import { twoFactor } from './twoFactor';
import { waterLogs } from './waterLogs';
import { workoutSessionStart, workoutSessions } from './workoutSessions';
import { workoutSettings } from './workoutSettings';
import { workouts } from './workouts';

export const areasFor = (settings: Settings) => [
  account,
  activities,
  aiCoach,
  aiStatus,
  analytics,
  analyticsEvents,
  auth,
  barcodes,
  bookings,
  checkIns,
  consents,
  dataExports,
  devices,
  deviceSync,
  exercises,
  foodEstimates,
  formReviews,
  guidance,
  gym,
  healthConnections,
  healthMetrics,
  healthspan,
  helpArticles,
  learnArticles,
  mealLogs,
  mealPlans,
  measurements,
  medications,
  messages,
  mindfulnessLogs,
  notificationPreferences,
  notifications,
  nutritionSummary,
  nutritionTargets,
  onboarding,
  partner,
  payments,
  plans,
  professionals,
  profilePhoto,
  programs,
  progress,
  progressPhotos,
  purchases,
  pushTokens,
  recipes,
  recommendations,
  recovery,
  referrals,
  relationships,
  reminders,
  routines,
  savedMeals,
  savedRecipes,
  sessionCredits,
  sharing,
  signedInSessions,
  supportTickets,
  timeline,
  twoFactor,
  waterLogs,
  workouts,
  workoutSessions,
  workoutSessionStart,
  workoutSettings,
  ...(settings.testControls ? [testControls] : []),
];
