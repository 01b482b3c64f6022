import { useNavigation } from '@react-navigation/native';
import { usePrefetchQuery, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { recipesQuery } from '../../../api/nutrition/recipes';
import { exercisesQuery } from '../../../api/training/exercises';
import { trendingWorkoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { Icon } from '../../../ui/Icon';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useTheme } from '../../../ui/theme/theme';
import { ExploreCategories } from './ExploreCategories';
import { RecentSearches } from './RecentSearches';
import { isSearch } from './recentSearches';
import { SearchResults } from './SearchResults';
import { TrendingCard } from './TrendingCard';
import { useRecentSearches } from './useRecentSearches';

/** Finds programmes, exercises, recipes and professionals from one field. */
export function SearchScreen() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { goBack } = useNavigation();
  const [text, setText] = useState('');
  const { recent, rememberSearch, clearRecent } = useRecentSearches();
  // Asked for at once, so that the first letters find something.
  usePrefetchQuery(exercisesQuery());
  usePrefetchQuery(recipesQuery());
  const trending = useQuery(trendingWorkoutQuery()).data;
  return (
    <ScreenContainer onBack={goBack}>
      <SearchBar
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => rememberSearch(text)}
        placeholder={translate(
          COACH_BROWSING_ENABLED ? 'ui.today.search.placeholderWithCoaches' : 'ui.today.search.placeholder',
        )}
        right={<Icon name="mic" size={18} color={colors.onSurfaceVariant} />}
      />
      {isSearch(text) ? (
        <SearchResults search={text.trim()} onOpen={() => rememberSearch(text)} />
      ) : (
        <>
          {recent.length > 0 && <RecentSearches recent={recent} onChoose={setText} onClear={clearRecent} />}
          <ExploreCategories counts={trending?.catalog} />
          {trending?.workout && <TrendingCard basis={trending.basis} workout={trending.workout} />}
        </>
      )}
    </ScreenContainer>
  );
}
