import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FoodPreferencesScreen } from '../../features/account/answers/FoodPreferencesScreen';
import { HealthSafetyScreen } from '../../features/account/answers/HealthSafetyScreen';
import { MyGoalsScreen } from '../../features/account/answers/MyGoalsScreen';
import { MoreScreen } from '../../features/account/more/MoreScreen';
import { ConsentWithdrawnScreen } from '../../features/account/privacy/ConsentWithdrawnScreen';
import { DownloadDataScreen } from '../../features/account/privacy/download/DownloadDataScreen';
import { PrivacySettingsScreen } from '../../features/account/privacy/PrivacySettingsScreen';
import { CountrySelectionScreen } from '../../features/account/profile/CountrySelectionScreen';
import { EditProfileScreen } from '../../features/account/profile/EditProfileScreen';
import { ProfileScreen } from '../../features/account/profile/ProfileScreen';
import { SecurityScreen } from '../../features/account/security/SecurityScreen';
import { AppearanceScreen } from '../../features/account/settings/AppearanceScreen';
import { LanguageSelectionScreen } from '../../features/account/settings/LanguageSelectionScreen';
import { MeasurementUnitsScreen } from '../../features/account/settings/MeasurementUnitsScreen';
import { SettingsHubScreen } from '../../features/account/settings/SettingsHubScreen';
import { SuggestionsSettingsScreen } from '../../features/account/settings/SuggestionsSettingsScreen';
import { BookingConfirmationScreen } from '../../features/coaching/booking/BookingConfirmationScreen';
import { BookingServiceSelectionScreen } from '../../features/coaching/booking/BookingServiceSelectionScreen';
import { CoachDiscoveryScreen } from '../../features/coaching/finding/directory/CoachDiscoveryScreen';
import { CoachProfileDetailScreen } from '../../features/coaching/finding/profile/CoachProfileDetailScreen';
import { ConversationsScreen } from '../../features/coaching/messages/ConversationsScreen';
import { MessageThreadScreen } from '../../features/coaching/messages/MessageThreadScreen';
import { PurchaseHistoryScreen } from '../../features/coaching/purchases/PurchaseHistoryScreen';
import { RequestCoachScreen } from '../../features/coaching/requests/ask/RequestCoachScreen';
import { RequestGuidanceScreen } from '../../features/coaching/requests/match/RequestGuidanceScreen';
import { RequestStatusScreen } from '../../features/coaching/requests/status/RequestStatusScreen';
import { CoachSessionsScreen } from '../../features/coaching/sessions/CoachSessionsScreen';
import { SessionCreditsScreen } from '../../features/coaching/sessions/credits/SessionCreditsScreen';
import { RescheduleSessionScreen } from '../../features/coaching/sessions/RescheduleSessionScreen';
import { RateSessionScreen } from '../../features/coaching/sessions/rating/RateSessionScreen';
import { SessionSummaryScreen } from '../../features/coaching/sessions/summary/SessionSummaryScreen';
import { ChangeProfessionalScreen } from '../../features/coaching/team/ChangeProfessionalScreen';
import { MyProfessionalTeamScreen } from '../../features/coaching/team/MyProfessionalTeamScreen';
import { ProfessionalRelationshipScreen } from '../../features/coaching/team/ProfessionalRelationshipScreen';
import { CycleScreen } from '../../features/cycle/CycleScreen';
import { CycleSettingsScreen } from '../../features/cycle/CycleSettingsScreen';
import { AppleHealthDevicesScreen } from '../../features/health/devices/overview/AppleHealthDevicesScreen';
import { HealthConnectScreen } from '../../features/health/healthConnect/consents/HealthConnectScreen';
import { HelpArticleListScreen } from '../../features/help/articles/HelpArticleListScreen';
import { HelpArticleScreen } from '../../features/help/articles/HelpArticleScreen';
import { LearnArticleScreen } from '../../features/help/articles/LearnArticleScreen';
import { LearnScreen } from '../../features/help/articles/LearnScreen';
import { ReferralScreen } from '../../features/help/invite/ReferralScreen';
import { SupportScreen } from '../../features/help/support/SupportScreen';
import { SupportTicketDetailScreen } from '../../features/help/tickets/SupportTicketDetailScreen';
import { SupportTicketFormScreen } from '../../features/help/tickets/SupportTicketFormScreen';
import { SavedRecipesScreen } from '../../features/nutrition/recipes/SavedRecipesScreen';
import { TimelineEventScreen } from '../../features/progress/timeline/event/TimelineEventScreen';
import { TimelineMonthScreen } from '../../features/progress/timeline/month/TimelineMonthScreen';
import { TimelineOverviewScreen } from '../../features/progress/timeline/overview/TimelineOverviewScreen';
import { TimelineReportScreen } from '../../features/progress/timeline/report/TimelineReportScreen';
import { ReminderFormScreen } from '../../features/reminders/form/ReminderFormScreen';
import { RemindersScreen } from '../../features/reminders/hub/RemindersScreen';
import { MedicineOccurrenceScreen } from '../../features/reminders/medicines/dose/MedicineOccurrenceScreen';
import { MedicationFormScreen } from '../../features/reminders/medicines/form/MedicationFormScreen';
import { MedicationListScreen } from '../../features/reminders/medicines/list/MedicationListScreen';
import { MedicineDueScreen } from '../../features/reminders/medicines/MedicineDueScreen';
import { NotificationPermissionScreen } from '../../features/reminders/permission/NotificationPermissionScreen';
import { NotificationSettingsScreen } from '../../features/reminders/settings/NotificationSettingsScreen';
import { MyGymScreen } from '../../features/training/gym/MyGymScreen';
import { PartnerCodeProblemsScreen } from '../../features/training/gym/PartnerCodeProblemsScreen';
import { PartnerCodeScreen } from '../../features/training/gym/PartnerCodeScreen';
import type { MoreRoutes } from '../../navigation/tabRoutes';
import { ProgressStack } from './ProgressStack';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator<MoreRoutes>();

// A notice may lead from one thread to another. On one page for both, what was typed for the first would go to the second.
const ticketOf = ({ params }: { params: MoreRoutes['SupportTicketDetail'] }) => params.ticketId;

export const MoreStack = () => (
  <Stack.Navigator
    initialRouteName="MoreHub"
    screenOptions={{ headerShown: false }}
    screenLayout={pageLayout}
  >
    <Stack.Screen name="MoreHub" getComponent={() => MoreScreen} />
    <Stack.Screen name="Profile" getComponent={() => ProfileScreen} />
    <Stack.Screen name="EditProfile" getComponent={() => EditProfileScreen} />
    <Stack.Screen name="CountrySelection" getComponent={() => CountrySelectionScreen} />
    <Stack.Screen name="MyGoals" getComponent={() => MyGoalsScreen} />
    <Stack.Screen name="HealthSafety" getComponent={() => HealthSafetyScreen} />
    <Stack.Screen name="FoodPreferences" getComponent={() => FoodPreferencesScreen} />
    <Stack.Screen name="SettingsHub" getComponent={() => SettingsHubScreen} />
    <Stack.Screen name="Appearance" getComponent={() => AppearanceScreen} />
    <Stack.Screen name="MeasurementUnits" getComponent={() => MeasurementUnitsScreen} />
    <Stack.Screen name="LanguageSelection" getComponent={() => LanguageSelectionScreen} />
    <Stack.Screen name="SuggestionsSettings" getComponent={() => SuggestionsSettingsScreen} />
    <Stack.Screen name="Security" getComponent={() => SecurityScreen} />
    <Stack.Screen name="PrivacySettings" getComponent={() => PrivacySettingsScreen} />
    <Stack.Screen name="ConsentWithdrawn" getComponent={() => ConsentWithdrawnScreen} />
    <Stack.Screen name="DownloadData" getComponent={() => DownloadDataScreen} />
    <Stack.Screen name="ProgressSection" getComponent={() => ProgressStack} />
    <Stack.Screen name="Cycle" getComponent={() => CycleScreen} />
    <Stack.Screen name="CycleSettings" getComponent={() => CycleSettingsScreen} />
    <Stack.Screen name="AppleHealthDevices" getComponent={() => AppleHealthDevicesScreen} />
    <Stack.Screen name="HealthConnect" getComponent={() => HealthConnectScreen} />
    <Stack.Screen name="SavedRecipes" getComponent={() => SavedRecipesScreen} />
    <Stack.Screen name="PartnerCode" getComponent={() => PartnerCodeScreen} />
    <Stack.Screen name="PartnerCodeProblems" getComponent={() => PartnerCodeProblemsScreen} />
    <Stack.Screen name="MyGym" getComponent={() => MyGymScreen} />
    <Stack.Screen name="ProfessionalRelationship" getComponent={() => ProfessionalRelationshipScreen} />
    <Stack.Screen name="RequestGuidance" getComponent={() => RequestGuidanceScreen} />
    <Stack.Screen name="CoachDiscovery" getComponent={() => CoachDiscoveryScreen} />
    <Stack.Screen name="CoachProfileDetail" getComponent={() => CoachProfileDetailScreen} />
    <Stack.Screen name="RequestCoach" getComponent={() => RequestCoachScreen} />
    <Stack.Screen name="RequestStatus" getComponent={() => RequestStatusScreen} />
    <Stack.Screen name="MyProfessionalTeam" getComponent={() => MyProfessionalTeamScreen} />
    <Stack.Screen name="ChangeProfessional" getComponent={() => ChangeProfessionalScreen} />
    <Stack.Screen name="Conversations" getComponent={() => ConversationsScreen} />
    <Stack.Screen name="MessageThread" getComponent={() => MessageThreadScreen} />
    <Stack.Screen name="Reminders" getComponent={() => RemindersScreen} />
    <Stack.Screen name="ReminderForm" getComponent={() => ReminderFormScreen} />
    <Stack.Screen name="MedicineOccurrence" getComponent={() => MedicineOccurrenceScreen} />
    <Stack.Screen name="MedicationList" getComponent={() => MedicationListScreen} />
    <Stack.Screen name="MedicationForm" getComponent={() => MedicationFormScreen} />
    <Stack.Screen name="MedicineDue" getComponent={() => MedicineDueScreen} />
    <Stack.Screen name="NotificationSettings" getComponent={() => NotificationSettingsScreen} />
    <Stack.Screen name="NotificationPermission" getComponent={() => NotificationPermissionScreen} />
    <Stack.Screen name="BookingServiceSelection" getComponent={() => BookingServiceSelectionScreen} />
    <Stack.Screen name="BookingConfirmation" getComponent={() => BookingConfirmationScreen} />
    <Stack.Screen name="CoachSessions" getComponent={() => CoachSessionsScreen} />
    <Stack.Screen name="SessionSummary" getComponent={() => SessionSummaryScreen} />
    <Stack.Screen name="RescheduleSession" getComponent={() => RescheduleSessionScreen} />
    <Stack.Screen name="RateSession" getComponent={() => RateSessionScreen} />
    <Stack.Screen name="SessionCredits" getComponent={() => SessionCreditsScreen} />
    <Stack.Screen name="Purchases" getComponent={() => PurchaseHistoryScreen} />
    <Stack.Screen name="TimelineOverview" getComponent={() => TimelineOverviewScreen} />
    <Stack.Screen name="TimelineMonth" getComponent={() => TimelineMonthScreen} />
    <Stack.Screen name="TimelineEvent" getComponent={() => TimelineEventScreen} />
    <Stack.Screen name="TimelineReport" getComponent={() => TimelineReportScreen} />
    <Stack.Screen name="Support" getComponent={() => SupportScreen} />
    <Stack.Screen name="SupportTicketForm" getComponent={() => SupportTicketFormScreen} />
    <Stack.Screen
      name="SupportTicketDetail"
      getId={ticketOf}
      getComponent={() => SupportTicketDetailScreen}
    />
    <Stack.Screen name="HelpArticleList" getComponent={() => HelpArticleListScreen} />
    <Stack.Screen name="HelpArticle" getComponent={() => HelpArticleScreen} />
    <Stack.Screen name="Learn" getComponent={() => LearnScreen} />
    <Stack.Screen name="LearnArticle" getComponent={() => LearnArticleScreen} />
    <Stack.Screen name="Referral" getComponent={() => ReferralScreen} />
  </Stack.Navigator>
);
