import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ActivityDetailScreen } from '../../features/activity/detail/ActivityDetailScreen';
import { ActivityTrackerScreen } from '../../features/activity/recording/ActivityTrackerScreen';
import { FormAnalysisScreen } from '../../features/coaching/form-reviews/FormAnalysisScreen';
import { RemindersRoutinesScreen } from '../../features/reminders/agenda/RemindersRoutinesScreen';
import { NotificationPermissionScreen } from '../../features/reminders/permission/NotificationPermissionScreen';
import { GymWorkoutScreen } from '../../features/training/gym/GymWorkoutScreen';
import { TrainingAnalyticsScreen } from '../../features/training/history/analytics/TrainingAnalyticsScreen';
import { WorkoutHistoryScreen } from '../../features/training/history/past/WorkoutHistoryScreen';
import { SessionSetsScreen } from '../../features/training/history/sets/SessionSetsScreen';
import { ProgramsMarketplaceScreen } from '../../features/training/home/ProgramsMarketplaceScreen';
import { TrainScreen } from '../../features/training/home/TrainScreen';
import { ExerciseDetailScreen } from '../../features/training/library/ExerciseDetailScreen';
import { ExerciseLibraryScreen } from '../../features/training/library/ExerciseLibraryScreen';
import { MyProgramsScreen } from '../../features/training/programs/MyProgramsScreen';
import { ProgramCompletionScreen } from '../../features/training/programs/ProgramCompletionScreen';
import { ProgramDetailScreen } from '../../features/training/programs/ProgramDetailScreen';
import { ProgramProgressScreen } from '../../features/training/programs/ProgramProgressScreen';
import { RoutineEditorScreen } from '../../features/training/routines/RoutineEditorScreen';
import { RoutinesScreen } from '../../features/training/routines/RoutinesScreen';
import { WorkoutDetailScreen } from '../../features/workout/preview/WorkoutDetailScreen';
import { ActiveWorkoutScreen } from '../../features/workout/running/ActiveWorkoutScreen';
import { WorkoutSettingsScreen } from '../../features/workout/settings/WorkoutSettingsScreen';
import { WorkoutCompleteScreen } from '../../features/workout/summary/WorkoutCompleteScreen';
import { ExerciseSwapScreen } from '../../features/workout/swap/ExerciseSwapScreen';
import { SetRestTrackerScreen } from '../../features/workout/tracker/SetRestTrackerScreen';
import type { TrainRoutes } from '../../navigation/tabRoutes';
import { tabStack } from './tabStack';

const Stack = createNativeStackNavigator<TrainRoutes>();

export const TrainStack = () => (
  <Stack.Navigator initialRouteName="TrainDashboard" {...tabStack}>
    <Stack.Screen name="TrainDashboard" getComponent={() => TrainScreen} />
    <Stack.Screen name="ProgramsMarketplace" getComponent={() => ProgramsMarketplaceScreen} />
    <Stack.Screen name="ProgramDetail" getComponent={() => ProgramDetailScreen} />
    <Stack.Screen name="MyPrograms" getComponent={() => MyProgramsScreen} />
    <Stack.Screen name="ProgramProgress" getComponent={() => ProgramProgressScreen} />
    <Stack.Screen name="ProgramCompletion" getComponent={() => ProgramCompletionScreen} />
    <Stack.Screen name="WorkoutDetail" getComponent={() => WorkoutDetailScreen} />
    <Stack.Screen name="ActiveWorkout" getComponent={() => ActiveWorkoutScreen} />
    <Stack.Screen name="ExerciseSwap" getComponent={() => ExerciseSwapScreen} />
    <Stack.Screen
      name="SetRestTracker"
      options={{ presentation: 'modal' }}
      getComponent={() => SetRestTrackerScreen}
    />
    <Stack.Screen name="WorkoutSettings" getComponent={() => WorkoutSettingsScreen} />
    <Stack.Screen name="WorkoutComplete" getComponent={() => WorkoutCompleteScreen} />
    <Stack.Screen name="ActivityTracker" getComponent={() => ActivityTrackerScreen} />
    <Stack.Screen name="ActivityDetail" getComponent={() => ActivityDetailScreen} />
    <Stack.Screen name="ExerciseLibrary" getComponent={() => ExerciseLibraryScreen} />
    <Stack.Screen name="ExerciseDetail" getComponent={() => ExerciseDetailScreen} />
    <Stack.Screen name="Routines" getComponent={() => RoutinesScreen} />
    <Stack.Screen name="RoutineEditor" getComponent={() => RoutineEditorScreen} />
    <Stack.Screen name="GymWorkout" getComponent={() => GymWorkoutScreen} />
    <Stack.Screen name="WorkoutHistory" getComponent={() => WorkoutHistoryScreen} />
    <Stack.Screen name="SessionSets" getComponent={() => SessionSetsScreen} />
    <Stack.Screen name="TrainingAnalytics" getComponent={() => TrainingAnalyticsScreen} />
    <Stack.Screen name="RemindersRoutines" getComponent={() => RemindersRoutinesScreen} />
    <Stack.Screen name="NotificationPermission" getComponent={() => NotificationPermissionScreen} />
    <Stack.Screen name="FormAnalysis" getComponent={() => FormAnalysisScreen} />
  </Stack.Navigator>
);
