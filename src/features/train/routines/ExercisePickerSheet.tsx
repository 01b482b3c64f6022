import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Exercise, exercisesQuery } from '../../../api/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Text } from '../../../ui/Text';
import { radius, spacing, themed, touch, typography } from '../../../ui/theme';
import { capitalised } from '../../workout/swap/words';
import { findExercises } from './findExercises';

type ExercisePickerSheetProps = {
  visible: boolean;
  onPick: (exercise: Exercise) => void;
  onClose: () => void;
};

/** Whoever closes it without a pick finds their search again. */
export function ExercisePickerSheet({ visible, onPick, onClose }: ExercisePickerSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: exercises, isError, refetch } = useQuery(exercisesQuery());
  const [search, setSearch] = useState('');
  const found = exercises && findExercises(exercises, search);
  const pick = (exercise: Exercise) => {
    setSearch('');
    onPick(exercise);
  };
  return (
    <BottomSheet
      visible={visible}
      title={translate('ui.train.routineEditor.pickerTitle')}
      scroll={false}
      onClose={onClose}
    >
      <View style={styles.search}>
        <SearchBar
          value={search}
          onChangeText={setSearch}
          placeholder={translate('ui.train.routineEditor.searchPlaceholder')}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {found?.map((exercise) => (
          <PickerRow key={exercise.id} exercise={exercise} onPress={() => pick(exercise)} />
        ))}
        {found?.length === 0 && (
          <Text style={styles.none}>{translate('ui.train.routineEditor.noMatch')}</Text>
        )}
        {!found && (isError ? <ErrorState onRetry={refetch} /> : <Skeleton height={48} />)}
      </ScrollView>
    </BottomSheet>
  );
}

function PickerRow({ exercise, onPress }: { exercise: Exercise; onPress: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name, muscleGroup, equipment } = exercise;
  return (
    <PressSurface
      role="button"
      aria-label={translate('ui.train.routineEditor.addA11y', { name })}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-2}
      pressedOpacity={0.7}
      contentStyle={styles.row}
    >
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.line}>{`${capitalised(muscleGroup)} · ${capitalised(equipment)}`}</Text>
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
      justifyContent: 'center',
      minHeight: touch.min + 8,
      paddingVertical: 6,
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    name: { ...typography.label, fontSize: 15, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textMuted },
    none: { ...typography.bodySmall, paddingVertical: spacing.md, color: colors.textSecondary },
  }),
);
