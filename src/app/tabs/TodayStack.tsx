import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NotificationsScreen } from '../../features/reminders/inbox/NotificationsScreen';
import { DailyReviewScreen } from '../../features/today/review/DailyReviewScreen';
import { ScheduleScreen } from '../../features/today/schedule/ScheduleScreen';
import { SearchScreen } from '../../features/today/search/SearchScreen';
import { TodayScreen } from '../../features/today/TodayScreen';
import type { TodayRoutes } from '../../navigation/tabRoutes';
import { tabStack } from './tabStack';

const Stack = createNativeStackNavigator<TodayRoutes>();

export const TodayStack = () => (
  <Stack.Navigator initialRouteName="TodayHome" {...tabStack}>
    <Stack.Screen name="TodayHome" getComponent={() => TodayScreen} />
    <Stack.Screen name="Schedule" getComponent={() => ScheduleScreen} />
    <Stack.Screen name="DailyReview" getComponent={() => DailyReviewScreen} />
    <Stack.Screen name="Notifications" getComponent={() => NotificationsScreen} />
    <Stack.Screen name="Search" getComponent={() => SearchScreen} />
  </Stack.Navigator>
);
