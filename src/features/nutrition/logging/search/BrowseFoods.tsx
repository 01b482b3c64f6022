import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { recentFoodsQuery } from '../../../../api/nutrition/mealLogs';
import { type SavedMeal, savedMealsQuery } from '../../../../api/nutrition/savedMeals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { SectionHeader } from '../../../../ui/screen/SectionHeader';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { FoodRow } from './FoodRow';
import { savedFor } from './foodSearch';
import { SavedMealCard } from './SavedMealCard';
import type { FoodActions } from './useFoodActions';
import { useSteadyList } from './useSteadyList';
import { WayRow } from './WayRow';

type BrowseFoodsProps = Pick<FoodActions, 'logFood' | 'toggleSaved' | 'removeSaved' | 'isLogging'> & {
  onTakePhoto: () => void;
};

const NONE: SavedMeal[] = [];

/** What the member eats anyway, one tap away. */
export const BrowseFoods = memo(function BrowseFoods({
  logFood,
  toggleSaved,
  removeSaved,
  isLogging,
  onTakePhoto,
}: BrowseFoodsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const recent = useQuery(recentFoodsQuery());
  const recentFoods = useSteadyList(recent.data, isLogging);
  const saved = useQuery(savedMealsQuery());
  const savedMeals = saved.data ?? NONE;
  // Hundreds of cards must not hold up the page that opens, nor the foods above them.
  const shownMeals = useDeferredValue(savedMeals, NONE);
  // A list that can't be read isn't empty.
  const emptyText = (
    { isPending, data }: Pick<UseQueryResult, 'isPending' | 'data'>,
    emptyKey: 'ui.fuel.logMeal.recentEmpty' | 'ui.fuel.logMeal.savedEmpty',
  ) => (
    <Text style={styles.empty}>
      {translate(isPending ? 'ui.fuel.logMeal.loading' : data ? emptyKey : 'ui.fuel.logMeal.connectionError')}
    </Text>
  );
  return (
    <>
      <WayRow
        icon="camera"
        title={translate('ui.fuel.logMeal.takePhoto')}
        subtitle={translate('ui.fuel.logMeal.takePhotoSubtitle')}
        onPress={onTakePhoto}
      />
      <View style={styles.section}>
        <SectionHeader title={translate('ui.fuel.logMeal.recentFoods')} />
        {recentFoods?.map((food) => (
          <FoodRow
            key={food.name}
            food={food}
            onPress={logFood}
            onLog={logFood}
            isLogging={isLogging}
            isSaved={savedFor(food, savedMeals) !== undefined}
            onToggleSaved={toggleSaved}
          />
        ))}
        {!recentFoods?.length && emptyText(recent, 'ui.fuel.logMeal.recentEmpty')}
      </View>
      <View style={styles.section}>
        <SectionHeader title={translate('ui.fuel.logMeal.savedMeals')} />
        <View style={styles.cards}>
          {shownMeals.map((meal) => (
            <SavedMealCard key={meal.id} meal={meal} onLog={logFood} onRemove={removeSaved} />
          ))}
        </View>
        {savedMeals.length === 0 && emptyText(saved, 'ui.fuel.logMeal.savedEmpty')}
      </View>
    </>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    cards: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    empty: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
