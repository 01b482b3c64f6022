import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AiCoachScreen } from '../../features/ai-coach/AiCoachScreen';
import { CycleScreen } from '../../features/cycle/CycleScreen';
import { CycleSettingsScreen } from '../../features/cycle/CycleSettingsScreen';
import { SyncDashboardScreen } from '../../features/health/devices/dashboard/SyncDashboardScreen';
import { ConnectedDevicesScreen } from '../../features/health/devices/list/ConnectedDevicesScreen';
import { AddDeviceScreen } from '../../features/health/devices/pairing/AddDeviceScreen';
import { DevicePairingScreen } from '../../features/health/devices/pairing/DevicePairingScreen';
import { RecoverScreen } from '../../features/health/hub/RecoverScreen';
import { RecoveryLogScreen } from '../../features/health/log/RecoveryLogScreen';
import { GuidedBreathingScreen } from '../../features/health/practices/player/breathing/GuidedBreathingScreen';
import { GuidedSessionScreen } from '../../features/health/practices/player/session/GuidedSessionScreen';
import { RoutineDetailScreen } from '../../features/health/practices/RoutineDetailScreen';
import { YogaLibraryScreen } from '../../features/health/practices/YogaLibraryScreen';
import { YogaProgramScreen } from '../../features/health/practices/YogaProgramScreen';
import { HealthMetricScreen } from '../../features/health/readings/metric/HealthMetricScreen';
import { WatchWorkoutsScreen } from '../../features/health/readings/workouts/WatchWorkoutsScreen';
import { SleepScreen } from '../../features/health/sleep/SleepScreen';
import { RecoveryTrendsScreen } from '../../features/health/sleep/trends/RecoveryTrendsScreen';
import { NotificationPermissionScreen } from '../../features/reminders/permission/NotificationPermissionScreen';
import type { RecoverRoutes } from '../../navigation/tabRoutes';
import { tabStack } from './tabStack';

const Stack = createNativeStackNavigator<RecoverRoutes>();

export const RecoverStack = () => (
  <Stack.Navigator initialRouteName="RecoverHub" {...tabStack}>
    <Stack.Screen name="RecoverHub" getComponent={() => RecoverScreen} />
    <Stack.Screen name="Recovery" getComponent={() => RecoveryLogScreen} />
    <Stack.Screen name="Sleep" getComponent={() => SleepScreen} />
    <Stack.Screen name="RecoveryTrends" getComponent={() => RecoveryTrendsScreen} />
    <Stack.Screen name="HealthMetric" getComponent={() => HealthMetricScreen} />
    <Stack.Screen name="WatchWorkouts" getComponent={() => WatchWorkoutsScreen} />
    <Stack.Screen name="Cycle" getComponent={() => CycleScreen} />
    <Stack.Screen name="CycleSettings" getComponent={() => CycleSettingsScreen} />
    <Stack.Screen name="NotificationPermission" getComponent={() => NotificationPermissionScreen} />
    <Stack.Screen name="YogaLibrary" getComponent={() => YogaLibraryScreen} />
    <Stack.Screen name="YogaProgram" getComponent={() => YogaProgramScreen} />
    <Stack.Screen name="RoutineDetail" getComponent={() => RoutineDetailScreen} />
    <Stack.Screen name="GuidedSession" getComponent={() => GuidedSessionScreen} />
    <Stack.Screen name="GuidedBreathing" getComponent={() => GuidedBreathingScreen} />
    <Stack.Screen name="ConnectedDevices" getComponent={() => ConnectedDevicesScreen} />
    <Stack.Screen name="AddDevice" getComponent={() => AddDeviceScreen} />
    <Stack.Screen name="DevicePairing" getComponent={() => DevicePairingScreen} />
    <Stack.Screen name="SyncDashboard" getComponent={() => SyncDashboardScreen} />
    <Stack.Screen name="AiCoach" getComponent={() => AiCoachScreen} />
  </Stack.Navigator>
);
