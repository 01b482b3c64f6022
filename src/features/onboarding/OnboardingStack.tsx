import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { OnboardingRoutes } from '../../navigation/routes';
import { OnboardingScreen } from './OnboardingScreen';

const Stack = createNativeStackNavigator<OnboardingRoutes>();

export const OnboardingStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="Onboarding" getComponent={() => OnboardingScreen} />
  </Stack.Navigator>
);
