import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { MOST_FOODS } from '../../../lib/nutrition/mostFoods';
import { Button } from '../../../ui/buttons/Button';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { NutritionBreakdown } from '../nutrients/NutritionBreakdown';
import { mealNutrients } from '../nutrients/nutrientMaths';
import { SaveMealTick } from '../SaveMealTick';
import { estimateLine } from './estimateLine';
import type { EstimateReviewProps } from './estimateReview';
import { FoodCard } from './FoodCard';
import { type OpenSheet, ReviewSheets } from './ReviewSheets';
import { eatenFoods, mealOf, type ReviewedFood, reviewedFoods, shownItem, withFood } from './reviewedFoods';
import { UnsureFoodCard } from './UnsureFoodCard';

/** The server's words for an estimate from a photo. */
const PHOTO = 'Meal photo';

/** The meal food by food, for the member to put right. */
export function FoodReview({ estimate, isLogging, onLog, onBack }: EstimateReviewProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [foods, setFoods] = useState(() => reviewedFoods(estimate.items));
  const [sheet, setSheet] = useState<OpenSheet | null>(null);
  const [isSaved, setIsSaved] = useState(false);
  const eaten = eatenFoods(foods);
  const nutrients = mealNutrients(eaten);
  const withoutMicros = nutrients.foodCount - nutrients.foodsWithMicros;
  const isPhoto = estimate.description === PHOTO;

  const change = (changed: ReviewedFood) =>
    setFoods((current) => current.map((food) => (food.key === changed.key ? changed : food)));
  return (
    <ScreenContainer
      edges={['top', 'bottom']}
      title={translate(
        isPhoto
          ? 'ui.fuel.confirmFoodEstimate.reviewPhotoTitle'
          : 'ui.fuel.confirmFoodEstimate.reviewMealTitle',
      )}
      footer={
        <>
          <Text aria-live="polite" style={styles.total}>
            {translate('ui.fuel.confirmFoodEstimate.estimateValue', {
              calories: Math.round(nutrients.calories),
              protein: Math.round(nutrients.proteinG),
            })}
          </Text>
          <View style={styles.buttons}>
            <Button
              label={translate('ui.fuel.confirmFoodEstimate.addToMeal', {
                meal: translate(`ui.fuel.confirmFoodEstimate.meal${capitalized(estimate.mealType)}`),
              })}
              loading={isLogging}
              disabled={eaten.length === 0}
              onPress={() => onLog(mealOf(eaten, nutrients), isSaved)}
              style={styles.add}
            />
            <Button
              variant="secondary"
              label={translate(
                isPhoto ? 'ui.fuel.confirmFoodEstimate.retakePhoto' : 'ui.fuel.confirmFoodEstimate.back',
              )}
              onPress={onBack}
              style={styles.back}
            />
          </View>
        </>
      }
    >
      <View style={styles.intro}>
        <Text style={styles.eyebrow}>{estimateLine(estimate)}</Text>
        <Heading size="h2">{translate('ui.fuel.confirmFoodEstimate.weThink')}</Heading>
        <Text style={styles.text}>{translate('ui.fuel.confirmFoodEstimate.checkEachItem')}</Text>
      </View>
      {foods.map((food) => {
        const item = shownItem(food);
        const { alt } = item;
        const actions = {
          onChoose: (choice: ReviewedFood['choice']) => change({ ...food, choice }),
          onOpenPortion: () => setSheet({ kind: 'portion', food, item }),
        };
        return alt ? (
          <UnsureFoodCard key={food.key} item={{ ...item, alt }} choice={food.choice} {...actions} />
        ) : (
          <FoodCard
            key={food.key}
            food={food}
            {...actions}
            onSetPortion={(portion) => change({ ...food, portion })}
            onDelete={() => setFoods(foods.filter((other) => other !== food))}
            onOpenRename={() => setSheet({ kind: 'rename', food, item })}
          />
        );
      })}
      <Button
        variant="outlined"
        label={translate('ui.fuel.confirmFoodEstimate.addFood')}
        accessibilityHint={translate('ui.fuel.confirmFoodEstimate.addFoodHint')}
        disabled={foods.length >= MOST_FOODS}
        onPress={() => setSheet({ kind: 'add' })}
      />
      <NutritionBreakdown
        numbers={nutrients}
        note={
          nutrients.foodsWithMicros > 0 && withoutMicros > 0
            ? translate('ui.fuel.confirmFoodEstimate.someFoodsNoMicros', { count: withoutMicros })
            : undefined
        }
      />
      <Text style={styles.note}>{translate('ui.fuel.confirmFoodEstimate.estimatesVary')}</Text>
      <LearnMoreLink topic="food_estimates" />
      <SaveMealTick checked={isSaved} onChange={setIsSaved} />
      <ReviewSheets
        open={sheet}
        onClose={() => setSheet(null)}
        onChange={change}
        onAdd={(item) => setFoods((current) => withFood(current, item))}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    intro: { gap: spacing.xs },
    eyebrow: { ...typography.caption, fontFamily: fonts.bodySemi, color: colors.accentText },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
    // Below each other where their words need it.
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    add: { flexGrow: 3 },
    back: { flexGrow: 1 },
    total: { ...typography.label, textAlign: 'center', color: colors.textPrimary },
  }),
);
