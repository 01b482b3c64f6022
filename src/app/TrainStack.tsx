import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { TrainRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<TrainRoutes>();

export const TrainStack = () => (
  <Stack.Navigator initialRouteName="TrainDashboard" screenOptions={{ headerShown: false }}>
    {notBuiltYet.Train.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
