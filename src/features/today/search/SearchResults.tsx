import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { professionalSearchQuery } from '../../../api/coaching/professionals';
import type { Recipe } from '../../../api/nutrition/recipes';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { openInTab } from '../../../navigation/openInTab';
import { ListRow } from '../../../ui/cards/ListRow';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { spacing } from '../../../ui/theme/theme';
import { findInApp, RESULTS_PER_GROUP } from './findInApp';

type SearchResultsProps = {
  search: string;
  exercises?: readonly Exercise[];
  recipes?: readonly Recipe[];
  /** Before a result opens. */
  onOpen: () => void;
};

export function SearchResults({ search, exercises, recipes, onOpen }: SearchResultsProps) {
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const professionals = useQuery({ ...professionalSearchQuery(search), enabled: COACH_BROWSING_ENABLED });
  const found = useMemo(() => findInApp(search, { exercises, recipes }), [search, exercises, recipes]);
  const coaches = professionals.data?.items.slice(0, RESULTS_PER_GROUP) ?? [];
  const open = (action: NavigationAction) => () => {
    onOpen();
    dispatch(action);
  };

  const count = found.programs.length + found.exercises.length + found.recipes.length + coaches.length;
  if (count === 0) {
    return professionals.isFetching ? null : (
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
            onPress={open(openInTab('Train', 'ProgramsMarketplace'))}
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
            onPress={open(openInTab('Train', 'ExerciseDetail', { exerciseId: id }))}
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
            onPress={open(openInTab('Fuel', 'RecipeDetail', { recipeId: id }))}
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
            onPress={open(openInTab('More', 'CoachProfileDetail', { professionalId: id }))}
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
