import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { WorkoutDetailScreen } from '../features/workout/preview/WorkoutDetailScreen';
import { ActiveWorkoutScreen } from '../features/workout/running/ActiveWorkoutScreen';
import { WorkoutCompleteScreen } from '../features/workout/summary/WorkoutCompleteScreen';
import type { TrainRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<TrainRoutes>();

export const TrainStack = () => (
  <Stack.Navigator initialRouteName="TrainDashboard" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="WorkoutDetail" getComponent={() => WorkoutDetailScreen} />
    <Stack.Screen name="ActiveWorkout" getComponent={() => ActiveWorkoutScreen} />
    <Stack.Screen name="WorkoutComplete" getComponent={() => WorkoutCompleteScreen} />
    {notBuiltYet.Train.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
