import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { CycleScreen } from '../../features/cycle/CycleScreen';
import { CycleSettingsScreen } from '../../features/cycle/CycleSettingsScreen';
import { AppleHealthDevicesScreen } from '../../features/health/devices/overview/AppleHealthDevicesScreen';
import { HealthConnectScreen } from '../../features/health/healthConnect/consents/HealthConnectScreen';
import { SavedRecipesScreen } from '../../features/nutrition/recipes/SavedRecipesScreen';
import { MyGymScreen } from '../../features/training/gym/MyGymScreen';
import { PartnerCodeProblemsScreen } from '../../features/training/gym/PartnerCodeProblemsScreen';
import { PartnerCodeScreen } from '../../features/training/gym/PartnerCodeScreen';
import type { MoreRoutes } from '../../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';
import { ProgressStack } from './ProgressStack';
import { pageLayout } from './pageLayout';

const Stack = createNativeStackNavigator<MoreRoutes>();

export const MoreStack = () => (
  <Stack.Navigator
    initialRouteName="MoreHub"
    screenOptions={{ headerShown: false }}
    screenLayout={pageLayout}
  >
    <Stack.Screen name="ProgressSection" getComponent={() => ProgressStack} />
    <Stack.Screen name="Cycle" getComponent={() => CycleScreen} />
    <Stack.Screen name="CycleSettings" getComponent={() => CycleSettingsScreen} />
    <Stack.Screen name="AppleHealthDevices" getComponent={() => AppleHealthDevicesScreen} />
    <Stack.Screen name="HealthConnect" getComponent={() => HealthConnectScreen} />
    <Stack.Screen name="SavedRecipes" getComponent={() => SavedRecipesScreen} />
    <Stack.Screen name="PartnerCode" getComponent={() => PartnerCodeScreen} />
    <Stack.Screen name="PartnerCodeProblems" getComponent={() => PartnerCodeProblemsScreen} />
    <Stack.Screen name="MyGym" getComponent={() => MyGymScreen} />
    {notBuiltYet.More.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
