import { account } from './account/account';
import { analyticsEvents } from './account/analyticsEvents';
import { auth } from './account/auth';
import { consents } from './account/consents';
import { dataExports } from './account/dataExports';
import { onboarding } from './account/onboarding';
import { profilePhoto } from './account/profilePhoto';
import { sharing } from './account/sharing';
import { signedInSessions } from './account/signedInSessions';
import { twoFactor } from './account/twoFactor';
import { activities } from './activity/activities';
import { aiCoach, aiStatus } from './ai-coach/aiCoach';
import { bookings } from './coaching/bookings';
import { formReviews } from './coaching/formReviews';
import { guidance } from './coaching/guidance';
import { messages } from './coaching/messages';
import { payments } from './coaching/payments';
import { checkoutStandIn } from './coaching/payments/checkoutStandIn';
import { professionals } from './coaching/professionals';
import { purchases } from './coaching/purchases';
import { relationships } from './coaching/relationships';
import { sessionCredits } from './coaching/sessionCredits';
import { pageHost } from './frame/pageHost';
import type { Settings } from './frame/settings';
import { deviceSync } from './health/deviceSync';
import { devices } from './health/devices';
import { healthConnections } from './health/healthConnections';
import { healthMetrics } from './health/healthMetrics';
import { mindfulnessLogs } from './health/mindfulnessLogs';
import { recovery } from './health/recovery';
import { helpArticles } from './help/helpArticles';
import { learnArticles } from './help/learnArticles';
import { referrals } from './help/referrals';
import { supportTickets } from './help/supportTickets';
import { barcodes } from './nutrition/barcodes';
import { foodEstimates } from './nutrition/foodEstimates';
import { mealLogs } from './nutrition/mealLogs';
import { mealPlans } from './nutrition/mealPlans';
import { nutritionSummary } from './nutrition/nutritionSummary';
import { nutritionTargets } from './nutrition/nutritionTargets';
import { recipes } from './nutrition/recipes';
import { savedMeals } from './nutrition/savedMeals';
import { savedRecipes } from './nutrition/savedRecipes';
import { waterLogs } from './nutrition/waterLogs';
import { checkIns } from './progress/checkIns';
import { healthspan } from './progress/healthspan';
import { measurements } from './progress/measurements';
import { progress } from './progress/progress';
import { progressPhotos } from './progress/progressPhotos';
import { timeline } from './progress/timeline';
import { medications } from './reminders/medications';
import { notificationPreferences } from './reminders/notificationPreferences';
import { notifications } from './reminders/notifications';
import { pushTokens } from './reminders/pushTokens';
import { reminders } from './reminders/reminders';
import { testControls } from './testControls';
import { analytics } from './training/analytics';
import { exercises } from './training/exercises';
import { gym } from './training/gym';
import { partner } from './training/partner';
import { plans } from './training/plans';
import { programs } from './training/programs';
import { recommendations } from './training/recommendations';
import { routines } from './training/routines';
import { workoutSessionStart, workoutSessions } from './training/workoutSessions';
import { workoutSettings } from './training/workoutSettings';
import { workouts } from './training/workouts';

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
  pageHost,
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
  ...(settings.takesPayments ? [checkoutStandIn] : []),
  ...(settings.testControls ? [testControls] : []),
];
