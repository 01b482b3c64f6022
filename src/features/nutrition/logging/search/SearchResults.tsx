import { useQuery } from '@tanstack/react-query';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { recentFoodsQuery } from '../../../../api/nutrition/mealLogs';
import { type Recipe, recipesQuery } from '../../../../api/nutrition/recipes';
import { savedMealsQuery } from '../../../../api/nutrition/savedMeals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { SectionHeader } from '../../../../ui/screen/SectionHeader';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { FoodRow } from './FoodRow';
import { matchingFoods, savedFor } from './foodSearch';
import type { FoodActions } from './useFoodActions';
import { useGrowing } from './useGrowing';
import { useSteadyList } from './useSteadyList';

type SearchResultsProps = Pick<FoodActions, 'logFood' | 'logRecipe' | 'toggleSaved' | 'isLogging'> & {
  searched: string;
  onOpenRecipe: (recipe: Recipe) => void;
};

/** Looks through what is on the phone already; nothing is asked for while the member types. */
export const SearchResults = memo(function SearchResults({
  searched,
  logFood,
  logRecipe,
  toggleSaved,
  isLogging,
  onOpenRecipe,
}: SearchResultsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const answers = [
    useQuery(savedMealsQuery()),
    useQuery(recentFoodsQuery()),
    useQuery(recipesQuery()),
  ] as const;
  const [{ data: saved }, { data: latest }, { data: recipes }] = answers;
  const recent = useSteadyList(latest, isLogging);
  const found = useMemo(
    () => matchingFoods(searched, { saved: saved ?? [], recent: recent ?? [], recipes: recipes ?? [] }),
    [searched, saved, recent, recipes],
  );
  const savedShown = useGrowing(found.saved);
  const isEmpty = found.saved.length + found.recent.length + found.recipes.length === 0;
  return (
    <View style={styles.list}>
      <SectionHeader title={translate('ui.fuel.logMeal.results')} />
      {savedShown.map((meal) => (
        <FoodRow
          key={meal.id}
          food={meal}
          lineKey="ui.fuel.logMeal.savedLine"
          onPress={logFood}
          onLog={logFood}
          isLogging={isLogging}
        />
      ))}
      {found.recent.map((food) => (
        <FoodRow
          key={`recent ${food.name}`}
          food={food}
          lineKey="ui.fuel.logMeal.recentLine"
          onPress={logFood}
          onLog={logFood}
          isLogging={isLogging}
          isSaved={savedFor(food, saved ?? []) !== undefined}
          onToggleSaved={toggleSaved}
        />
      ))}
      {found.recipes.map((recipe) => (
        <FoodRow
          key={`recipe ${recipe.id}`}
          food={recipe}
          lineKey="ui.fuel.logMeal.recipeLine"
          onPress={onOpenRecipe}
          onLog={logRecipe}
          isLogging={isLogging}
        />
      ))}
      {isEmpty && (
        <Text aria-live="polite" style={styles.empty}>
          {translate(
            answers.some(({ isPending }) => isPending)
              ? 'ui.fuel.logMeal.searching'
              : answers.some(({ data }) => !data)
                ? 'ui.fuel.logMeal.connectionError'
                : 'ui.fuel.logMeal.noMatches',
          )}
        </Text>
      )}
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: spacing.sm },
    empty: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
