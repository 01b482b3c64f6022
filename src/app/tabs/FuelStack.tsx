import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { NutritionCalendarScreen } from '../../features/nutrition/calendar/NutritionCalendarScreen';
import { BarcodeScannerScreen } from '../../features/nutrition/camera/BarcodeScannerScreen';
import { SnapMealScreen } from '../../features/nutrition/camera/SnapMealScreen';
import { FuelScreen } from '../../features/nutrition/dashboard/FuelScreen';
import { ConfirmFoodEstimateScreen } from '../../features/nutrition/estimate/ConfirmFoodEstimateScreen';
import { LogMealScreen } from '../../features/nutrition/logging/LogMealScreen';
import { MealPlanScreen } from '../../features/nutrition/plan/MealPlanScreen';
import { RecipeCookModeScreen } from '../../features/nutrition/recipes/cooking/RecipeCookModeScreen';
import { RecipeDetailScreen } from '../../features/nutrition/recipes/RecipeDetailScreen';
import { RecipesScreen } from '../../features/nutrition/recipes/RecipesScreen';
import type { FuelRoutes } from '../../navigation/tabRoutes';

import { tabStack } from './tabStack';

const Stack = createNativeStackNavigator<FuelRoutes>();

export const FuelStack = () => (
  <Stack.Navigator initialRouteName="FuelDashboard" {...tabStack}>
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
    <Stack.Screen name="Recipes" getComponent={() => RecipesScreen} />
    <Stack.Screen name="RecipeDetail" getComponent={() => RecipeDetailScreen} />
    <Stack.Screen name="RecipeCookMode" getComponent={() => RecipeCookModeScreen} />
    <Stack.Screen name="NutritionCalendar" getComponent={() => NutritionCalendarScreen} />
    <Stack.Screen name="MealPlan" getComponent={() => MealPlanScreen} />
  </Stack.Navigator>
);
