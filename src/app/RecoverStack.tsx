import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { CycleScreen } from '../features/cycle/CycleScreen';
import { CycleSettingsScreen } from '../features/cycle/CycleSettingsScreen';
import type { RecoverRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<RecoverRoutes>();

export const RecoverStack = () => (
  <Stack.Navigator initialRouteName="RecoverHub" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="Cycle" getComponent={() => CycleScreen} />
    <Stack.Screen name="CycleSettings" getComponent={() => CycleSettingsScreen} />
    {notBuiltYet.Recover.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
