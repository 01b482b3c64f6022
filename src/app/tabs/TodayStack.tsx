import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { TodayScreen } from '../../features/today/TodayScreen';
import type { TodayRoutes } from '../../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator<TodayRoutes>();

export const TodayStack = () => (
  <Stack.Navigator
    initialRouteName="TodayHome"
    screenOptions={{ headerShown: false }}
    screenLayout={pageLayout}
  >
    <Stack.Screen name="TodayHome" getComponent={() => TodayScreen} />
    {notBuiltYet.Today.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
