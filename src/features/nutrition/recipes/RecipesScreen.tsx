import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useMemo, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type Recipe, recipesQuery } from '../../../api/nutrition/recipes';
import { useSavedRecipes } from '../../../api/nutrition/useSavedRecipes';
import { useTranslate } from '../../../i18n/useTranslate';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { Chip } from '../../../ui/fields/Chip';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { spacing } from '../../../ui/theme/theme';
import { RecipeTile } from './RecipeTile';
import { RECIPE_FILTERS } from './recipeFilters';

type RecipesScreenProps = NativeStackScreenProps<FuelRoutes, 'Recipes'>;

export function RecipesScreen({ navigation }: RecipesScreenProps) {
  const translate = useTranslate();
  const catalogue = useQuery(recipesQuery());
  const failed = shouldShowError(catalogue);
  const [chosen, setChosen] = useState<string | null>(null);
  const open = useCallback(
    (recipeId: string) => navigation.navigate('RecipeDetail', { recipeId }),
    [navigation],
  );
  return (
    <ScreenContainer
      title={translate('ui.fuel.recipes.title')}
      subtitle={translate('ui.fuel.recipes.subtitle')}
      scroll={false}
    >
      {failed || !catalogue.data ? (
        <WaitingState failed={failed} onRetry={catalogue.refetch} />
      ) : (
        <RecipeGrid recipes={catalogue.data} chosen={chosen} onChoose={setChosen} onOpen={open} />
      )}
    </ScreenContainer>
  );
}

type RecipeGridProps = {
  recipes: Recipe[];
  /** The key of the filter in force. */
  chosen: string | null;
  onChoose: (key: string | null) => void;
  onOpen: (recipeId: string) => void;
};

function RecipeGrid({ recipes, chosen, onChoose, onOpen }: RecipeGridProps) {
  const translate = useTranslate();
  const { isSaved, toggle } = useSavedRecipes();
  const shown = useMemo(() => {
    const filter = RECIPE_FILTERS.find(({ key }) => key === chosen);
    return filter ? recipes.filter(filter.passes) : recipes;
  }, [recipes, chosen]);
  return (
    <FlatList
      data={shown}
      numColumns={2}
      // Rows: as many as fit on a tall phone.
      initialNumToRender={4}
      maxToRenderPerBatch={3}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <RecipeTile recipe={item} saved={isSaved(item.id)} onOpen={onOpen} onToggleSaved={toggle} />
      )}
      ListHeaderComponent={
        <HorizontalScroll>
          {RECIPE_FILTERS.map(({ key, label }) => (
            <Chip
              key={key}
              label={translate(label)}
              selected={key === chosen}
              onPress={() => onChoose(key === chosen ? null : key)}
            />
          ))}
        </HorizontalScroll>
      }
      ListHeaderComponentStyle={styles.filters}
      ListEmptyComponent={
        <EmptyState
          title={translate('ui.fuel.recipes.emptyTitle')}
          subtitle={translate(chosen ? 'ui.fuel.recipes.emptyFiltered' : 'ui.fuel.recipes.emptyNone')}
        />
      }
      showsVerticalScrollIndicator={false}
      style={styles.grid}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // The tiles bring half a gap on either side; the chips slide out at the edges of the screen.
  grid: { flex: 1, marginHorizontal: -spacing.md },
  content: { paddingHorizontal: spacing.md - 6, paddingBottom: spacing.xl },
  filters: { paddingHorizontal: 6, paddingBottom: 12 },
});
