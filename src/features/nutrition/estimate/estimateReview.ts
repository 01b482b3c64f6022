import type { FoodEstimate } from '../../../api/nutrition/foodEstimates';
import type { ConfirmedMeal } from './useLogEstimate';

/** Of the two ways to check an estimate: food by food, or its figures alone. */
export type EstimateReviewProps = {
  estimate: FoodEstimate;
  isLogging: boolean;
  onLog: (meal: ConfirmedMeal, isSaved: boolean) => void;
  onBack: () => void;
};
