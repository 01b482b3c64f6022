import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { MoreRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';
import { ProgressStack } from './ProgressStack';

const Stack = createNativeStackNavigator<MoreRoutes>();

export const MoreStack = () => (
  <Stack.Navigator initialRouteName="MoreHub" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="ProgressSection" getComponent={() => ProgressStack} />
    {notBuiltYet.More.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
