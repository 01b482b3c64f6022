import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { type Exercise, exercisesQuery } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { ExerciseRow } from './ExerciseRow';
import { ALL, type ExerciseFilter, filterChoices, filterExercises } from './exerciseFilter';
import { FilterChips } from './FilterChips';

const NOTHING: Exercise[] = [];
const Row = ({ item }: { item: Exercise }) => <ExerciseRow exercise={item} />;

/** The whole catalogue, to look an exercise up by its name, its muscles or the equipment at hand. */
export function ExerciseLibraryScreen({
  navigation,
}: NativeStackScreenProps<TrainRoutes, 'ExerciseLibrary'>) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { data, isError, refetch } = useQuery(exercisesQuery());
  const exercises = data ?? NOTHING;
  const [filter, setFilter] = useState<ExerciseFilter>({ search: '', muscleGroup: ALL, equipment: ALL });
  const list = useRef<FlatList<Exercise>>(null);
  const { refreshControl, right } = usePullToRefresh([{ refetch }]);

  const muscleGroups = useMemo(() => filterChoices(exercises, 'muscleGroup'), [exercises]);
  const equipment = useMemo(() => filterChoices(exercises, 'equipment'), [exercises]);
  const shown = useMemo(() => filterExercises(exercises, filter), [exercises, filter]);

  const change = (changed: Partial<ExerciseFilter>) => {
    setFilter({ ...filter, ...changed });
    // The first of what is found would otherwise lie above the screen.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  if (isError && !data?.length) {
    return (
      <ScreenContainer title={translate('ui.train.exerciseLibrary.title')}>
        <ErrorState onRetry={refetch} />
      </ScreenContainer>
    );
  }
  return (
    <ScreenContainer
      title={translate('ui.train.exerciseLibrary.title')}
      onBack={() => navigation.goBack()}
      right={right}
      scroll={false}
      crowded
    >
      <View style={styles.search}>
        <SearchBar
          value={filter.search}
          onChangeText={(search) => change({ search })}
          placeholder={translate('ui.train.exerciseLibrary.searchPlaceholder')}
        />
      </View>
      <FilterChips
        label={translate('ui.train.exerciseDetail.targetMuscles')}
        choices={muscleGroups}
        chosen={filter.muscleGroup}
        variant="solid"
        onChoose={(muscleGroup) => change({ muscleGroup })}
      />
      <FilterChips
        label={translate('onboarding.summary.equipment')}
        choices={equipment}
        chosen={filter.equipment}
        variant="outlined"
        onChoose={(kind) => change({ equipment: kind })}
      />
      <FlatList
        ref={list}
        data={shown}
        keyExtractor={({ id }) => id}
        renderItem={Row}
        refreshControl={refreshControl}
        ListEmptyComponent={
          data ? (
            <EmptyState
              title={translate('ui.train.exerciseLibrary.emptyTitle')}
              subtitle={translate('ui.train.exerciseLibrary.emptySubtitle')}
            />
          ) : (
            <SkeletonCard />
          )
        }
        ListFooterComponent={
          shown.length > 0 ? (
            <Text aria-live="polite" style={styles.count}>
              {translate('ui.train.exerciseLibrary.showingCount', {
                shown: shown.length,
                total: exercises.length,
              })}
            </Text>
          ) : null
        }
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        style={screenFrame.room}
        contentContainerStyle={styles.list}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    search: { paddingBottom: spacing.sm },
    list: { gap: spacing.sm, paddingTop: spacing.sm, paddingBottom: spacing.xl },
    count: { ...typography.meta, paddingTop: spacing.xs, textAlign: 'center', color: colors.textMuted },
  }),
);
