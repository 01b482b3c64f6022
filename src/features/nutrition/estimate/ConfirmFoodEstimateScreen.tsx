import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import { isOnTop } from '../../../navigation/isOnTop';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { FoodReview } from './FoodReview';
import { PlainEstimateForm } from './PlainEstimateForm';
import { useLogEstimate } from './useLogEstimate';

/** Nothing of an estimate is in the diary until the member has checked it here. */
export function ConfirmFoodEstimateScreen({
  navigation,
  route,
}: NativeStackScreenProps<FuelRoutes, 'ConfirmFoodEstimate'>) {
  const { estimate } = route.params;
  const { log, isLogging } = useLogEstimate(estimate, () => {
    if (isOnTop({ navigation, route })) exitTaskToHome(navigation, 'FuelDashboard');
  });
  const Review = estimate.items?.length ? FoodReview : PlainEstimateForm;
  return (
    <Review
      estimate={estimate}
      isLogging={isLogging}
      onLog={(meal, isSaved) => {
        if (!isLogging) log(meal, isSaved);
      }}
      onBack={navigation.goBack}
    />
  );
}
