import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { BarcodeScannerScreen } from '../features/nutrition/camera/BarcodeScannerScreen';
import { SnapMealScreen } from '../features/nutrition/camera/SnapMealScreen';
import { FuelScreen } from '../features/nutrition/dashboard/FuelScreen';
import { ConfirmFoodEstimateScreen } from '../features/nutrition/estimate/ConfirmFoodEstimateScreen';
import { LogMealScreen } from '../features/nutrition/logging/LogMealScreen';
import type { FuelRoutes } from '../navigation/tabRoutes';
import { NotBuiltYetScreen } from './NotBuiltYetScreen';
import { notBuiltYet } from './notBuiltYet';

const Stack = createNativeStackNavigator<FuelRoutes>();

export const FuelStack = () => (
  <Stack.Navigator initialRouteName="FuelDashboard" screenOptions={{ headerShown: false }}>
    <Stack.Screen name="FuelDashboard" getComponent={() => FuelScreen} />
    <Stack.Screen name="LogMeal" getComponent={() => LogMealScreen} />
    <Stack.Screen name="ConfirmFoodEstimate" getComponent={() => ConfirmFoodEstimateScreen} />
    <Stack.Screen
      name="BarcodeScanner"
      getComponent={() => BarcodeScannerScreen}
      options={{ presentation: 'fullScreenModal' }}
    />
    <Stack.Screen
      name="SnapMeal"
      getComponent={() => SnapMealScreen}
      options={{ presentation: 'fullScreenModal' }}
    />
    {notBuiltYet.Fuel.map((name) => (
      <Stack.Screen key={name} name={name} getComponent={() => NotBuiltYetScreen} />
    ))}
  </Stack.Navigator>
);
