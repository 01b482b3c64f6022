import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { TodayRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<TodayRoutes>();

export const TodayStack = () => (
  <Stack.Navigator initialRouteName="TodayHome" screenOptions={{ headerShown: false }}>
    {notBuiltYet.Today.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
