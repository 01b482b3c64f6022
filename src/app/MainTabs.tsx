import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { MainTabRoutes } from '../navigation/routes';
import { useRetryOnline } from '../ui/screen/useRetryOnline';
import { FuelStack } from './FuelStack';
import { MoreStack } from './MoreStack';
import { RecoverStack } from './RecoverStack';
import { TabBar } from './TabBar';
import { TodayStack } from './TodayStack';
import { TrainStack } from './TrainStack';

const Tab = createBottomTabNavigator<MainTabRoutes>();

export const MainTabs = () => {
  useRetryOnline();
  return (
    <Tab.Navigator tabBar={(props) => <TabBar {...props} />} screenOptions={{ headerShown: false }}>
      <Tab.Screen name="Today" getComponent={() => TodayStack} />
      <Tab.Screen name="Train" getComponent={() => TrainStack} />
      <Tab.Screen name="Fuel" getComponent={() => FuelStack} />
      <Tab.Screen name="Recover" getComponent={() => RecoverStack} />
      <Tab.Screen name="More" getComponent={() => MoreStack} />
    </Tab.Navigator>
  );
};
