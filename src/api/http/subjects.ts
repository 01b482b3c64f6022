import { type TextKey, translate } from '../../i18n/translate';

/** What a change is about, by the beginning of its path, in the word that heads the member's page on it. */
const SUBJECTS = {
  '/auth': 'ui.more.consentWithdrawn.accountLabel',
  '/activities': 'ui.train.activityDetail.title',
  '/ai-coach': 'ui.today.aiAccess.open',
  '/check-ins': 'ui.more.progressOverview.checkIn',
  '/coaching': 'coaching.team.title',
  '/coaching/bookings': 'ui.coaching.sessionSummary.sessionFallbackTitle',
  '/coaching/conversations': 'coaching.messages.title',
  '/coaching/guidance-requests': 'guidance.title',
  '/devices': 'ui.more.healthConnect.connectedDevices',
  '/food-estimates': 'nav.fuel',
  '/form-analysis': 'ui.train.train.toolFormAnalysis',
  '/health-connections': 'ui.more.healthConnect.title',
  '/healthspan': 'ui.progress.healthspan.title',
  '/meal-logs': 'nav.fuel',
  '/measurements': 'ui.more.progressOverview.measurements',
  '/medications': 'ui.more.medicationList.title',
  '/mindfulness-logs': 'ui.more.streakTracker.categoryMindfulness',
  '/notifications': 'ui.today.notifications.title',
  '/nutrition/meal-plans': 'ui.fuel.mealPlan.title',
  '/payments': 'purchases.title',
  '/plans': 'ui.today.schedule.yourPlan',
  '/programs': 'ui.train.train.tabPrograms',
  '/progress-photos': 'ui.timeline.timelineMonth.progressPhotos',
  '/recipes': 'ui.fuel.recipes.title',
  '/recommendations': 'ui.today.schedule.yourPlan',
  '/recovery': 'nav.recover',
  '/reminders': 'ui.more.reminders.title',
  '/routines': 'ui.train.routines.title',
  '/saved-meals': 'ui.fuel.logMeal.savedMeals',
  '/saved-recipes': 'ui.more.savedRecipes.title',
  '/support': 'ui.more.support.title',
  '/users/me': 'ui.more.consentWithdrawn.accountLabel',
  '/users/me/2fa': 'ui.more.security.twoFactorTitle',
  '/users/me/consents': 'ui.more.privacySettings.title',
  '/users/me/exercise-rest': 'ui.train.workoutSettings.title',
  '/users/me/exports': 'ui.more.downloadData.title',
  '/users/me/notification-preferences': 'ui.more.notificationSettings.title',
  '/users/me/onboarding': 'ui.progress.healthspanAnswers.title',
  '/users/me/partner-code': 'ui.more.partnerCode.title',
  '/users/me/password': 'ui.more.security.passwordPlaceholder',
  '/users/me/photo': 'ui.components.profilePhotoSheet.title',
  '/users/me/sessions': 'ui.more.security.activeSessions',
  '/users/me/workout-settings': 'ui.train.workoutSettings.title',
  '/water-logs': 'ui.today.today.water',
  '/workout-sessions': 'ui.train.workoutDetail.title',
  '/workouts': 'ui.train.workoutDetail.title',
} satisfies Record<string, TextKey>;

type Subject = keyof typeof SUBJECTS;

/** The longest beginning that the path has. */
export const subjectOf = (path: string): Subject =>
  (Object.keys(SUBJECTS) as Subject[])
    .filter((subject) => `${path}/`.startsWith(`${subject}/`))
    .reduce((one, other) => (one.length > other.length ? one : other), '/auth');

export const nameOfSubject = (path: string) => translate(SUBJECTS[subjectOf(path)]);
