import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, useRef } from 'react';
import type { ViewStyle } from 'react-native';
import { useSendActivities } from '../../features/activity/unsent/useSendActivities';
import { LocalReminderRefresh } from '../../features/reminders/alerts/LocalReminderRefresh';
import type { MainTabRoutes } from '../../navigation/routes';
import { DrawnInSteps } from './DrawnInSteps';
import { FuelStack } from './FuelStack';
import { MoreStack } from './MoreStack';
import { RecoverStack } from './RecoverStack';
import { TabBar } from './TabBar';
import { TodayStack } from './TodayStack';
import { TrainStack } from './TrainStack';
import { useWarmFormats } from './useWarmFormats';

const Tab = createBottomTabNavigator<MainTabRoutes>();

/** In a browser the tabs that aren't open lie behind the one that is, and the keyboard would go through them all. */
const BEHIND = { visibility: 'hidden' } as ViewStyle;

export const MainTabs = () => {
  useSendActivities();
  useWarmFormats();
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
  }, []);
  return (
    <>
      <LocalReminderRefresh />
      <Tab.Navigator
        tabBar={(props) => <TabBar {...props} />}
        screenOptions={({ navigation }) => ({
          headerShown: false,
          sceneStyle: !navigation.isFocused() && BEHIND,
        })}
        screenLayout={({ children }) => <DrawnInSteps isOpen={isOpen}>{children}</DrawnInSteps>}
      >
        <Tab.Screen name="Today" getComponent={() => TodayStack} />
        <Tab.Screen name="Train" getComponent={() => TrainStack} />
        <Tab.Screen name="Fuel" getComponent={() => FuelStack} />
        <Tab.Screen name="Recover" getComponent={() => RecoverStack} />
        <Tab.Screen name="More" getComponent={() => MoreStack} />
      </Tab.Navigator>
    </>
  );
};
