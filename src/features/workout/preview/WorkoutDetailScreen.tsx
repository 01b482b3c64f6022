import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { usePrefetchQuery, useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { readinessQuery } from '../../../api/health/recovery';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { type WorkoutDetail, workoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { DEFAULT_REST_SECONDS } from '../../../lib/training/defaultRest';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { Card } from '../../../ui/cards/Card';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { useOffline } from '../../../ui/screen/useOffline';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { applySwaps, useSwaps } from '../swaps';
import { useStartWorkout } from '../useStartWorkout';
import { PlannedExercises } from './PlannedExercises';
import { RecoveryScoreCard } from './RecoveryScoreCard';

type Props = NativeStackScreenProps<TrainRoutes, 'WorkoutDetail'>;

/** What a planned workout holds, and the way into it. */
export function WorkoutDetailScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const answer = useQuery(workoutQuery(route.params.workoutId));
  const failed = shouldShowError(answer);
  const workout = failed ? undefined : answer.data;
  // Mostly it is here before the exercises, which don't wait for it.
  usePrefetchQuery(readinessQuery());
  return (
    <ScreenContainer
      title={workout?.name ?? translate('ui.train.workoutDetail.title')}
      onBack={() => navigation.goBack()}
      scroll={false}
    >
      {workout ? (
        <LoadedWorkout workout={workout} navigation={navigation} />
      ) : (
        <WaitingState failed={failed} onRetry={answer.refetch} />
      )}
    </ScreenContainer>
  );
}

function LoadedWorkout({ workout, navigation }: { workout: WorkoutDetail } & Pick<Props, 'navigation'>) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { id: workoutId, note, durationMinutes, intensity } = workout;
  const { data: readiness } = useQuery(readinessQuery());
  // A late score comes in below the exercises: above them it would push them away from under a thumb.
  const [beginsWithScore] = useState(readiness?.score != null);
  const score = readiness && <RecoveryScoreCard readiness={readiness} />;
  const { data: settings } = useWorkoutSettings();
  const swaps = useSwaps(workout);
  const offline = useOffline();
  const { start, starting } = useStartWorkout({
    title: translate('ui.train.workoutDetail.startErrorTitle'),
    message: translate('ui.train.workoutDetail.startErrorBody'),
  });

  const exercises = useMemo(() => applySwaps(workout.exercises, swaps), [workout, swaps]);

  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={screenFrame.room}
        contentContainerStyle={styles.content}
      >
        <Text style={styles.summary}>
          {translate('ui.train.workoutDetail.summary', {
            minutes: durationMinutes,
            count: exercises.length,
            level: exerciseWord(intensity),
          })}
        </Text>
        {beginsWithScore && score}
        {note ? (
          <Card style={styles.note}>
            <Heading>{translate('ui.train.coachTargets.coachNote')}</Heading>
            <Text style={styles.noteText}>{note}</Text>
          </Card>
        ) : null}
        <PlannedExercises workout={workout} exercises={exercises} navigation={navigation} />
        <Text style={styles.rest}>
          {translate('ui.train.workoutDetail.defaultRest', {
            time: formatMmSs(settings?.restTimerSeconds ?? DEFAULT_REST_SECONDS),
          })}
        </Text>
        {!beginsWithScore && score}
      </ScrollView>
      <View style={styles.footer}>
        {offline && (
          <Text style={styles.offline}>{translate('ui.train.workoutDetail.startNeedsNetwork')}</Text>
        )}
        {/* It comes with a late answer: whoever taps the way in again must not begin the workout. */}
        <EarlyTapGuard>
          <Button
            label={translate('ui.train.workoutDetail.startWorkout')}
            loading={starting}
            onPress={() => start(workoutId)}
          />
        </EarlyTapGuard>
      </View>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { gap: spacing.md, paddingBottom: spacing.md },
    summary: { ...typography.bodySmall, color: colors.textSecondary },
    note: { gap: spacing.xs },
    noteText: { ...typography.bodySmall, color: colors.textSecondary },
    rest: { ...typography.meta, color: colors.textSecondary },
    footer: { gap: spacing.sm, paddingVertical: spacing.sm },
    offline: { ...typography.bodySmall, textAlign: 'center', color: colors.textSecondary },
  }),
);
