import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Exercise, exercisesQuery } from '../../../api/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { Icon } from '../../../ui/Icon';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { Text } from '../../../ui/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme';
import { searchExercises } from './searchExercises';

type AddExerciseSheetProps = {
  visible: boolean;
  /** The exercises of the workout. */
  excludeIds: readonly string[];
  onPick: (exerciseId: string) => void;
  onClose: () => void;
};

/** Picks an exercise of the catalogue. */
export function AddExerciseSheet({ visible, excludeIds, onPick, onClose }: AddExerciseSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: exercises, isError, refetch } = useQuery({ ...exercisesQuery(), enabled: visible });
  const [search, setSearch] = useState('');
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setSearch('');
  }
  const found = exercises && searchExercises(exercises, excludeIds, search);
  return (
    <BottomSheet
      visible={visible}
      title={translate('ui.components.addExerciseSheet.title')}
      scroll={false}
      onClose={onClose}
    >
      <View style={styles.search}>
        <SearchBar
          value={search}
          onChangeText={setSearch}
          placeholder={translate('ui.components.addExerciseSheet.searchPlaceholder')}
          spokenLabel={translate('ui.components.addExerciseSheet.searchA11y')}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {found ? (
          found.map((exercise) => (
            <ExerciseRow key={exercise.id} exercise={exercise} onPick={() => onPick(exercise.id)} />
          ))
        ) : isError ? (
          <ErrorState onRetry={refetch} />
        ) : (
          <PageSpinner />
        )}
        {found?.length === 0 && (
          <Text style={styles.none}>{translate('ui.components.addExerciseSheet.noResults')}</Text>
        )}
      </ScrollView>
    </BottomSheet>
  );
}

function ExerciseRow({ exercise, onPick }: { exercise: Exercise; onPick: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, muscleGroup, equipment } = exercise;
  return (
    <PressSurface
      role="button"
      aria-label={translate('ui.components.addExerciseSheet.addA11y', { name })}
      onPress={onPick}
      radius={radius.sm}
      ringOffset={-2}
      pressedOpacity={0.7}
      contentStyle={styles.row}
    >
      <View style={styles.lines}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.line}>{`${muscleGroup} · ${equipment}`}</Text>
      </View>
      <Icon name="plus" size={20} color={colors.accentText} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    search: { paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
    // Of one height, so that the search field stays where it is while the list gets shorter.
    list: { flexGrow: 0, flexShrink: 1, height: 440 },
    content: { paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: touch.min + 8,
      paddingVertical: 6,
    },
    lines: { flex: 1 },
    name: { ...typography.label, fontSize: 15, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
    none: { ...typography.bodySmall, paddingVertical: spacing.md, color: colors.textSecondary },
  }),
);
