import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { HealthspanAnswersScreen } from '../../features/progress/healthspan/answers/HealthspanAnswersScreen';
import { HealthspanScreen } from '../../features/progress/healthspan/HealthspanScreen';
import { HealthReadingsScreen } from '../../features/progress/healthspan/readings/HealthReadingsScreen';
import { HealthTrendsScreen } from '../../features/progress/healthspan/trends/HealthTrendsScreen';
import { MeasurementCompareScreen } from '../../features/progress/measurements/compare/MeasurementCompareScreen';
import { MeasurementHistoryScreen } from '../../features/progress/measurements/history/MeasurementHistoryScreen';
import { LogMeasurementScreen } from '../../features/progress/measurements/log/LogMeasurementScreen';
import type { ProgressRoutes } from '../../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator<ProgressRoutes>();

/** The Progress section: one route of the More stack, with screens of its own. */
export const ProgressStack = () => (
  <Stack.Navigator
    initialRouteName="Progress"
    screenOptions={{ headerShown: false }}
    screenLayout={pageLayout}
  >
    <Stack.Screen name="LogMeasurement" getComponent={() => LogMeasurementScreen} />
    <Stack.Screen name="MeasurementHistory" getComponent={() => MeasurementHistoryScreen} />
    <Stack.Screen name="MeasurementCompare" getComponent={() => MeasurementCompareScreen} />
    <Stack.Screen name="Healthspan" getComponent={() => HealthspanScreen} />
    <Stack.Screen name="HealthspanAnswers" getComponent={() => HealthspanAnswersScreen} />
    <Stack.Screen name="HealthReadings" getComponent={() => HealthReadingsScreen} />
    <Stack.Screen name="HealthTrends" getComponent={() => HealthTrendsScreen} />
    {notBuiltYet.Progress.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
