import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useDeferredValue, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MealType } from '../../../../api/nutrition/mealLogs';
import type { Recipe } from '../../../../api/nutrition/recipes';
import { type SavedMeal, savedMealsQuery } from '../../../../api/nutrition/savedMeals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import type { FuelRoutes } from '../../../../navigation/tabRoutes';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { SearchBar } from '../../../../ui/fields/SearchBar';
import { spacing, touch } from '../../../../ui/theme/theme';
import { BrowseFoods } from './BrowseFoods';
import { searchKey } from './foodSearch';
import { SearchResults } from './SearchResults';
import { useFoodActions } from './useFoodActions';
import { useTextEstimate } from './useTextEstimate';
import { WayRow } from './WayRow';

type FoodFinderProps = {
  navigation: NativeStackNavigationProp<FuelRoutes, 'LogMeal'>;
  mealType: MealType;
  /** Told where the field stands when a search begins. */
  onSearch: (y: number) => void;
  /** Told whenever the member looks for a food or logs one. */
  onUse: () => void;
  onEnterByHand: (name: string) => void;
};

const NONE: SavedMeal[] = [];

/** Finds a food among those the app knows, and has the server make one of any other words. */
export function FoodFinder({ navigation, mealType, onSearch, onUse, onEnterByHand }: FoodFinderProps) {
  const translate = useTranslate();
  const [search, setSearch] = useState('');
  const words = search.trim();
  // The field keeps up with the typing; the lists follow as soon as there is time.
  const searched = useDeferredValue(searchKey(search));
  const isSearching = searched !== '';
  const { data: saved = NONE } = useQuery(savedMealsQuery());
  const { logFood, logRecipe, toggleSaved, removeSaved, isLogging } = useFoodActions(mealType, saved);

  useEffect(() => {
    if (search !== '' || isLogging) onUse();
  }, [search, isLogging, onUse]);

  const fieldTop = useRef(0);
  useEffect(() => {
    // The keyboard leaves room for the field and little else: what is found would stand behind it.
    if (isSearching) onSearch(fieldTop.current);
  }, [isSearching, onSearch]);

  const latestWords = useRef(words);
  latestWords.current = words;
  const { mutate: estimate, isPending: isEstimating } = useTextEstimate(
    ({ description }) => navigation.isFocused() && description === latestWords.current,
    (found) => navigation.navigate('ConfirmFoodEstimate', { estimate: found }),
  );

  const takePhoto = useCallback(() => navigation.navigate('SnapMeal', { mealType }), [navigation, mealType]);
  const openRecipe = useCallback(
    ({ id }: Recipe) => navigation.navigate('RecipeDetail', { recipeId: id }),
    [navigation],
  );
  return (
    <>
      <View
        onLayout={({ nativeEvent }) => {
          fieldTop.current = nativeEvent.layout.y;
        }}
        style={styles.search}
      >
        <View style={styles.field}>
          <SearchBar
            value={search}
            onChangeText={setSearch}
            maxLength={MAX_TEXT_LENGTH.mealDescription}
            placeholder={translate('ui.fuel.logMeal.searchPlaceholder')}
          />
        </View>
        <IconButton
          icon="scan-barcode"
          size={touch.min}
          accessibilityLabel={translate('ui.fuel.logMeal.scanBarcode')}
          onPress={() => navigation.navigate('BarcodeScanner', { mealType })}
        />
      </View>
      {/* Only hidden, so that an emptied field shows it at once. */}
      <View style={[styles.browse, isSearching && styles.hidden]}>
        <BrowseFoods
          logFood={logFood}
          toggleSaved={toggleSaved}
          removeSaved={removeSaved}
          isLogging={isLogging}
          onTakePhoto={takePhoto}
        />
      </View>
      {isSearching && (
        <SearchResults
          searched={searched}
          logFood={logFood}
          logRecipe={logRecipe}
          toggleSaved={toggleSaved}
          isLogging={isLogging}
          onOpenRecipe={openRecipe}
        />
      )}
      {words !== '' && (
        <View style={styles.ways}>
          <WayRow
            icon="sparkles"
            title={
              isEstimating
                ? translate('ui.fuel.logMeal.estimating')
                : translate('ui.fuel.logMeal.estimateWithAi', { query: words })
            }
            subtitle={translate('ui.fuel.logMeal.estimateSubtitle')}
            onPress={() => estimate({ mealType, description: words })}
          />
          <WayRow
            icon="pencil"
            title={translate('ui.fuel.logMeal.enterManually')}
            subtitle={translate('ui.fuel.logMeal.enterManuallySubtitle')}
            onPress={() => {
              onEnterByHand(words);
              setSearch('');
            }}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  field: { flex: 1, minWidth: 0 },
  browse: { gap: spacing.md },
  hidden: { display: 'none' },
  ways: { gap: spacing.sm },
});
