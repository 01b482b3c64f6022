import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { extractErrorCode, extractErrorMessage } from '../../../api/http/errors';
import { estimateIngredient, type FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography } from '../../../ui/theme/theme';
import { MAX_DESCRIPTION_LENGTH } from '../nutrients/nutrientMaths';
import { portionText } from './portions';

/** A food in the member's words, with the figures that the server makes of them. */
export function EstimatedFoodForm({ onAdd }: { onAdd: (item: FoodEstimateItem) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [description, setDescription] = useState('');
  const {
    mutate,
    reset,
    data: found,
    error,
    isPending,
    isError,
  } = useMutation({
    mutationFn: estimateIngredient,
  });
  const words = description.trim().slice(0, MAX_DESCRIPTION_LENGTH);

  const estimate = () => {
    if (words && !isPending) mutate({ description: words });
  };
  const change = (text: string) => {
    setDescription(text);
    // What was found, or is still being looked for, is no answer to other words.
    if (!isError) reset();
  };
  const fault = error && {
    message:
      extractErrorCode(error) === 'ingredient_not_recognised'
        ? translate('ui.components.addFoodSheet.notRecognised')
        : extractErrorMessage(error, translate('ui.components.addFoodSheet.estimateFailed')),
  };
  return (
    <>
      <TextField
        label={translate('ui.components.addFoodSheet.whatLabel')}
        helper={translate('ui.components.addFoodSheet.whatHelper')}
        error={fault?.message}
        maxLength={MAX_DESCRIPTION_LENGTH}
        value={description}
        onChangeText={change}
        enterKeyHint="search"
        onSubmitEditing={estimate}
      />
      {found ? (
        <>
          <View aria-live="polite" style={styles.found}>
            <Text style={styles.name}>{found.name}</Text>
            <Text style={styles.line}>
              {translate('ui.components.addFoodSheet.previewLine', {
                portion: portionText(found.amount, found.unit),
                grams: found.grams,
                calories: found.calories,
                protein: found.proteinG,
                carbs: found.carbsG,
                fat: found.fatG,
              })}
            </Text>
            <Text style={styles.line}>
              {translate(
                found.micros
                  ? 'ui.components.addFoodSheet.previewHasMicros'
                  : 'ui.components.addFoodSheet.previewNoMicros',
              )}
            </Text>
          </View>
          <Button label={translate('ui.components.addFoodSheet.addButton')} onPress={() => onAdd(found)} />
        </>
      ) : (
        <Button
          label={translate('ui.components.addFoodSheet.estimateButton')}
          loading={isPending}
          disabled={!words}
          onPress={estimate}
        />
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    found: { gap: 4, padding: 12, borderRadius: radius.md, backgroundColor: colors.surfaceHigh },
    name: { ...typography.h3, color: colors.textPrimary },
    line: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
