import { PROVIDER_LABEL } from '../lib/health/healthProviders';
import { LEARN_TOPICS } from '../lib/help/learnTopics';
import { TICKET_CATEGORIES } from '../lib/help/ticketCategories';
import { type Addresses, oneOf, text, whole } from './addresses';
import type {
  FuelRoutes,
  MoreRoutes,
  ProgressRoutes,
  RecoverRoutes,
  TabStacks,
  TodayRoutes,
  TrainRoutes,
} from './tabRoutes';

const today: Addresses<TodayRoutes> = {
  TodayHome: '',
  Notifications: 'notifications',
  Search: 'search',
  Schedule: 'schedule',
  DailyReview: 'review',
};

const train: Addresses<TrainRoutes> = {
  TrainDashboard: '',
  ProgramsMarketplace: 'programs',
  ProgramDetail: ['program', { programId: text }],
  MyPrograms: 'my-programs',
  ProgramProgress: ['program-progress', { programId: text }],
  ProgramCompletion: ['program-completed', { programId: text }],
  WorkoutDetail: ['workout', { workoutId: text }],
  ActiveWorkout: ['active-workout', { workoutId: text, sessionId: text }],
  SetRestTracker: ['rest', { workoutId: text, sessionId: text, exerciseIndex: whole }],
  WorkoutComplete: ['workout-complete', { sessionId: text, workoutName: text }],
  ExerciseSwap: [
    'swap',
    {
      workoutId: text,
      workoutExerciseId: text,
      exerciseId: text,
      'sessionId?': text,
      'sessionExerciseId?': text,
      'reason?': oneOf('equipment_busy', 'joint_pain', 'preference', 'home'),
      'painArea?': oneOf('neck', 'shoulder', 'elbow', 'wrist', 'back', 'hip', 'knee', 'ankle', 'other'),
    },
  ],
  WorkoutSettings: 'settings',
  ExerciseLibrary: 'exercises',
  ExerciseDetail: ['exercise', { exerciseId: text }],
  WorkoutHistory: 'history',
  SessionSets: ['session', { sessionId: text, 'workoutId?': text, workoutName: text }],
  TrainingAnalytics: 'analytics',
  Routines: 'routines',
  RoutineEditor: ['routine', { 'routineId?': text }],
  RemindersRoutines: 'reminders',
  NotificationPermission: 'allow-notifications',
  ActivityTracker: ['activity', { kind: oneOf('run', 'ride') }],
  ActivityDetail: ['past-activity', { activityId: text }],
  FormAnalysis: ['form-analysis', { 'focus?': oneOf('submissions') }],
  GymWorkout: 'gym-workout',
};

const meal = oneOf('breakfast', 'lunch', 'dinner', 'snack');

const fuel: Addresses<FuelRoutes> = {
  FuelDashboard: '',
  Recipes: 'recipes',
  RecipeDetail: ['recipe', { recipeId: text }],
  RecipeCookMode: ['cook', { recipeId: text }],
  LogMeal: ['log-meal', { 'mealType?': meal }],
  ConfirmFoodEstimate: null,
  NutritionCalendar: 'calendar',
  BarcodeScanner: ['barcode', { mealType: meal }],
  SnapMeal: ['photo', { mealType: meal }],
  MealPlan: 'meal-plan',
};

const cycle = { Cycle: 'cycle', CycleSettings: 'cycle-settings' };

const recover: Addresses<RecoverRoutes> = {
  RecoverHub: '',
  AiCoach: 'ai-coach',
  Recovery: 'readiness',
  ConnectedDevices: 'devices',
  AddDevice: 'add-device',
  DevicePairing: [
    'device',
    {
      provider: oneOf(...(Object.keys(PROVIDER_LABEL) as (keyof typeof PROVIDER_LABEL)[])),
      kind: oneOf('watch', 'band', 'ring', 'scale', 'other'),
      name: text,
      'brand?': text,
      'deviceId?': text,
    },
  ],
  SyncDashboard: ['sync', { 'importDeviceId?': text }],
  YogaLibrary: 'yoga',
  YogaProgram: ['yoga-program', { programId: text }],
  RoutineDetail: ['routine', { routineId: text }],
  // It begins when it opens and is logged at its end: a link, or a tab that comes back, must not do that.
  GuidedSession: null,
  // Opened again it waits for the member, whatever started it before.
  GuidedBreathing: ['breathing', { 'patternId?': text }],
  Sleep: 'sleep',
  HealthMetric: [
    'metric',
    {
      metric: oneOf(
        'steps',
        'activeCalories',
        'activeMinutes',
        'distance',
        'sleep',
        'heartRate',
        'spo2',
        'hrv',
        'respiratoryRate',
        'bloodPressure',
        'vo2max',
        'weight',
      ),
    },
  ],
  RecoveryTrends: 'trends',
  WatchWorkouts: 'watch-workouts',
  NotificationPermission: 'allow-notifications',
  ...cycle,
};

const progress: Addresses<ProgressRoutes> = {
  Progress: '',
  BodyComposition: 'body-composition',
  LogMeasurement: ['log-measurement', { 'view?': oneOf('list') }],
  LogWeight: 'log-weight',
  MeasurementHistory: 'measurements',
  MeasurementCompare: ['compare', { 'fromId?': text, 'toId?': text }],
  StreakTracker: 'streak',
  ProgressPhotos: 'photos',
  CheckIn: 'check-in',
  ProgressReview: 'review',
  WhyThisChanged: 'why-this-changed',
  ProgressInsights: 'insights',
  DecisionHistory: 'decisions',
  Healthspan: 'healthspan',
  HealthspanAnswers: 'healthspan-answers',
  HealthReadings: ['readings', { 'kind?': oneOf('blood_pressure', 'vo2max') }],
  HealthTrends: 'health-trends',
};

const more: Addresses<MoreRoutes> = {
  MoreHub: '',
  Profile: 'profile',
  EditProfile: 'edit-profile',
  CountrySelection: 'country',
  ProgressSection: { path: 'progress', screens: progress },
  MeasurementUnits: 'units',
  Appearance: 'appearance',
  AppleHealthDevices: 'health-devices',
  PartnerCode: 'partner-code',
  PartnerCodeProblems: [
    'partner-code-problem',
    { 'reason?': oneOf('not_found', 'expired', 'already_linked'), 'code?': text },
  ],
  MyGym: 'gym',
  SavedRecipes: 'saved-recipes',
  MyGoals: 'goals',
  HealthSafety: 'health-safety',
  FoodPreferences: 'food-preferences',
  TimelineOverview: 'timeline',
  TimelineMonth: ['timeline-month', { 'year?': whole, 'month?': whole }],
  TimelineEvent: null,
  TimelineReport: 'timeline-report',
  Reminders: 'reminders',
  ReminderForm: 'reminder',
  SettingsHub: 'settings',
  SuggestionsSettings: 'suggestions',
  LanguageSelection: 'language',
  NotificationSettings: 'notifications',
  NotificationPermission: 'allow-notifications',
  DownloadData: 'download-data',
  HelpArticleList: ['help', { category: text, title: text }],
  HelpArticle: ['help-article', { slug: text }],
  Learn: ['learn', { 'topic?': oneOf(...LEARN_TOPICS) }],
  LearnArticle: ['learn-article', { slug: text }],
  Security: ['security', { 'focus?': oneOf('delete') }],
  PrivacySettings: 'privacy',
  // Opened again, it would tell of a withdrawal that isn't there.
  ConsentWithdrawn: null,
  Support: 'support',
  SupportTicketForm: ['new-ticket', { 'category?': oneOf(...TICKET_CATEGORIES) }],
  SupportTicketDetail: ['ticket', { ticketId: text }],
  Referral: 'referral',
  ProfessionalRelationship: 'coaching',
  RequestGuidance: 'request-guidance',
  Purchases: 'purchases',
  CoachDiscovery: ['coaches', { 'serviceType?': oneOf('fitness', 'nutrition', 'combined') }],
  CoachProfileDetail: ['coach', { professionalId: text }],
  BookingServiceSelection: [
    'book',
    { professionalId: text, 'offeringId?': text, 'preferredDate?': text, 'rebookPaymentId?': text },
  ],
  RequestCoach: ['request-coach', { professionalId: text }],
  RequestStatus: ['request', { relationshipId: text }],
  RateSession: ['rate-session', { bookingId: text, coachName: text, 'context?': text }],
  RescheduleSession: [
    'reschedule',
    {
      bookingId: text,
      professionalId: text,
      professionalFullName: text,
      scheduledAt: text,
      offeringLabel: text,
    },
  ],
  BookingConfirmation: null,
  MyProfessionalTeam: 'team',
  ChangeProfessional: [
    'change-coach',
    { relationshipId: text, professionalFullName: text, serviceType: oneOf('fitness', 'nutrition') },
  ],
  Conversations: 'messages',
  MessageThread: ['conversation', { professionalId: text, fullName: text }],
  HealthConnect: 'health-connect',
  MedicationList: 'medicines',
  MedicationForm: 'medicine',
  MedicineDue: 'medicines-due',
  MedicineOccurrence: ['dose', { medicationId: text, scheduledFor: text }],
  CoachSessions: 'sessions',
  SessionSummary: ['session', { bookingId: text }],
  SessionCredits: 'credits',
  ...cycle,
};

export const tabAddresses: {
  [Tab in keyof TabStacks]: { path: string; screens: Addresses<TabStacks[Tab]> };
} = {
  Today: { path: 'today', screens: today },
  Train: { path: 'train', screens: train },
  Fuel: { path: 'food', screens: fuel },
  Recover: { path: 'recovery', screens: recover },
  More: { path: 'more', screens: more },
};
