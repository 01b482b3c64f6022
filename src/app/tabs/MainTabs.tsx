import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, useRef } from 'react';
import type { MainTabRoutes } from '../../navigation/routes';
import { useRetryOnline } from '../../ui/screen/useRetryOnline';
import { DrawnInSteps } from './DrawnInSteps';
import { FuelStack } from './FuelStack';
import { MoreStack } from './MoreStack';
import { RecoverStack } from './RecoverStack';
import { TabBar } from './TabBar';
import { TodayStack } from './TodayStack';
import { TrainStack } from './TrainStack';
import { useWarmFormats } from './useWarmFormats';

const Tab = createBottomTabNavigator<MainTabRoutes>();

export const MainTabs = () => {
  useRetryOnline();
  useWarmFormats();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
  }, []);
  return (
    <Tab.Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <DrawnInSteps isOpen={isOpen}>{children}</DrawnInSteps>}
    >
      <Tab.Screen name="Today" getComponent={() => TodayStack} />
      <Tab.Screen name="Train" getComponent={() => TrainStack} />
      <Tab.Screen name="Fuel" getComponent={() => FuelStack} />
      <Tab.Screen name="Recover" getComponent={() => RecoverStack} />
      <Tab.Screen name="More" getComponent={() => MoreStack} />
    </Tab.Navigator>
  );
};
