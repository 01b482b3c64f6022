import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { CheckInScreen } from '../../features/progress/check-in/CheckInScreen';
import { BodyCompositionScreen } from '../../features/progress/composition/BodyCompositionScreen';
import { HealthspanAnswersScreen } from '../../features/progress/healthspan/answers/HealthspanAnswersScreen';
import { HealthspanScreen } from '../../features/progress/healthspan/HealthspanScreen';
import { HealthReadingsScreen } from '../../features/progress/healthspan/readings/HealthReadingsScreen';
import { HealthTrendsScreen } from '../../features/progress/healthspan/trends/HealthTrendsScreen';
import { ProgressOverviewScreen } from '../../features/progress/hub/ProgressOverviewScreen';
import { DecisionHistoryScreen } from '../../features/progress/insights/DecisionHistoryScreen';
import { ProgressInsightsScreen } from '../../features/progress/insights/ProgressInsightsScreen';
import { MeasurementCompareScreen } from '../../features/progress/measurements/compare/MeasurementCompareScreen';
import { MeasurementHistoryScreen } from '../../features/progress/measurements/history/MeasurementHistoryScreen';
import { LogMeasurementScreen } from '../../features/progress/measurements/log/LogMeasurementScreen';
import { ProgressPhotosScreen } from '../../features/progress/photos/ProgressPhotosScreen';
import { ProgressReviewScreen } from '../../features/progress/plan-review/ProgressReviewScreen';
import { WhyThisChangedScreen } from '../../features/progress/plan-review/WhyThisChangedScreen';
import { StreakTrackerScreen } from '../../features/progress/streaks/StreakTrackerScreen';
import { LogWeightScreen } from '../../features/progress/weight/LogWeightScreen';
import type { ProgressRoutes } from '../../navigation/tabRoutes';
import { tabStack } from './tabStack';

const Stack = createNativeStackNavigator<ProgressRoutes>();

/** The Progress section: one route of the More stack, with screens of its own. */
export const ProgressStack = () => (
  <Stack.Navigator initialRouteName="Progress" {...tabStack}>
    <Stack.Screen name="Progress" getComponent={() => ProgressOverviewScreen} />
    <Stack.Screen name="BodyComposition" getComponent={() => BodyCompositionScreen} />
    <Stack.Screen name="LogMeasurement" getComponent={() => LogMeasurementScreen} />
    <Stack.Screen name="LogWeight" getComponent={() => LogWeightScreen} />
    <Stack.Screen name="MeasurementHistory" getComponent={() => MeasurementHistoryScreen} />
    <Stack.Screen name="MeasurementCompare" getComponent={() => MeasurementCompareScreen} />
    <Stack.Screen name="StreakTracker" getComponent={() => StreakTrackerScreen} />
    <Stack.Screen name="ProgressPhotos" getComponent={() => ProgressPhotosScreen} />
    <Stack.Screen name="CheckIn" getComponent={() => CheckInScreen} />
    <Stack.Screen name="ProgressReview" getComponent={() => ProgressReviewScreen} />
    <Stack.Screen name="WhyThisChanged" getComponent={() => WhyThisChangedScreen} />
    <Stack.Screen name="ProgressInsights" getComponent={() => ProgressInsightsScreen} />
    <Stack.Screen name="DecisionHistory" getComponent={() => DecisionHistoryScreen} />
    <Stack.Screen name="Healthspan" getComponent={() => HealthspanScreen} />
    <Stack.Screen name="HealthspanAnswers" getComponent={() => HealthspanAnswersScreen} />
    <Stack.Screen name="HealthReadings" getComponent={() => HealthReadingsScreen} />
    <Stack.Screen name="HealthTrends" getComponent={() => HealthTrendsScreen} />
  </Stack.Navigator>
);
