import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ProgressRoutes } from '../../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator<ProgressRoutes>();

/** The Progress section: one route of the More stack, with screens of its own. */
export const ProgressStack = () => (
  <Stack.Navigator
    initialRouteName="Progress"
    screenOptions={{ headerShown: false }}
    screenLayout={pageLayout}
  >
    {notBuiltYet.Progress.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
