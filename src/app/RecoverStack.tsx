import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { RecoverRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<RecoverRoutes>();

export const RecoverStack = () => (
  <Stack.Navigator initialRouteName="RecoverHub" screenOptions={{ headerShown: false }}>
    {notBuiltYet.Recover.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
