import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { memo, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import { exerciseRestsQuery, useWorkoutSettings } from '../../../api/training/workoutSettings';
import type { WorkoutDetail, WorkoutExercise } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { rirHint } from '../exerciseTargets';
import { lastLoadFor } from './lastLoad';
import { PhaseCard } from './PhaseCard';
import { PlannedExerciseRow } from './PlannedExerciseRow';
import { SectionCard } from './SectionCard';
import { useBegunExercises } from './useBegunExercises';
import { restSecondsFor, sharedReserve, workoutGroups } from './workoutPreview';

type PlannedExercisesProps = {
  workout: WorkoutDetail;
  /** The workout's, with the member's swaps. */
  exercises: WorkoutExercise[];
  navigation: NativeStackNavigationProp<TrainRoutes, 'WorkoutDetail'>;
};

/** What is to be done, by the parts of the workout. */
export function PlannedExercises(props: PlannedExercisesProps) {
  return <Groups {...props} begun={useBegunExercises(props.workout.id)} />;
}

/** It stays beneath the running workout, where every logged set would draw it again. */
const Groups = memo(function Groups({
  workout,
  exercises,
  navigation,
  begun,
}: PlannedExercisesProps & { begun: Set<string> }) {
  const translate = useTranslate();
  const styles = useStyles();
  const { data: settings } = useWorkoutSettings();
  const weightUnit = settings?.weightUnit;
  const { data: rests } = useQuery(exerciseRestsQuery());
  const { data: history } = useQuery(workoutHistoryQuery());
  const { sections, phases } = useMemo(
    () => workoutGroups({ sections: workout.sections, exercises }),
    [workout, exercises],
  );
  // The history may be long and every exercise looks through it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts are in the language of the moment
  const lastLoads = useMemo(
    () => new Map(exercises.map(({ exercise: { id } }) => [id, lastLoadFor(history ?? [], id, weightUnit)])),
    [exercises, history, weightUnit, translate],
  );
  const drawRow = (row: WorkoutExercise, reserve: string | null) => (
    <PlannedExerciseRow
      key={row.id}
      row={row}
      reserve={reserve}
      restSeconds={restSecondsFor(row, rests, settings)}
      lastLoad={lastLoads.get(row.exercise.id) ?? null}
      weightUnit={weightUnit}
      onOpen={() => navigation.navigate('ExerciseDetail', { exerciseId: row.exercise.id })}
      onSwap={
        begun.has(row.id)
          ? undefined
          : () =>
              navigation.navigate('ExerciseSwap', {
                workoutId: workout.id,
                workoutExerciseId: row.id,
                exerciseId: row.exercise.id,
              })
      }
    />
  );
  const drawRows = (rows: WorkoutExercise[]) => {
    const shared = sharedReserve(rows, translate);
    return (
      <>
        {shared && <Text style={styles.reserve}>{shared}</Text>}
        {rows.map((row) => drawRow(row, shared ? null : rirHint(row, translate)))}
      </>
    );
  };
  return (
    <>
      {sections.map(({ section, rows }) => (
        <SectionCard key={section.id} section={section}>
          {drawRows(rows)}
        </SectionCard>
      ))}
      {phases.map((group) => (
        <PhaseCard key={group.phase} group={group}>
          {drawRows(group.rows)}
        </PhaseCard>
      ))}
    </>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    reserve: { ...typography.meta, paddingHorizontal: spacing.md, color: colors.textSecondary },
  }),
);
