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

/** More than anybody reads; a search brings up the others. */
const MOST = 60;

const capitalized = (text: string) => text.replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());

type ExercisePickerProps = { visible: boolean; onPick: (exercise: Exercise) => void; onClose: () => void };

export function ExercisePicker({ visible, onPick, onClose }: ExercisePickerProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: exercises, isError, refetch } = useQuery({ ...exercisesQuery(), enabled: visible });
  const [search, setSearch] = useState('');
  const wanted = search.trim().toLowerCase();
  const found = exercises?.filter(({ name }) => name.toLowerCase().includes(wanted)).slice(0, MOST);
  return (
    <BottomSheet
      visible={visible}
      title={translate('ui.train.formAnalysis.pickerTitle')}
      scroll={false}
      onClose={onClose}
    >
      <View style={styles.search}>
        <SearchBar
          value={search}
          onChangeText={setSearch}
          placeholder={translate('ui.train.formAnalysis.searchPlaceholder')}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {!found && (isError ? <ErrorState onRetry={refetch} /> : <Skeleton height={48} />)}
        {found?.length === 0 && (
          <Text style={styles.line}>{translate('ui.train.formAnalysis.noMatches')}</Text>
        )}
        {found?.map((exercise) => (
          <PressSurface
            key={exercise.id}
            role="button"
            aria-label={translate('ui.train.formAnalysis.selectA11y', { name: exercise.name })}
            onPress={() => {
              setSearch('');
              onPick(exercise);
            }}
            radius={radius.sm}
            ringOffset={-2}
            pressedOpacity={0.7}
            contentStyle={styles.row}
          >
            <Text style={styles.name}>{exercise.name}</Text>
            <Text style={styles.line}>{capitalized(exercise.muscleGroup)}</Text>
          </PressSurface>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    search: { paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
    // Of one height, so that the search field stays where it is while the list gets shorter.
    list: { flexGrow: 0, flexShrink: 1, height: 440 },
    content: { paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
    row: { justifyContent: 'center', minHeight: touch.min + 8, paddingVertical: 6 },
    name: { ...typography.label, fontSize: 15, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
