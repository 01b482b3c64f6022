import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { extractErrorStatus } from '../../../api/http/errors';
import { type GymTodayWorkout, gymTodayWorkoutQuery } from '../../../api/training/gym';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { workoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button, wordsAtEnd } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { SectionLabel } from '../../../ui/recover/SectionLabel';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useSwaps } from '../../workout/swaps';
import { useStartWorkout } from '../../workout/useStartWorkout';
import { useChangePlace } from '../useChangePlace';
import { GymExerciseRow } from './GymExerciseRow';
import { gymRows, pendingSuggestion, suggestedRows } from './gymRows';
import { NoticeCard } from './NoticeCard';
import { SuggestedSwapCard } from './SuggestedSwapCard';

const NOT_FOUND = 404;

type Props = NativeStackScreenProps<TrainRoutes, 'GymWorkout'>;

/** The next workout, held against what works at the member's gym. */
export function GymWorkoutScreen({ navigation }: Props) {
  const translate = useTranslate();
  const { data: today, error, isPending, refetch } = useQuery(gymTodayWorkoutQuery());
  const page = () => {
    if (isPending) return <SkeletonCard lines={5} />;
    if (extractErrorStatus(error) === NOT_FOUND) {
      return (
        <NoticeCard
          title={translate('ui.train.gymWorkout.noGymTitle')}
          body={translate('ui.train.gymWorkout.noGymBody')}
        />
      );
    }
    if (!today) return <ErrorState message={translate('ui.train.gymWorkout.loadError')} onRetry={refetch} />;
    if (today.workout)
      return <PlannedWorkout today={today} workout={today.workout} navigation={navigation} />;
    const isComplete = today.emptyReason === 'program_complete';
    return (
      <NoticeCard
        title={translate(
          isComplete ? 'ui.train.gymWorkout.programCompleteTitle' : 'ui.train.gymWorkout.noWorkoutTitle',
        )}
        body={translate(
          isComplete ? 'ui.train.gymWorkout.programCompleteBody' : 'ui.train.gymWorkout.noWorkoutBody',
        )}
        action={translate('ui.train.gymWorkout.browsePrograms')}
        onAction={() => navigation.navigate('ProgramsMarketplace')}
      />
    );
  };
  return (
    <RecoverShell centered title={translate('ui.train.gymWorkout.title')} onBack={navigation.goBack}>
      {page()}
    </RecoverShell>
  );
}

type PlannedWorkoutProps = {
  today: GymTodayWorkout;
  workout: NonNullable<GymTodayWorkout['workout']>;
  navigation: Props['navigation'];
};

function PlannedWorkout({ today, workout, navigation }: PlannedWorkoutProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: planned } = useQuery(workoutQuery(workout.id));
  const { weightUnit = 'kg' } = useWorkoutSettings().data ?? {};
  const swaps = useSwaps(planned ?? { id: workout.id, exercises: suggestedRows(today) });
  const suggestion = pendingSuggestion(today, swaps);
  const { start, starting } = useStartWorkout({
    title: translate('ui.train.gymWorkout.startError'),
    message: translate('ui.train.gymWorkout.checkConnection'),
  });
  return (
    <>
      <WorkoutHeader today={today} workout={workout} />
      {suggestion && (
        <SuggestedSwapCard
          workoutId={workout.id}
          suggestion={suggestion}
          onChooseAnother={() =>
            navigation.navigate('ExerciseSwap', {
              workoutId: workout.id,
              workoutExerciseId: suggestion.workoutExerciseId,
              exerciseId: suggestion.from.id,
            })
          }
        />
      )}
      <SectionLabel>{translate('ui.train.gymWorkout.exercisesTitle')}</SectionLabel>
      {gymRows(today, swaps, planned).map((row) => (
        <GymExerciseRow key={row.id} row={row} weightUnit={weightUnit} />
      ))}
      <Text style={styles.note}>{translate('ui.train.gymWorkout.equipmentNote')}</Text>
      <Button
        label={translate('ui.train.gymWorkout.startWorkout')}
        loading={starting}
        onPress={() => start(workout.id)}
      />
    </>
  );
}

function WorkoutHeader({ today, workout }: Pick<PlannedWorkoutProps, 'today' | 'workout'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const change = useChangePlace({
    title: translate('ui.train.gymWorkout.changeLocationError'),
    message: translate('ui.train.gymWorkout.tryAgainMoment'),
  });
  const { gym, equipmentContext } = today;
  const atGym = equipmentContext === 'full_gym';
  const figures = { minutes: workout.durationMinutes, count: workout.mainCount, gym: gym.name };
  return (
    <Card style={styles.header}>
      <Heading size="h2">{workout.name}</Heading>
      <Text style={styles.text}>
        {workout.otherCount > 0
          ? translate('ui.train.gymWorkout.workoutMetaWithExtra', { ...figures, other: workout.otherCount })
          : translate('ui.train.gymWorkout.workoutMeta', figures)}
      </Text>
      <View style={styles.place}>
        <Pill
          tone={atGym ? 'accent' : undefined}
          label={
            gym.locationName
              ? translate('ui.train.gymWorkout.gymPillWithLocation', { location: gym.locationName })
              : translate('ui.train.gymWorkout.gymPill')
          }
        />
        <Button
          variant="text"
          size="compact"
          disabled={change.isPending}
          label={translate(atGym ? 'ui.train.gymWorkout.switchToHome' : 'ui.train.gymWorkout.switchToGym')}
          onPress={() => change.mutate(atGym ? 'home_dumbbells_bands' : 'full_gym')}
          style={wordsAtEnd}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    place: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
