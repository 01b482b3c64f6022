import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Exercise, exercisesQuery } from '../../api/training/exercises';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { BottomSheet } from '../../ui/dialogs/BottomSheet';
import { SearchBar } from '../../ui/fields/SearchBar';
import { Icon, type IconName } from '../../ui/Icon';
import { ErrorState } from '../../ui/screen/ErrorState';
import { Skeleton } from '../../ui/screen/Skeleton';
import { Text } from '../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../ui/theme/theme';

type ExercisePickerSheetProps = {
  visible: boolean;
  title: string;
  search: string;
  onSearch: (search: string) => void;
  placeholder: string;
  /** Without it, the placeholder is read out. */
  searchLabel?: string;
  find: (exercises: readonly Exercise[], search: string) => Exercise[];
  noneText: string;
  /** Under the name. */
  line: (exercise: Exercise) => string;
  spokenLabelOf: (exercise: Exercise) => string;
  icon?: IconName;
  onPick: (exercise: Exercise) => void;
  onClose: () => void;
};

/** The exercise catalogue, to pick one. Whoever opens it says what its search finds and keeps. */
export function ExercisePickerSheet({
  visible,
  title,
  search,
  onSearch,
  placeholder,
  searchLabel,
  find,
  noneText,
  line,
  spokenLabelOf,
  icon,
  onPick,
  onClose,
}: ExercisePickerSheetProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const { data: exercises, isError, refetch } = useQuery({ ...exercisesQuery(), enabled: visible });
  const found = exercises && find(exercises, search);
  return (
    <BottomSheet visible={visible} title={title} scroll={false} onClose={onClose}>
      <View style={styles.search}>
        <SearchBar
          value={search}
          onChangeText={onSearch}
          placeholder={placeholder}
          spokenLabel={searchLabel}
        />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        {found?.map((exercise) => (
          <View key={exercise.id} style={styles.item}>
            <PressSurface
              aria-label={spokenLabelOf(exercise)}
              onPress={() => onPick(exercise)}
              radius={radius.sm}
              ringOffset={-2}
              pressedOpacity={0.7}
              contentStyle={styles.row}
            >
              <View style={styles.lines}>
                <Text style={styles.name}>{exercise.name}</Text>
                <Text style={styles.line}>{line(exercise)}</Text>
              </View>
              {icon && <Icon name={icon} size={20} color={colors.accentText} />}
            </PressSurface>
          </View>
        ))}
        {found?.length === 0 && <Text style={styles.none}>{noneText}</Text>}
        {!found && (isError ? <ErrorState onRetry={refetch} /> : <Skeleton height={48} />)}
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
    item: { borderBottomWidth: 1, borderBottomColor: colors.border },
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
