import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { extractErrorMessage, isRefusal } from '../../../api/http/errors';
import { deleteMealLog, type MealChange, type MealLog, updateMealLog } from '../../../api/nutrition/mealLogs';
import { useAuth } from '../../../auth/AuthProvider';
import { draftOwner } from '../../../auth/drafts';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { DeleteAndSave } from '../../../ui/dialogs/DeleteAndSave';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { Chip } from '../../../ui/fields/Chip';
import { TextField } from '../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { Text } from '../../../ui/text/Text';
import { spacing, typography, useTheme } from '../../../ui/theme/theme';
import { refreshMeals } from '../logAndRefresh';
import { forgetKeys } from '../logging/form/sendTypedMeal';
import { MEAL_TYPES } from '../mealTypes';
import { forgetAttempts } from '../useLogOnce';
import { type AmountField, mealChange, mealForm } from './mealForm';

const AMOUNT_LABELS: Record<AmountField, TextKey> = {
  calories: 'ui.fuel.nutritionCalendar.caloriesKcal',
  proteinG: 'ui.fuel.nutritionCalendar.proteinG',
  carbsG: 'ui.fuel.nutritionCalendar.carbsG',
  fatG: 'ui.fuel.nutritionCalendar.fatG',
};

type MealEditSheetProps = {
  /** The sheet is open as long as there is one. */
  meal: MealLog | null;
  onClose: () => void;
  /** This meal needs no sheet any more; another one may be open by then. */
  onDone: (meal: MealLog) => void;
};

export function MealEditSheet({ meal, onClose, onDone }: MealEditSheetProps) {
  const translate = useTranslate();
  const shown = useLastNonNull(meal);
  return (
    <BottomSheet
      visible={meal !== null}
      title={translate('ui.fuel.nutritionCalendar.editMeal')}
      onClose={onClose}
      scroll={false}
    >
      {shown && <MealEditForm key={shown.id} meal={shown} onDone={onDone} />}
    </BottomSheet>
  );
}

type MealEditFormProps = { meal: MealLog } & Pick<MealEditSheetProps, 'onDone'>;

function MealEditForm({ meal, onDone }: MealEditFormProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const [form, setForm] = useState(() => mealForm(meal));
  const [fault, setFault] = useState<'nameRequired' | 'valuesInvalid' | null>(null);
  const { save, remove, unanswered } = useMealRequests(meal, onDone);

  const submit = () => {
    const change = mealChange(meal, form, unanswered);
    if (typeof change === 'string') return setFault(change);
    setFault(null);
    if (Object.keys(change).length === 0) onDone(meal);
    else save.mutate(change);
  };
  const askToRemove = () =>
    confirmAction(
      translate('ui.fuel.nutritionCalendar.deleteConfirmTitle'),
      translate('ui.fuel.nutritionCalendar.deleteConfirmBody'),
      translate('ui.fuel.nutritionCalendar.delete'),
      () => remove.mutate(),
      true,
      translate('ui.fuel.nutritionCalendar.cancel'),
    );
  const enterKey = useEnterToNextField(['name', 'calories', 'proteinG', 'carbsG', 'fatG']);
  const amount = (field: AmountField) => (
    <TextField
      {...enterKey(field)}
      label={translate(AMOUNT_LABELS[field])}
      keyboardType={field === 'calories' ? 'number-pad' : 'decimal-pad'}
      value={form[field]}
      onChangeText={(text) => setForm({ ...form, [field]: text })}
      containerStyle={styles.amount}
    />
  );

  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.fields}
      >
        <TextField
          {...enterKey('name')}
          label={translate('ui.fuel.nutritionCalendar.name')}
          value={form.name}
          onChangeText={(name) => setForm({ ...form, name })}
          maxLength={120}
        />
        <View style={styles.chips}>
          {MEAL_TYPES.map((mealType) => (
            <Chip
              key={mealType}
              label={translate(`ui.fuel.nutritionCalendar.meal${capitalized(mealType)}`)}
              selected={form.mealType === mealType}
              onPress={() => setForm({ ...form, mealType })}
            />
          ))}
        </View>
        {/* In pairs, so that all are in sight. */}
        <View style={styles.amounts}>
          {amount('calories')}
          {amount('proteinG')}
        </View>
        <View style={styles.amounts}>
          {amount('carbsG')}
          {amount('fatG')}
        </View>
      </ScrollView>
      <View style={styles.foot}>
        {fault && (
          <Text role="alert" aria-live="assertive" style={[styles.fault, { color: colors.dangerText }]}>
            {translate(`ui.fuel.nutritionCalendar.${fault}`)}
          </Text>
        )}
        <DeleteAndSave
          remove={{
            label: translate('ui.fuel.nutritionCalendar.delete'),
            isPending: remove.isPending,
            onPress: askToRemove,
          }}
          save={{
            label: translate('ui.fuel.nutritionCalendar.save'),
            isPending: save.isPending,
            onPress: submit,
          }}
        />
      </View>
    </>
  );
}

/** Their answers count also when the sheet is closed by then. */
const useMealRequests = (meal: MealLog, onDone: (meal: MealLog) => void) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const userId = useAuth().user?.id;
  const [unanswered, setUnanswered] = useState<MealChange>({});
  const done = (text: TextKey) => {
    toast.show(translate(text), 'success');
    forgetAttempts(cache, meal);
    onDone(meal);
  };
  // After a failure, too: it may be done with only the answer lost, or the meal be gone.
  const refresh = () => void refreshMeals(cache);
  const failed = (text: TextKey) => (error: unknown) =>
    toast.show(extractErrorMessage(error, translate(text)), 'error');
  const save = useMutation({
    mutationFn: (change: MealChange) => updateMealLog(meal.id, change),
    onSuccess: () => done('ui.fuel.nutritionCalendar.mealUpdated'),
    onError: (error, change) => {
      if (!isRefusal(error)) setUnanswered((former) => ({ ...former, ...change }));
      failed('ui.fuel.nutritionCalendar.updateError')(error);
    },
    onSettled: refresh,
  });
  const remove = useMutation({
    mutationFn: () => deleteMealLog(meal.id),
    onSuccess: () => {
      if (userId) void forgetKeys(draftOwner(userId), meal);
      done('ui.fuel.nutritionCalendar.mealDeleted');
    },
    onError: failed('ui.fuel.nutritionCalendar.deleteError'),
    onSettled: refresh,
  });
  return { save, remove, unanswered };
};

const styles = StyleSheet.create({
  body: { flexGrow: 0 },
  fields: { gap: spacing.md, paddingHorizontal: spacing.md },
  // Above the keyboard, too.
  foot: { gap: spacing.md, padding: spacing.md, paddingBottom: spacing.lg },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  amounts: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  amount: { flex: 1 },
  fault: typography.meta,
});
