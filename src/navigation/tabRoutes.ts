import type { NavigatorScreenParams } from '@react-navigation/native';
import type { ConsentType } from '../api/account/consents';
import type { ActivityKind } from '../api/activity/activities';
import type { CoachBooking } from '../api/coaching/bookings';
import type { OfferingServiceType, ServiceType } from '../api/coaching/professionals';
import type { Device, DeviceKind } from '../api/health/devices';
import type { HealthMetricKey } from '../api/health/healthMetrics';
import type { BarcodeProduct } from '../api/nutrition/barcodes';
import type { FoodEstimate } from '../api/nutrition/foodEstimates';
import type { MealType } from '../api/nutrition/mealLogs';
import type { TimelineEvent } from '../api/progress/timeline';
import type { Medication } from '../api/reminders/medications';
import type { Reminder } from '../api/reminders/reminders';
import type { Recommendation } from '../api/training/recommendations';
import type { LearnTopic } from '../lib/help/learnTopics';
import type { TicketCategory } from '../lib/help/ticketCategories';

/** The routes of each tab's stack with their parameters; every stack opens at its first. */

export type TodayRoutes = {
  TodayHome: undefined;
  Notifications: undefined;
  Search: undefined;
  Schedule: undefined;
  DailyReview: undefined;
};

export type SwapReason = 'equipment_busy' | 'joint_pain' | 'preference' | 'home';
export type PainArea = 'neck' | 'shoulder' | 'elbow' | 'wrist' | 'back' | 'hip' | 'knee' | 'ankle' | 'other';

export type WorkoutRouteParams = {
  WorkoutDetail: { workoutId: string };
  ActiveWorkout: { workoutId: string; sessionId: string };
  SetRestTracker: { workoutId: string; sessionId: string; exerciseIndex: number };
  WorkoutComplete: { sessionId: string; workoutName: string };
  ExerciseSwap: {
    workoutId: string;
    workoutExerciseId: string;
    exerciseId: string;
    /** Given together, for a swap within a running workout. */
    sessionId?: string;
    sessionExerciseId?: string;
    reason?: SwapReason;
    painArea?: PainArea;
  };
  WorkoutSettings: undefined;
};

export type ActivityRouteParams = {
  ActivityTracker: { kind: ActivityKind };
  ActivityDetail: { activityId: string };
};

export type TrainingRouteParams = {
  ProgramsMarketplace: undefined;
  ProgramDetail: { programId: string };
  MyPrograms: undefined;
  ProgramProgress: { programId: string };
  ProgramCompletion: { programId: string };
  ExerciseLibrary: undefined;
  ExerciseDetail: { exerciseId: string };
  WorkoutHistory: undefined;
  SessionSets: { sessionId: string; workoutId?: string; workoutName: string };
  TrainingAnalytics: undefined;
  Routines: undefined;
  /** A new routine without an id. */
  RoutineEditor: { routineId?: string } | undefined;
  RemindersRoutines: undefined;
  /** `focus` opens it at the clips that were sent, with what the coach said. */
  FormAnalysis: { focus?: 'submissions' } | undefined;
  GymWorkout: undefined;
};

export type TrainRoutes = {
  TrainDashboard: undefined;
} & TrainingRouteParams &
  WorkoutRouteParams &
  ActivityRouteParams &
  PermissionRoutes;

export type BarcodePrefill = Extract<BarcodeProduct, { found: true }>['product'];
export type LogMealParams = { mealType?: MealType; barcodePrefill?: BarcodePrefill };

export type FuelRoutes = {
  FuelDashboard: undefined;
  Recipes: undefined;
  RecipeDetail: { recipeId: string };
  RecipeCookMode: { recipeId: string };
  LogMeal: LogMealParams | undefined;
  ConfirmFoodEstimate: { estimate: FoodEstimate };
  NutritionCalendar: undefined;
  BarcodeScanner: { mealType: MealType };
  SnapMeal: { mealType: MealType };
  MealPlan: undefined;
};

/** These stand in several stacks; each opens its own copy. */
type CycleRoutes = { Cycle: undefined; CycleSettings: undefined };
export type PermissionRoutes = { NotificationPermission: undefined };

export type RecoverRoutes = {
  RecoverHub: undefined;
  AiCoach: undefined;
  Recovery: undefined;
  ConnectedDevices: undefined;
  AddDevice: undefined;
  /** A device that the server already has comes with its id. */
  DevicePairing: {
    provider: Device['provider'];
    kind: DeviceKind;
    name: string;
    brand?: string;
    deviceId?: string;
  };
  SyncDashboard: { importDeviceId?: string } | undefined;
  YogaLibrary: undefined;
  YogaProgram: { programId: string };
  RoutineDetail: { routineId: string };
  GuidedSession: { routineId: string };
  GuidedBreathing: { patternId?: string; autoStart?: boolean } | undefined;
  Sleep: undefined;
  HealthMetric: { metric: HealthMetricKey };
  RecoveryTrends: undefined;
  WatchWorkouts: undefined;
} & CycleRoutes &
  PermissionRoutes;

/** A section of its own within the More stack. */
export type ProgressRoutes = {
  Progress: undefined;
  BodyComposition: undefined;
  /** One part after the other, unless the whole list is asked for. */
  LogMeasurement: { view?: 'list' } | undefined;
  LogWeight: undefined;
  MeasurementHistory: undefined;
  MeasurementCompare: { fromId?: string; toId?: string } | undefined;
  StreakTracker: undefined;
  ProgressPhotos: undefined;
  CheckIn: undefined;
  ProgressReview: undefined;
  WhyThisChanged: { recommendation?: Recommendation } | undefined;
  ProgressInsights: undefined;
  DecisionHistory: undefined;
  Healthspan: undefined;
  HealthspanAnswers: undefined;
  HealthReadings: { kind?: 'blood_pressure' | 'vo2max' } | undefined;
  HealthTrends: undefined;
};

export type AccountRouteParams = {
  Profile: undefined;
  EditProfile: undefined;
  CountrySelection: undefined;
  MeasurementUnits: undefined;
  Appearance: undefined;
  SavedRecipes: undefined;
  MyGoals: undefined;
  HealthSafety: undefined;
  FoodPreferences: undefined;
  SettingsHub: undefined;
  SuggestionsSettings: undefined;
  LanguageSelection: undefined;
  DownloadData: undefined;
  /** `focus` opens it at the deletion of the account. */
  Security: { focus?: 'delete' } | undefined;
  PrivacySettings: undefined;
  ConsentWithdrawn: { type: Exclude<ConsentType, 'marketing_emails'> };
  Referral: undefined;
  TimelineOverview: undefined;
  /** `month` is 0 to 11; the present month without them. */
  TimelineMonth: { year?: number; month?: number } | undefined;
  TimelineEvent: { event: TimelineEvent };
  TimelineReport: undefined;
  HelpArticleList: { category: string; title: string };
  HelpArticle: { slug: string };
  Learn: { topic?: LearnTopic } | undefined;
  LearnArticle: { slug: string };
  Support: undefined;
  SupportTicketForm: { category?: TicketCategory } | undefined;
  SupportTicketDetail: { ticketId: string };
};

type GymRouteParams = {
  PartnerCode: undefined;
  PartnerCodeProblems: { reason?: 'not_found' | 'expired' | 'already_linked'; code?: string } | undefined;
  MyGym: undefined;
};

export type ReminderRouteParams = {
  Reminders: undefined;
  /** A new reminder without a record. */
  ReminderForm: { reminder?: Reminder } | undefined;
  NotificationSettings: undefined;
  MedicationList: undefined;
  /** A new medicine without a record. `begun` was told before it was clear that this is a medicine. */
  MedicationForm: { medication?: Medication; begun?: Partial<Medication> } | undefined;
  MedicineDue: undefined;
  /** `scheduledFor` is the dose's instant as ISO text. */
  MedicineOccurrence: { medicationId: string; scheduledFor: string };
};

export type CoachRouteParams = {
  ProfessionalRelationship: undefined;
  RequestGuidance: undefined;
  Purchases: undefined;
  CoachDiscovery: { serviceType?: OfferingServiceType } | undefined;
  CoachProfileDetail: { professionalId: string };
  /** `preferredDate` is YYYY-MM-DD. */
  BookingServiceSelection: {
    professionalId: string;
    offeringId?: string;
    preferredDate?: string;
    rebookPaymentId?: string;
  };
  RequestCoach: { professionalId: string };
  RequestStatus: { relationshipId: string };
  /** `context` is a line that describes the session. */
  RateSession: { bookingId: string; coachName: string; context?: string };
  RescheduleSession: {
    bookingId: string;
    professionalId: string;
    professionalFullName: string;
    scheduledAt: string;
    offeringLabel: string;
  };
  BookingConfirmation: { booking: CoachBooking };
  MyProfessionalTeam: undefined;
  ChangeProfessional: { relationshipId: string; professionalFullName: string; serviceType: ServiceType };
  Conversations: undefined;
  MessageThread: { professionalId: string; fullName: string };
  CoachSessions: undefined;
  SessionSummary: { bookingId: string };
  SessionCredits: undefined;
};

export type MoreRoutes = {
  MoreHub: undefined;
  ProgressSection: NavigatorScreenParams<ProgressRoutes> | undefined;
  AppleHealthDevices: undefined;
  HealthConnect: undefined;
} & AccountRouteParams &
  GymRouteParams &
  ReminderRouteParams &
  CoachRouteParams &
  CycleRoutes &
  PermissionRoutes;

export type TabStacks = {
  Today: TodayRoutes;
  Train: TrainRoutes;
  Fuel: FuelRoutes;
  Recover: RecoverRoutes;
  More: MoreRoutes;
};

export type TabName = keyof TabStacks;
