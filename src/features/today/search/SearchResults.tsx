import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { professionalSearchQuery } from '../../../api/coaching/professionals';
import { recipesQuery } from '../../../api/nutrition/recipes';
import { exercisesQuery } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { openInTab } from '../../../navigation/openInTab';
import { ListRow } from '../../../ui/cards/ListRow';
import { askAgain } from '../../../ui/screen/askAgain';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { spacing } from '../../../ui/theme/theme';
import { findInApp, RESULTS_PER_GROUP } from './findInApp';

type SearchResultsProps = {
  search: string;
  /** Before a result opens. */
  onOpen: () => void;
};

export function SearchResults({ search, onOpen }: SearchResultsProps) {
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const professionals = useQuery({ ...professionalSearchQuery(search), enabled: COACH_BROWSING_ENABLED });
  const exercises = useQuery(exercisesQuery());
  const recipes = useQuery(recipesQuery());
  const found = useMemo(
    () => findInApp(search, { exercises: exercises.data, recipes: recipes.data }),
    [search, exercises.data, recipes.data],
  );
  const coaches = professionals.data?.items.slice(0, RESULTS_PER_GROUP) ?? [];
  const open = (action: () => NavigationAction) => () => {
    onOpen();
    dispatch(action());
  };

  const count = found.programs.length + found.exercises.length + found.recipes.length + coaches.length;
  if (count === 0) {
    const answers = [professionals, exercises, recipes];
    if (answers.some(({ isLoading }) => isLoading)) return null;
    const failed = answers.filter(shouldShowError);
    if (failed.length) return <ErrorState onRetry={askAgain(failed)} />;
    return (
      <EmptyState
        title={translate('ui.today.search.noResults')}
        subtitle={translate('ui.today.search.noResultsSubtitle', { query: search })}
      />
    );
  }
  return (
    <>
      <Group title={translate('ui.today.search.programs')}>
        {found.programs.map(({ key, icon, name, duration }) => (
          <ListRow
            key={key}
            icon={icon}
            title={name}
            subtitle={duration}
            onPress={open(() => openInTab('Train', 'ProgramsMarketplace'))}
          />
        ))}
      </Group>
      <Group title={translate('ui.today.search.exercises')}>
        {found.exercises.map(({ id, name, muscleGroup, equipment, mediaUrl }) => (
          <ListRow
            key={id}
            icon="dumbbell"
            imageUrl={mediaUrl ?? undefined}
            title={name}
            subtitle={`${exerciseWord(muscleGroup)} · ${exerciseWord(equipment)}`}
            onPress={open(() => openInTab('Train', 'ExerciseDetail', { exerciseId: id }))}
          />
        ))}
      </Group>
      <Group title={translate('ui.today.search.recipes')}>
        {found.recipes.map(({ id, name, calories, prepTimeMinutes, imageUrl }) => (
          <ListRow
            key={id}
            icon="utensils"
            imageUrl={imageUrl ?? undefined}
            title={name}
            subtitle={translate('ui.today.search.recipeSubtitle', {
              kcal: calories,
              minutes: prepTimeMinutes,
            })}
            onPress={open(() => openInTab('Fuel', 'RecipeDetail', { recipeId: id }))}
          />
        ))}
      </Group>
      <Group title={translate('ui.today.search.coaches')}>
        {coaches.map(({ id, fullName, specializationTags }) => (
          <ListRow
            key={id}
            icon="users"
            title={fullName}
            subtitle={specializationTags.slice(0, 3).join(' · ') || translate('ui.today.search.coach')}
            onPress={open(() => openInTab('More', 'CoachProfileDetail', { professionalId: id }))}
          />
        ))}
      </Group>
    </>
  );
}

function Group({ title, children }: { title: string; children: ReactNode[] }) {
  if (children.length === 0) return null;
  return (
    <View style={styles.group}>
      <GroupHeader>{title}</GroupHeader>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: spacing.sm } });
