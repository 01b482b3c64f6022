import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { useTranslate } from '../../../i18n/useTranslate';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { SegmentedControl } from '../../../ui/fields/SegmentedControl';
import { spacing } from '../../../ui/theme/theme';
import { EstimatedFoodForm } from './EstimatedFoodForm';
import { ManualFoodForm } from './ManualFoodForm';

type AddFoodSheetProps = {
  visible: boolean;
  onClose: () => void;
  onAdd: (item: FoodEstimateItem) => void;
};

/** Adds a food that the estimate missed, such as the ghee on a roti. */
export function AddFoodSheet({ visible, onClose, onAdd }: AddFoodSheetProps) {
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      title={translate('ui.components.addFoodSheet.title')}
      closeIcon
      onClose={onClose}
      gap={spacing.md}
    >
      <AddFoodForm onAdd={onAdd} />
    </BottomSheet>
  );
}

function AddFoodForm({ onAdd }: Pick<AddFoodSheetProps, 'onAdd'>) {
  const translate = useTranslate();
  const [mode, setMode] = useState<'estimate' | 'manual'>('estimate');
  // Both are there all the time, so that a look at the other one loses nothing.
  const shownIn = (ownMode: typeof mode) => [styles.form, mode !== ownMode && styles.hidden];
  return (
    <>
      <SegmentedControl
        options={[
          { value: 'estimate', label: translate('ui.components.addFoodSheet.modeEstimate') },
          { value: 'manual', label: translate('ui.components.addFoodSheet.modeManual') },
        ]}
        value={mode}
        onChange={setMode}
      />
      <View style={shownIn('estimate')}>
        <EstimatedFoodForm onAdd={onAdd} />
      </View>
      <View style={shownIn('manual')}>
        <ManualFoodForm onAdd={onAdd} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({ form: { gap: spacing.md }, hidden: { display: 'none' } });
