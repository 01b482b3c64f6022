import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { AddFoodSheet } from './AddFoodSheet';
import { PortionSheet } from './PortionSheet';
import { RenameFoodSheet } from './RenameFoodSheet';
import { type ReviewedFood, renamedReview } from './reviewedFoods';

/** What lies over the review: one sheet at a time. */
export type OpenSheet =
  { kind: 'portion' | 'rename'; food: ReviewedFood; item: FoodEstimateItem } | { kind: 'add' };

type ReviewSheetsProps = {
  open: OpenSheet | null;
  onClose: () => void;
  onChange: (food: ReviewedFood) => void;
  onAdd: (item: FoodEstimateItem) => void;
};

export function ReviewSheets({ open, onClose, onChange, onAdd }: ReviewSheetsProps) {
  const about = open?.kind === 'add' ? null : open;
  const finish = (changed: ReviewedFood) => {
    onChange(changed);
    onClose();
  };
  return (
    <>
      <PortionSheet
        food={open?.kind === 'portion' ? open.food : null}
        onClose={onClose}
        onApply={(portion) => about && finish({ ...about.food, portion })}
      />
      <RenameFoodSheet
        item={open?.kind === 'rename' ? open.item : null}
        onClose={onClose}
        onRename={(name, estimated) => about && finish(renamedReview(about.food, name, estimated))}
      />
      <AddFoodSheet
        visible={open?.kind === 'add'}
        onClose={onClose}
        onAdd={(item) => {
          onAdd(item);
          onClose();
        }}
      />
    </>
  );
}
