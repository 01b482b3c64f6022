import { StyleSheet, View } from 'react-native';
import { translate as translateNow } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { dateInWords } from '../../../../lib/dates/dateInWords';
import { localDateString } from '../../../../lib/dates/localDate';
import { Button, wordsAtEnd } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { TextField } from '../../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../../ui/fields/useEnterToNextField';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { SaveMealTick } from '../../SaveMealTick';
import {
  hasMacros,
  MAX_NAME_LENGTH,
  type MealForm,
  macroCalories,
  macrosOf,
  typedCalories,
} from './mealForm';
import type { ScannedFrom, TypedMealState } from './useTypedMeal';

const scanNote = ({ basis, servingSize }: ScannedFrom) => {
  if (basis !== 'serving') return translateNow('ui.fuel.logMeal.scanned100g');
  return servingSize
    ? translateNow('ui.fuel.logMeal.scannedServingSize', { size: servingSize })
    : translateNow('ui.fuel.logMeal.scannedServing');
};

/** A meal in the member's own figures, or in those of a scanned product. */
export function TypedMealCard({ meal, form }: { meal: TypedMealState; form: MealForm }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { scannedFrom, isSending, attemptedAt } = meal;
  const today = useLocalDate();
  const day = attemptedAt ? localDateString(attemptedAt) : today;
  const fromScan = hasMacros(form);
  const enterKey = useEnterToNextField(['name', 'calories']);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Heading style={styles.title}>
          {translate(scannedFrom ? 'ui.fuel.logMeal.scannedFood' : 'ui.fuel.logMeal.enterManually')}
        </Heading>
        <Button
          variant="text"
          size="compact"
          label={translate('ui.fuel.logMeal.cancel')}
          disabled={isSending}
          onPress={meal.cancel}
          style={wordsAtEnd}
        />
      </View>
      {day !== today && (
        <Text style={styles.note}>
          {dateInWords(day, { weekday: 'short', day: 'numeric', month: 'short' }, 'en-GB')}
        </Text>
      )}
      {scannedFrom && <Text style={styles.note}>{scanNote(scannedFrom)}</Text>}
      {fromScan && (
        <Text style={styles.note}>{translate('ui.fuel.logMeal.macroSummary', macrosOf(form))}</Text>
      )}
      <TextField
        {...enterKey('name')}
        label={translate('ui.fuel.logMeal.namePlaceholder')}
        maxLength={MAX_NAME_LENGTH}
        editable={!isSending}
        value={form.name}
        onChangeText={(name) => meal.change({ name })}
      />
      <TextField
        {...enterKey('calories')}
        label={translate('ui.fuel.logMeal.caloriesPlaceholder')}
        placeholder={
          fromScan
            ? translate('ui.fuel.logMeal.caloriesFromScanPlaceholder', { kcal: macroCalories(form) })
            : undefined
        }
        keyboardType="number-pad"
        editable={!isSending}
        value={form.calories}
        onChangeText={(text) => meal.change({ calories: typedCalories(text) })}
      />
      <SaveMealTick checked={meal.isSaved} onChange={meal.setIsSaved} />
      <Button
        label={translate('ui.fuel.logMeal.logMeal')}
        loading={isSending}
        disabled={!meal.canSend}
        onPress={meal.send}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    title: { flexShrink: 1 },
    note: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
