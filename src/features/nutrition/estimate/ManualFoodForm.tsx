import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { PortionUnit } from '../../../lib/nutrition/portionUnits';
import { Button } from '../../../ui/buttons/Button';
import { TextField, type TextFieldProps } from '../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { AmountPill } from '../AmountPill';
import { EMPTY_FOOD, type ManualFoodTexts, manualFood, usualGrams } from './manualFood';
import { unitLabel } from './portions';

const UNITS: readonly PortionUnit[] = [
  'g',
  'ml',
  'katori',
  'bowl',
  'cup',
  'tbsp',
  'tsp',
  'piece',
  'slice',
  'roti',
];

const FIELDS = ['name', 'amount', 'grams', 'calories', 'protein', 'carbs', 'fat', 'fibre'] as const;

/** A food with the member's own figures, as from a label. */
export function ManualFoodForm({ onAdd }: { onAdd: (item: FoodEstimateItem) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [texts, setTexts] = useState(EMPTY_FOOD);
  const [unit, setUnit] = useState<PortionUnit>('g');
  const { food, faultKey } = manualFood(texts, unit);
  const isMeasured = unit === 'g' || unit === 'ml';
  const grams = usualGrams(texts, unit);

  const enterKey = useEnterToNextField(FIELDS);
  const field = (name: keyof ManualFoodTexts, labelKey: TextKey, rest?: Partial<TextFieldProps>) => (
    <TextField
      {...enterKey(name)}
      label={translate(labelKey)}
      keyboardType="decimal-pad"
      value={texts[name]}
      onChangeText={(text) => setTexts({ ...texts, [name]: text })}
      containerStyle={styles.field}
      {...rest}
    />
  );
  return (
    <>
      {field('name', 'ui.components.addFoodSheet.nameLabel', {
        keyboardType: 'default',
        maxLength: 80,
        containerStyle: undefined,
      })}
      <View style={styles.units}>
        {UNITS.map((option) => (
          <AmountPill
            key={option}
            label={unitLabel(option)}
            selected={option === unit}
            onPress={() => setUnit(option)}
          />
        ))}
      </View>
      <View style={styles.pair}>
        {field('amount', 'ui.components.addFoodSheet.amountLabel')}
        {!isMeasured &&
          field('grams', 'ui.components.addFoodSheet.gramsLabel', {
            keyboardType: 'number-pad',
            helper:
              grams === null
                ? undefined
                : translate('ui.components.addFoodSheet.gramsHelper', { grams: Math.round(grams) }),
          })}
      </View>
      {field('calories', 'ui.components.addFoodSheet.caloriesLabel', {
        keyboardType: 'number-pad',
        containerStyle: undefined,
      })}
      <View style={styles.pair}>
        {field('protein', 'ui.components.addFoodSheet.proteinLabel')}
        {field('carbs', 'ui.components.addFoodSheet.carbsLabel')}
      </View>
      <View style={styles.pair}>
        {field('fat', 'ui.components.addFoodSheet.fatLabel')}
        {field('fibre', 'ui.components.addFoodSheet.fibreLabel')}
      </View>
      <Text style={styles.note}>{translate('ui.components.addFoodSheet.manualNote')}</Text>
      {faultKey && (
        <Text aria-live="polite" style={styles.fault}>
          {translate(faultKey)}
        </Text>
      )}
      <Button
        label={translate('ui.components.addFoodSheet.addButton')}
        disabled={!food}
        onPress={() => food && onAdd(food)}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    units: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    pair: { flexDirection: 'row', gap: 12 },
    field: { flex: 1, minWidth: 0 },
    note: { ...typography.meta, color: colors.textMuted },
    fault: { ...typography.bodySmall, color: colors.textSecondary, marginTop: -spacing.xs },
  }),
);
