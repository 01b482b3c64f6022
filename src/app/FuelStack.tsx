import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { FuelRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<FuelRoutes>();

export const FuelStack = () => (
  <Stack.Navigator initialRouteName="FuelDashboard" screenOptions={{ headerShown: false }}>
    {notBuiltYet.Fuel.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
